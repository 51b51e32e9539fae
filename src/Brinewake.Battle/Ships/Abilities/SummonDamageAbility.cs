/*
 * Strikes the enemy's hull whenever a cooldown runs out, and starts the creature's animation a set
 * time before the blow. OnInit resets the countdown and prepares the SummonController of the
 * ship's model, if there is one; the damage does not depend on it. The countdown pauses at close
 * range, and boarding ends the ability.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>A sea creature repeatedly damages the enemy's hull.</summary>
public sealed class SummonDamageAbility : AbstractShipBattleAbility
{
    readonly float cooldownTime, animationTimeLeftStart, disableDistance;
    readonly DataParameter shipDamage;
    SummonController? summonController;
    float cooldownTimer;
    bool animationPlaying;

    public SummonDamageAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (cooldownTime, animationTimeLeftStart) = (values.Float("cooldown"), values.Float("animation_time_left_start", 0));
        (shipDamage, disableDistance) = (values.Parameter("damage"), values.Float("disable_distance", 0));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BoardingStarted;
    protected override void OnBoardingStarted() => StopListening();

    protected override void OnInit()
    {
        (cooldownTimer, animationPlaying) = (cooldownTime, false);
        summonController = OwnShip.shipObject?.GetAbilityVisualLogic<SummonController>();
        summonController?.Init(OpponentShip.shipObject!);
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        // Close range freezes the countdown without resetting it. An animation that has begun is
        // allowed to finish, so that its blow still lands.
        if (disableDistance >= ShipsMovementController.RangeProgress && !animationPlaying) return;
        cooldownTimer -= deltaTime;
        // With a cooldown of 5 and a lead of 1, the animation starts about 4 seconds in. The flag
        // prevents a restart on the updates before the blow. With a lead of 0, both happen in the
        // same update.
        if (animationTimeLeftStart >= cooldownTimer && !animationPlaying)
        {
            summonController?.Play();
            animationPlaying = true;
        }
        if (cooldownTimer > 0) return;
        cooldownTimer = cooldownTime;
        Strike();
        animationPlaying = false;
    }

    void Strike()
    {
        var attack = new ShipFixedDamageAttack
        {
            damage = shipDamage.ShareOf(OpponentShip.TotalHp),
            damageType = DamageType.Melee,
            targetShip = OpponentShip,
        };
        // The attack is performed while the arguments are evaluated, so HandleShipDamage gets the
        // hull damage that was really dealt.
        BattleLogic.HandleShipDamage(attack, DamageManager.PerformeAttack(attack).hullDamage);
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.PercentOrNumber(shipDamage), AbilityValues.Shown(cooldownTime)];
}
