namespace Brinewake.Lobby.Skirmish;

/// <summary>The last look before a battle: what the player takes along, and how near the next chest is.</summary>
public sealed class SkirmishDialog : AbstractDialog
{
    public required BoostersUIPanel boosters;

    public override string OpenSound => "window_open";
    public override string CloseSound => "window_close";

    public void OnBoostersClick() => boosters.Open();

    /// <summary>The next screen takes over, so the dialog goes first.</summary>
    public void OnFightClick()
    {
        TryToDeactivate();
        LobbyUI.Instance.OpenFindEnemy();
    }
}
