/*
 * Checks and takes payment in medals, soft cash and fragments. WhatIsMissing looks at fragments
 * last, so they are reported only when both currencies suffice.
 */
namespace Brinewake.Core.Captains;

/// <summary>The price of hiring or upgrading a captain.</summary>
readonly record struct CaptainPrice(int Medals, int Soft, int Fragments)
{
    /// <summary>Null if the player can pay.</summary>
    public string? WhatIsMissing(ServerProfileData profile, string captainId) => (profile.captainMedals < Medals, profile.softCash < Soft) switch
    {
        (true, true) => "medals and soft",
        (true, _) => "medals",
        (_, true) => "soft",
        _ => profile.itemFragmentsData.Enough(captainId, Fragments) ? null : "fragments",
    };

    /// <summary>
    /// Subtracts without checking the balance first, so call it only after WhatIsMissing has
    /// returned null.
    /// </summary>
    public void Charge(ServerProfileData profile, string captainId)
    {
        profile.captainMedals -= Medals;
        profile.ChargeSoftCash(Soft);
        profile.itemFragmentsData.Spend(captainId, Fragments);
    }
}
