namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Jumps to the enemy ship from a distance, without a rope.</summary>
public sealed class AssassinsJump(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly float jumpDistance = Utils.ParseFloat(template.value1);

    public bool TryApply() => jumpDistance >= ShipsMovementController.RangeProgress;
    public override string[] GetValuesForLocalization() => [];
}
