/*
 * Loads the settings rows and indexes them by game mode for Get, which throws if a mode has no
 * row.
 */
namespace Brinewake.Core.Builds;

public sealed class MMGameModeSettingsList : AbstractTemplateList<MMGameModeSettingsList, MMGameModeSettings>
{
    readonly Dictionary<MMGamemode, MMGameModeSettings> byMode = [];

    public override bool UseOldDeserialization => false;
    public override string GetFileName() => "MMGameModeSettings";

    public static MMGameModeSettings Get(MMGamemode gameMode) =>
        Instance.byMode.GetValueOrDefault(gameMode) ?? throw new KeyNotFoundException($"Нет настроек для режима {gameMode}");

    /// <summary>
    /// Add throws on a second row for the same mode, so OnClear has to empty byMode before a
    /// reload.
    /// </summary>
    protected override void ItemAdded(MMGameModeSettings item) => byMode.Add(Utils.ParseEnum<MMGamemode>(item.id), item);
    protected override void OnClear() => byMode.Clear();
}
