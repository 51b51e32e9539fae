namespace Brinewake.Core.Restrictions;

/// <summary>Features that are disabled on some devices.</summary>
public enum AnrRestriction
{
    [Name("none")] None,
    [Name("tapjoy")] Tapjoy,
    [Name("ads")] Ads,
    [Name("unstable_ads")] UnstableAds,
}
