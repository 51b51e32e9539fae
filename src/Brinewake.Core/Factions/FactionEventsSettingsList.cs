/*
 * Holds the FactionEventsSettings rows, which are looked up by event id.
 */
namespace Brinewake.Core.Factions;

public sealed class FactionEventsSettingsList : AbstractTemplateList<FactionEventsSettingsList, FactionEventsSettings>
{
    public override bool UseOldDeserialization => false;
}
