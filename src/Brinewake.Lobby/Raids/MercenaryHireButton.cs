namespace Brinewake.Lobby.Raids;

/// <summary>The button at the end of the player's ships that hires one more.</summary>
public sealed class MercenaryHireButton : Component
{
    public required Button button;

    protected override void OnEnabled() => UpdateState();

    /// <summary>Hidden if no ship is left to hire.</summary>
    public void UpdateState() =>
        button.Object.Active = UserProfile.RaidManager is { IsRewardClaimed: false, IsOver: false } raid && raid.HasMercenariesForHire();
}
