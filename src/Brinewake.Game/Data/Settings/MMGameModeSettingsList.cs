/*
 * Holds one group of settings for each game mode, found by the mode's written name.
 */
namespace Brinewake.Data.Settings;

public sealed class MMGameModeSettingsList : AbstractTemplateList<MMGameModeSettingsList, MMGameModeSettings>
{
    public override bool UseOldDeserialization => false;
    public override string GetFileName() => "MMGameModeSettings";

    /// <summary>
    /// Entry ids must match the text that Utils.WriteEnum gives for the mode.
    /// </summary>
    public static MMGameModeSettings Get(MMGamemode gamemode) => Get(Utils.WriteEnum(gamemode))!;
}
