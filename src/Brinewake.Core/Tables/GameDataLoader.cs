using System.Runtime.ExceptionServices;

namespace Brinewake.Core.Tables;

/// <summary>
/// Loads all design tables of a game. The built-in files are read once per process and shared by all games, so a test can simply write <c>using var
/// world = new World(1); GameDataLoader.Instance.CheckDataIsLoaded();</c>
/// </summary>
public sealed class GameDataLoader : Singleton<GameDataLoader>
{
    [Shared("tables never change once read")] static ITemplateList[]? builtIn;
    [Shared("guards the line above")] static readonly Lock reading = new();

    Exception? failure;

    public bool IsLoaded { get; private set; }
    public event Action? OnTablesLoaded;

    /// <summary>The order matters: rows look up rows of earlier tables.</summary>
    public static ITemplateList[] NewTables() =>
    [
        new GameParameterTable(), new DailyTasksSettings(), new AttackTemplateList(), new WeaponAbilityTemplateList(),
        new CaptainAbilityTemplateList(), new CrewAbilityTemplateList(), new UtilityAbilityTemplateList(), new ShieldAbilityTemplateList(),
        new BoosterBattleAbilityTemplateList(), new WeaponTemplateList(), new CrewTemplateList(), new UtilityEquipmentTemplateList(),
        new ShipAbilityTemplateList(), new ShipTemplateList(), new ShipUpgradeList(), new ShipGearCommonSettingsList(), new ShipGearList(),
        new CaptainTemplateList(), new CaptainUpgradeTemplateList(), new CampaignTemplateList(), new LevelTemplateList(), new LevelRankList(),
        new LootBoxTemplateList(), new FunctionRestrictionsTemplateList(), new RewardTemplateList(), new DialogsTemplateList(), new ShopContentList(),
        new MissionBaseConditionTemplateList(), new MissionConditionTemplateList(), new MissionRestrictionDataList(), new MissionTemplateList(),
        new AchievementTemplateList(), new EquipmentTemplateList(), new DailyTaskTemplateList(), new RateMeTemplateList(),
        new OffersShowRulesTemplateList(), new OffersExtraList(), new SkirmishLeagueTemplateList(), new SkirmishTipTemplateList(),
        new BuildsItemRatioList(), new AllowedElementsList(), new EquipLimitSettingsList(), new TemperatureMapSettingsList(),
        new TemperatureChangeRuleList(), new PowerTemperatureRulesList(), new EquipmentUpdateTemplateList(), new ItemUpgradeTemplateList(),
        new BattlePassTemplateList(), new ShopSalesList(), new WeightTemplateList(), new BoosterTemplateList(), new ArmadaRewardsList(),
        new ShortEventTemplateList(), new ShortEventsScheduleTemplateList(), new DailyTasksMilestoneTemplateList(), new PatchNoteTemplateList(),
        new MMGameModeSettingsList(), new SaleAnnouncementList(), new RaidSettings(), new SocialServiceSettings(), new AmuletsTemplateList(),
        new RestrictionByDeviceModelTemplateList(), new FactionsList(), new FactionMissionTemplateList(), new FactionEventsSettingsList(),
        new FactionAbilityTemplateList(), new LastLeagueDeckList(),
    ];

    /// <summary>Loads the tables unless that has already begun. After a failure it throws the same exception until a Reset.</summary>
    public void CheckDataIsLoaded()
    {
        if (failure != null) ExceptionDispatchInfo.Throw(failure);
        if (IsLoaded) return;
        IsLoaded = true;
        try
        {
            Localization.Instance.CheckLoaded();
            if (UserProfile.TablesLoaded) Read();
            else TakeBuiltIn();
            (World.Current.Services.Find(typeof(IServerGateway)) as IServerGateway)?.Init();
        }
        catch (Exception fault)
        {
            failure = fault;
            throw;
        }
        OnTablesLoaded?.Invoke();
    }

    /// <summary>
    /// Reads the built-in tables on any thread, so that the first game finds them ready. If they have faults, it leaves them to the game, which
    /// reports them.
    /// </summary>
    public static void Prepare()
    {
        using var world = new World(seed: 1);
        var isSound = true;
        world.Log.Written += (kind, _) => isSound &= kind == LogKind.Info;
        TakeBuiltIn();
        if (!isSound) lock (reading) builtIn = null;
    }

    static void TakeBuiltIn()
    {
        lock (reading)
            if (builtIn == null) builtIn = Read();
            else
                foreach (var table in builtIn) table.MakeCurrent();
    }

    static ITemplateList[] Read()
    {
        var tables = NewTables();
        foreach (var table in tables) table.MakeCurrent();
        foreach (var table in tables)
        {
            using var file = Utils.OpenDataFile(table.GetFileName());
            table.Load(file);
        }
        RewardTemplateList.Instance.CheckAlternateRewards();
        return tables;
    }

    /// <summary>Makes this game use tables that were read elsewhere.</summary>
    public void Use(IEnumerable<ITemplateList> tables)
    {
        Localization.Instance.CheckLoaded();
        foreach (var table in tables) table.MakeCurrent();
        (IsLoaded, failure) = (true, null);
    }

    /// <summary>Reads files again that were changed while the game is running.</summary>
    public void ReadAnew()
    {
        lock (reading) builtIn = null;
        Reset();
        CheckDataIsLoaded();
    }

    /// <summary>Makes the next check load again. Parameters keep their values until then.</summary>
    public void Reset()
    {
        if (!IsLoaded) return;
        foreach (var table in NewTables())
            if (table is not (GameParameterTable or DailyTasksSettings or RaidSettings)) table.MakeCurrent();
        (IsLoaded, failure) = (false, null);
    }
}
