namespace Brinewake.Lobby.Skirmish;

/// <summary>Opens before the search for an opponent. The player chooses boosters and sees how close the next chest is.</summary>
public sealed class SkirmishDialog : WindowDialog
{
    public required BoostersUIPanel boosters;

    /// <summary>The text that tells the player why his ship cannot fight now; empty if she can.</summary>
    public static string Hindrance => UserProfile.Instance.GetCurrentShip() switch
    {
        { } ship when ship.NeedRepair() => "skirmish_notification_ship_repair",
        { } ship when !ship.HasCrew() => "skirmish_notification_no_crew",
        _ => "",
    };

    public void OnBoostersClick() => boosters.Open();

    public override void Deactivate()
    {
        if (boosters.Object.Active) boosters.Close();
        base.Deactivate();
    }

    /// <summary>Closes first, since another screen is about to open.</summary>
    public void OnFightClick()
    {
        TryToDeactivate();
        LobbyUI.Instance.OpenFindEnemy();
    }
}
