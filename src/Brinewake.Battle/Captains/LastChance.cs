/*
 * Prepares one boosted attack per shooter at the start of boarding. OnInit collects the crew,
 * OnBoardingStarted narrows the list to those who can use the bonus, and BeforeAttackPerformed
 * removes a sailor from it as he attacks. Being on the list thus means that the bonus is still
 * unspent, and a second attack by the same sailor is left unchanged.
 */
namespace Brinewake.Battle.Captains;

/// <summary>When boarding starts, shooters fire at once and get a stronger next attack.</summary>
public sealed class LastChance : AbstractCaptainAbility
{
    readonly DataParameter damageMult;
    readonly string fx;
    readonly List<Crew> crewList = [];
    Template<SceneObject>? effectPrefab;

    public LastChance(AbstractBaseAbilityTemplate template) : base(template) => (damageMult, fx) = (Upgradable("damage_mult"), values.Text("fx"));

    protected override AbilityHooks Hooks => AbilityHooks.BoardingStarted | AbilityHooks.BattleEnded;
    protected override void OnBattleEnded() => StopListening();
    public static bool CanApplyBuffTo(Crew crew) => crew is { IsDestroyed: false, HasRangeAttack: true, RangeDamageType: DamageType.Bullet };

    protected override void OnInit()
    {
        base.OnInit();
        AbilityEffect.Load(fx, asset => effectPrefab = asset);
        crewList.Clear();
        crewList.AddRange(OwnShip.Crew);
    }

    protected override void OnBoardingStarted()
    {
        abilityView?.UpdateProgress(0);
        // Checked now and not in OnInit, so that sailors lost before boarding drop out.
        crewList.RemoveAll(member => !CanApplyBuffTo(member));
        foreach (var member in crewList)
        {
            // Spares the shooter the time to aim, which may be short once boarders arrive.
            member.InstantAimForNextShot = true;
            member.model?.CrewEffects?.StartAbilityEffect(effectPrefab);
        }
        Cast();
        // Listening starts only here, or attacks made before boarding would use up the bonus.
        Listen(BattleEvents.BeforeAttackPerformed, BeforeAttackPerformed);
    }

    void BeforeAttackPerformed(object? data)
    {
        // Damage and healing over time also count as attacks, but must not use up the bonus.
        if (data is ItemsFixedDamageAttack || data is not AbstractAttack { owner: CrewNode attacker } attack || !crewList.Remove(attacker.crew))
            return;
        attack.damageMultiplier = attack.damageMultiplier == 1 ? damageMult.Get() : attack.damageMultiplier + damageMult.Get();
    }

    /// <summary>
    /// The text shows the gain over normal damage: a multiplier of 1.5 is passed on as 0.5.
    /// </summary>
    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(damageMult.Get() - 1)];
}
