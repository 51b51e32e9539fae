/*
 * Pairs an item purpose with a sprite for it.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class ItemType
{
    public required ItemPurpose ItemPurpose;
    public required Sprite Sprite;
}
