namespace Brinewake.Lobby.Raids;

/// <summary>The place in the row for one more ship.</summary>
public sealed class MercenaryHireButton : Component
{
    public required Button button;

    protected override void OnEnabled() => UpdateState();

    /// <summary>With nobody left to hire, the row ends here.</summary>
    public void UpdateState() =>
        button.Object.Active = UserProfile.RaidManager is { IsRewardClaimed: false, IsOver: false } raid && raid.HasMercenariesForHire();
}
