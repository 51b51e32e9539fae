namespace Brinewake.Core.Shop.Triggers;

/// <summary>Met above a level, after the player has been shown that he reached it.</summary>
public struct LevelGreater : IOfferTrigger, IRateTrigger
{
    int targetLevel;

    public void Setup(string value) => targetLevel = TriggerTexts.ReadNumber(value);
    public readonly bool Check() => HasPass() && !UserProfile.isPlayerLevelUp;
    public readonly bool HasPass() => UserProfile.Instance.level > targetLevel;
    public override readonly string ToString() => TriggerTexts.Print(nameof(LevelGreater), targetLevel);
}
