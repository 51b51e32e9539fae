namespace Brinewake.Program.Checks;

/// <summary>A world with all tables loaded. They are read only once per process, so errors from loading are kept.</summary>
static class TableWorld
{
    public static List<string> Complaints { get; } = [];

    /// <summary>Abilities of all kinds. Those that several kinds can have are repeated.</summary>
    public static IEnumerable<AbstractBaseAbilityTemplate> Abilities =>
    [
        .. CrewAbilityTemplateList.GetAll(), .. WeaponAbilityTemplateList.GetAll(), .. ShieldAbilityTemplateList.GetAll(),
        .. UtilityAbilityTemplateList.GetAll(), .. ShipAbilityTemplateList.GetAll(), .. CaptainAbilityTemplateList.GetAll(),
        .. FactionAbilityTemplateList.GetAll(), .. BoosterBattleAbilityTemplateList.GetAll(),
    ];

    public static World Open()
    {
        var world = new World(1);
        GameDataLoader.Instance.CheckDataIsLoaded();
        Complaints.AddRange(world.Log.Errors);
        return world;
    }
}
