namespace Brinewake.Lobby.Armada;

/// <summary>The home screen's other face: a chart with the armada's opponents.</summary>
public sealed partial class HomeArmadaWindow : Component
{
    public bool isArmadaModeEnabled { get; private set; }
    public HomeView? homeView { get; set; }

    public void Init() { }
    public void CheckArmadaAvailable() { }
    public void UpdateArmadaRating() { }
    public void ChangeHomeScreenMode() { }
}
