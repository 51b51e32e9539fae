namespace Brinewake.Battle.Crews.Models;

/// <summary>Melee attacks need no effect besides their animation.</summary>
public sealed class MeleeWeaponAttackEffects : AttackEffects
{
    public override AttackType attackType => AttackType.Melee;
    public override void StartEffect(AbstractAttack? param) { }
}
