namespace Brinewake.Battle.Crews.Models;

/// <summary>Pistols and muskets: a muzzle flash and a bullet.</summary>
public class RangeWeaponAttackEffects : AbstractRangeAttackEffects
{
    public Effect? shootParticles;

    public override AttackType attackType => AttackType.Shoot;

    public override void StartEffect(AbstractAttack? param)
    {
        shootParticles?.Stop();
        shootParticles?.Play();
        base.StartEffect(param);
    }
}
