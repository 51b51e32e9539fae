namespace Brinewake.Battle.Crews.Models;

/// <summary>A blow needs no more than its movement.</summary>
public sealed class MeleeWeaponAttackEffects : AttackEffects
{
    public override AttackType attackType => AttackType.Melee;
    public override void StartEffect(AbstractAttack? param) { }
}
