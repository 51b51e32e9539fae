/*
 * Lists the kinds of deck slot, each with its one-letter name.
 */
namespace Brinewake.Core.Ships;

public enum SlotTemplateType
{
    [Name("e")] Empty,
    [Name("s")] Basic,
    [Name("u")] Upgrade,
    [Name("p")] PassOnly,
}
