/*
 * Names the animations and weapons of a sailor and holds the animator that plays them.
 * SetAnimationSpeed writes straight to modelAnimator, which has to be assigned when the model is
 * created.
 */
namespace Brinewake.Presentation.Sailors;

/// <summary>One sailor on deck.</summary>
public class CrewBattleModel : EquipmentVisualizationModel
{
    /// <summary>
    /// The order is part of the contract: RangeWeaponType repeats the implicit numbers of
    /// AttackRangePistol (5), AttackRangeRifle (6) and AttackRangeThrow (9), so a state inserted
    /// before them would break the match.
    /// </summary>
    public enum CrewAnimationState
    {
        Idle, IdleAgr, Run, Dying, AttackMelee, AttackRangePistol, AttackRangeRifle, EquipmentRepair, EquipmentReload, AttackRangeThrow, Win, Surrender,
        RifleAim, PistolAim, Jump, ThrowAim, Heal, CannonRepair, AttackRangeRifleShort, IdleSpecial, RangeReload, Hide, Stun, CastAbility,
    }
    /// <summary>The values are those of the animations that shoot with them.</summary>
    public enum RangeWeaponType { None = 0, Pistol = 5, Rifle = 6, Grenade = 9 }
    public enum MeleeWeaponType { None, Knife, Sabre, Rifle }

    public required Animator modelAnimator;

    public CrewBattleEffects? CrewEffects { get; private set; }

    public void SetAnimationState(CrewAnimationState animationState, int animationIndex = 0) { }
    public void SetAnimationSpeed(float speed) => modelAnimator.Speed = speed;
    public void ChangeClothColor(bool isAlly) { }
    public void ResetState() { }
    public void EnableDeathState() { }
}
