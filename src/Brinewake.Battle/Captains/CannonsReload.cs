namespace Brinewake.Battle.Captains;

/// <summary>Makes the guns of the captain's own ship reload faster.</summary>
public sealed class CannonsReload(AbstractBaseAbilityTemplate template) : WeaponsModAbility(template, "reload", Parameter.Cooldown)
{
    protected override Ship TargetShip => OwnShip;
    public override string[] GetValuesForLocalization() => [mod.GetString(), duration.GetString(), cooldown.GetString(), TargetNames];
}
