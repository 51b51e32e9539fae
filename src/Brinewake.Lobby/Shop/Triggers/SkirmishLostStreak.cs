namespace Brinewake.Lobby.Shop.Triggers;

/// <summary>Applies in the lobby whenever the number of skirmishes lost in a row is a multiple of the given one.</summary>
public struct SkirmishLostStreak : IOfferTrigger, IRateTrigger
{
    int lostCount;

    public void Setup(string value) => lostCount = TriggerTexts.ReadNumber(value);
    public readonly bool Check() =>
        LobbyUI.DoesInstanceExist() && lostCount != 0 && UserProfile.skirmishLostStreak is >= 1 and var streak && streak % lostCount == 0;
    public readonly bool HasPass() => false;
    public override readonly string ToString() => TriggerTexts.Print(nameof(SkirmishLostStreak), lostCount);
}
