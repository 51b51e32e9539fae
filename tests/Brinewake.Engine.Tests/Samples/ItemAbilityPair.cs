/*
 * Remembers which of its two abilities was clicked last; First is null before any click.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class ItemAbilityPair : Component
{
    public required Text LockText, FirstValue, SecondValue;
    public required Button FirstButton, SecondButton;
    public bool? First { get; private set; }
    public void OnAbilityButtonClick(bool first) => First = first;
}
