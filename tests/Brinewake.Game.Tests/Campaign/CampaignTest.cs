/*
 * Puts a player at a chosen place in the campaign with a chosen ship and loads the lobby with the
 * map as its screen. The profile, the progress and the seen dialogs are static data, so OpenMap
 * fills them before Open loads the scene that reads them. Tests can change more of this data
 * before OpenMap, or call Open again to come back with the progress as it is.
 */
namespace Brinewake.Game.Tests.Campaign;

/// <summary>The real lobby with the campaign map open, for a player with the given progress.</summary>
public abstract class CampaignTest : GameTest
{
    protected static CampaignScreen Screen => (CampaignScreen)LobbyUI.Instance.GetCurrentScreen()!;
    protected DialogSystem Story => World.Root.Find<DialogSystem>()!;

    protected void OpenMap(int map, int region, int waypoint, string ship = "ship_frigate_heron")
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        var player = UserProfile.Instance = SamplePlayers.Get("level14");
        player.ships = BuildProfiles.Create(ship.Replace("ship_", "start_"), player.activeShip).ships;
        player.TryUpdateAvailableFunctions(false);
        // A map number above the number of maps means that all is won: with three maps, map 4 is a
        // completed campaign.
        UserProfile.campaignData = new() { map = map, region = region, waypoint = waypoint, completed = map > CampaignTemplateList.GetMapsCount() };
        // An unseen story would open by itself and cover the buttons that the tests want to reach.
        foreach (var row in DialogsTemplateList.Iterator)
            if (!UserProfile.SeenDialog(row.dialogId)) UserProfile.localData.viewedDialogs.Add(row.dialogId);
        Open();
    }

    /// <summary>Opens the map again, as after a battle.</summary>
    protected void Open()
    {
        LobbyUI.SetLastScreen(LobbyScreen.Campaign);
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        Game.Seconds(1);
    }

    protected bool CanPress(string name) => Game.Hand.Reach(name) != null;
}
