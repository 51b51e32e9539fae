namespace Brinewake.Core.Captains;

/// <summary>One level of a captain; level 1 holds the price of hiring him.</summary>
public sealed class CaptainUpgradeTemplate : UpgradeTemplate
{
    [Column("medal_price")] public int medalPrice;
    [Column("ability_unlock")] public string abilityUnlock = "";

    public bool IsUnlockAbility => abilityUnlock.Length > 0;
}
