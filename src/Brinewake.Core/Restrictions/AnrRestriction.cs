namespace Brinewake.Core.Restrictions;

/// <summary>What is switched off on some devices.</summary>
public enum AnrRestriction
{
    [Name("none")] None,
    [Name("tapjoy")] Tapjoy,
    [Name("ads")] Ads,
    [Name("unstable_ads")] UnstableAds,
}
