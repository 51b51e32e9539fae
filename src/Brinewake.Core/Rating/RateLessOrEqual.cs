namespace Brinewake.Core.Rating;

/// <summary>Met if the player's last rating is at most the limit, or with a limit of 0, if he has not given one.</summary>
public sealed class RateLessOrEqual(int rateLimit) : IRateTrigger
{
    int rateLimit = rateLimit;

    public void Setup(string value) => rateLimit = TriggerTexts.ReadNumber(value);

    public bool Check()
    {
        var rate = UserProfile.Instance.rate;
        return rateLimit == 0 ? rate < 1 : rate >= 1 && rate <= rateLimit;
    }
}
