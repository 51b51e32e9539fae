namespace Brinewake.Core.Shop.Triggers;

/// <summary>Met if this many days have passed since the player's last visit.</summary>
public struct DaysPass : IOfferTrigger
{
    public int DaysPassValue { get; private set; }

    public void Setup(string value) => DaysPassValue = TriggerTexts.ReadNumber(value);
    public readonly bool Check() => Utils.GetCurrentTime() - (long)DaysPassValue * Utils.SECONDS_IN_DAY > UserProfile.Instance.lastLoginTime;
    public readonly bool HasPass() => Check();
}
