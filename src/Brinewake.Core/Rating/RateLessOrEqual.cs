namespace Brinewake.Core.Rating;

/// <summary>Holds while the stars that the player gave are at most the limit; 0 stands for a player who gave none.</summary>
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
