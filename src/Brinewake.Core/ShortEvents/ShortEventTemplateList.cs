/*
 * Reads the event templates from the ShortEvents table and finds the raid among them, or null if
 * there is none.
 */
namespace Brinewake.Core.ShortEvents;

public sealed class ShortEventTemplateList : AbstractTemplateList<ShortEventTemplateList, ShortEventTemplate>
{
    public override bool UseOldDeserialization => false;
    public override string GetFileName() => "ShortEvents";

    public static ShortEventTemplate? GetRaidEvent() => FirstFiltered(row => row.Type == EventType.Raid);
}
