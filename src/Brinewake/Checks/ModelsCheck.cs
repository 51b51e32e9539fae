using System.Text.RegularExpressions;

namespace Brinewake.Program.Checks;

/// <summary>Models, item settings and effects that rows name are there.</summary>
sealed partial class ModelsCheck : IContentCheck
{
    public string Name => "models";

    public IEnumerable<string> Run()
    {
        using var world = TableWorld.Open();
        var follower = new Follower();
        var items = In("model", "items");
        follower.Follow("CrewTemplateList", CrewTemplateList.Iterator, row => row.GetBattleModelPath(), items);
        follower.Follow("WeaponTemplateList", WeaponTemplateList.Iterator, row => row.GetBattleModelPath(), items);
        follower.Follow("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.Iterator, row => row.GetBattleModelPath(), items);
        follower.Follow("CaptainTemplateList", CaptainTemplateList.Iterator, row => row.model, In("captain at the wheel", "items/Captains"));
        follower.Follow("ShipTemplateList", ShipTemplateList.Iterator, row => row.model, In("model", "ships"));

        var settings = In("item settings", "settings");
        follower.Follow("WeaponTemplateList", WeaponTemplateList.Iterator, row => row.settingsId + "_settings", settings);
        follower.Follow("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.GetCollection<ShieldTemplate>(), row => row.temperatureMapId + "_settings", settings);
        follower.Follow("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.Iterator, row => SettingsOf(row) is { Length: > 0 } id ? [id + "_settings"] : [], settings);

        var effects = In("effect", "effects");
        follower.Follow("WeaponTemplateList", WeaponTemplateList.Iterator, row => ["projectile_" + row.fxPrefix, "hit_" + row.fxPrefix], effects);
        return follower.Faults;
    }

    static string SettingsOf(UtilityEquipmentTemplate row) => row is RumBarrelTemplate barrel ? barrel.settingsId : row.settingsId;

    /// <summary>An ability works without its effect, too.</summary>
    public IEnumerable<string> Awaited()
    {
        using var world = TableWorld.Open();
        var missing = abilities.SelectMany(all => all()).SelectMany(row => Effect().Matches(row.value1)).Select(found => found.Groups[1].Value).Distinct().Except(In("effect", "effects").All).ToList();
        if (missing.Count > 0) yield return $"{missing.Count} effects of abilities: {string.Join(", ", missing)}";
    }

    static readonly Func<IEnumerable<AbstractBaseAbilityTemplate>>[] abilities =
    [
        CrewAbilityTemplateList.GetAll, WeaponAbilityTemplateList.GetAll, ShieldAbilityTemplateList.GetAll, UtilityAbilityTemplateList.GetAll,
        ShipAbilityTemplateList.GetAll, CaptainAbilityTemplateList.GetAll, BoosterBattleAbilityTemplateList.GetAll,
    ];

    [GeneratedRegex(@"fx(?:_name)?:(\w+)")]
    private static partial Regex Effect();

    static Names In(string kind, string folder)
    {
        var path = Path.Combine(Folders.Content, folder);
        return new(kind, [.. Directory.EnumerateFiles(path, "*.xml", SearchOption.AllDirectories).Select(file => Path.ChangeExtension(Path.GetRelativePath(path, file), null).Replace('\\', '/'))]);
    }
}
