/*
 * Gives a buff to the sailors around the node where the captain's projectile took effect. Each one
 * gets an instance of his own, created from buffId and upgraded from the shared buffsUpgrades
 * before it is applied.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class APPoisonThrow(AbstractBaseAbilityTemplate template) : APProjectileAbility(template)
{
    DataParameter radius = null!;
    string buffId = "";
    bool applyToAlly;
    InnerAbilitiesUpgrader buffsUpgrades = null!;

    protected override void ReadParameters(AbilityValues values)
    {
        (buffId, radius, applyToAlly) = (values.Text("buff_id"), values.Parameter("radius"), values.Bool("apply_to_ally", false));
        buffsUpgrades = new(buffId);
    }

    public override void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack)
    {
        // An attack without a target node has no centre, so no one gets the buff.
        if (attack.TargetNode is not { } centre) return;
        foreach (var node in Graph.crewNodes.FindAll(node => (applyToAlly || node.isPlayer != Node.isPlayer) && Within(node, centre, radius.Get())))
        {
            var buff = (ItemBuff)node.crew.CreateAbilityFromTemplate(buffId);
            // Has to come before ApplyBuff, so that the buff starts with its upgraded values.
            buffsUpgrades.TryUpgradeAbility(buffId, buff);
            node.crew.ApplyBuff(buff);
        }
    }

    public override DataParameter? GetParameter(string paramName) => paramName == "radius" ? radius : base.GetParameter(paramName);
    public override void SpecialParameterUpgrade(string name, string value) => buffsUpgrades.TryAddUpgrade(name, value);

    /// <summary>
    /// The second text is half the radius, with a point as decimal sign in any culture: 3 gives
    /// "1.5".
    /// </summary>
    public override string[] GetValuesForLocalization() =>
        [radius.GetString(), (radius.Get() / 2).ToString("0.##", System.Globalization.CultureInfo.InvariantCulture),
            .. AbilityHelper.BuffTexts([buffId], buffsUpgrades)];
}
