namespace Brinewake.Game.Tests;

/// <summary>A new player with the game's own tables, and a deck of any ship in front of him.</summary>
public abstract class FleetTest : GameTest
{
    protected const float Cell = 60;
    TemporaryFolder folder = null!;
    protected static ProfileData Profile => UserProfile.Instance;

    [SetUp]
    public void LogIn()
    {
        folder = new TemporaryFolder();
        Device.Current.SavedFolder = folder.Path;
        GameDataLoader.Instance.CheckDataIsLoaded();
        Utils.UpdateTimeDiff(0);
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(ServerConnection.Instance.simulator.InitProfile(null)));
        Settle();
    }

    [TearDown] public void LeaveNothing() => folder.Dispose();

    protected void Settle()
    {
        while (ServerConnection.IsBusy) Game.Frames(1);
    }

    /// <summary>A deck that lies flat on the screen.</summary>
    protected EquipmentGrid Open(Ship ship)
    {
        var grid = Game.Open<EquipmentGrid>("equipment/deck");
        grid.Init(ship.Data.template.gridSize, ship.Slots, [], isPlayer: true, Cell);
        Game.Frames(1);
        return grid;
    }

    protected static BaseItem New(EquipmentGrid grid, string templateId) => BaseItemFactory.Create(ProfileData.GetEquipment(templateId), grid);
}
