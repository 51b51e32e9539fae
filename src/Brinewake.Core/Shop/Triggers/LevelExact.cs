namespace Brinewake.Core.Shop.Triggers;

/// <summary>Met at one level, after the player has been shown that he reached it.</summary>
public struct LevelExact : IOfferTrigger, IRateTrigger
{
    int targetLevel;

    public void Setup(string value) => targetLevel = TriggerTexts.ReadNumber(value);
    public readonly bool Check() => UserProfile.Instance.level == targetLevel && !UserProfile.isPlayerLevelUp;
    public readonly bool HasPass() => UserProfile.Instance.level > targetLevel;
    public override readonly string ToString() => TriggerTexts.Print(nameof(LevelExact), targetLevel);
}
