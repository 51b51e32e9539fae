namespace Brinewake.Core.Raids;

public sealed class RaidSettings : ITemplateList
{
    static readonly PerWorld<RaidSettings> current = new();
    public static RaidSettings Instance => current.Value;

    [Column("stop_after_victory")] public bool isStopAfterVictory = true;
    [Column("stop_after_lose")] public bool isStopAfterLose;
    [Column("continue_request_after_lose")] public bool isContinueRequestAfterLose;
    /// <summary>Prices of the ships for hire, sorted by raid level and then as in the table of builds.</summary>
    [Column("mercenaries_price")] public int[] mercenariesPrice = [];
    [Column("default_name_common")] public string defaultNameCommon = "";
    [Column("default_name_mini_boss")] public string defaultNameMiniBoss = "";
    [Column("default_name_boss")] public string defaultNameBoss = "";
    [Column("default_fort_name")] public string defaultFortName = "";
    [Column("build_amulets")] public BuildAmulets[] buildAmulets = [];

    public sealed class BuildAmulets
    {
        [Column("build_id")] public string buildId = "";
        [Column("amulets")] public string[] amulets = [];
    }

    /// <summary>Null if the build has no amulets of its own.</summary>
    public string[]? GetPredefinedAmuletsForBuild(string buildId) => Array.Find(buildAmulets, build => build.buildId == buildId)?.amulets;

    /// <summary>Price in hard currency; null if the build is not for hire.</summary>
    public int? GetMercenaryPrice(string buildId) =>
        EquipmentTemplateList.Instance.GetAllRaidMercenariesBuilds().FindIndex(build => build.id == buildId) is >= 0 and var place
            ? mercenariesPrice[place] : null;

    public bool UseOldDeserialization => false;
    public string GetFileName() => "RaidSettings";
    public void Clear() { }
    public void MakeCurrent() => current.Value = this;

    public void Load(Stream stream) => TableFile.Read(this, stream, file => Columns.ReadRecord(this, file));
}
