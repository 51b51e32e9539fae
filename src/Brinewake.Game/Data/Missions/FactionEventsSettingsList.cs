/*
 * Holds the FactionEventsSettings entries and opts out of the old deserialization.
 */
namespace Brinewake.Data.Missions;

public sealed class FactionEventsSettingsList : AbstractTemplateList<FactionEventsSettingsList, FactionEventsSettings>
{
    public override bool UseOldDeserialization => false;
}
