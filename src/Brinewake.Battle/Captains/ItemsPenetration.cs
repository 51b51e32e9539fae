/*
 * Lends a single PierceBullets instance to the ship's living gunners while the timed effect lasts.
 * OnInit fixes the list of candidates, Apply gives them the ability and its visual effect, and
 * Remove takes both back. Those who fall in the meantime are handled by the destruction listener,
 * since Remove passes over the dead.
 */
namespace Brinewake.Battle.Captains;

/// <summary>For a while, allied shooters get bullets that pass through items.</summary>
public sealed class ItemsPenetration : TimedCaptainAbility
{
    readonly PierceBullets ability;
    readonly string fx;
    Crew[] crewList = [];
    Template<SceneObject>? effectPrefab;

    public ItemsPenetration(AbstractBaseAbilityTemplate template) : base(template) =>
        (ability, fx) = ((PierceBullets)CrewAbilityTemplateList.Get(values.Text("ability")).Create(), values.Text("fx"));

    protected override void OnInit()
    {
        base.OnInit();
        // A snapshot: sailors who join the crew after this point do not get the bullets.
        crewList = [.. OwnShip.Crew];
        AbilityEffect.Load(fx, asset => effectPrefab = asset);
        // Acts only while the effect is active, because at other times there is nothing to take
        // back.
        Listen(BattleEvents.ShipSectionDestroyed, item => { if (isActive && item is Crew fallen && crewList.Contains(fallen)) TakeBack(fallen); });
    }

    /// <summary>
    /// With checkIsAlive false, the answer depends on the kind of sailor alone, so a fallen one can
    /// still qualify.
    /// </summary>
    public static bool CanApplyBuffTo(Crew crew, bool checkIsAlive) =>
        !(checkIsAlive && crew.IsDestroyed)
        && crew is { HasRangeAttack: true, RangeDamageType: DamageType.Bullet, template.canShootBeforeBoarding: true };

    protected override void Apply()
    {
        foreach (var member in crewList)
        {
            if (!CanApplyBuffTo(member, true)) continue;
            member.AddAbility(ability);
            member.model?.CrewEffects?.StartAbilityEffect(effectPrefab);
        }
    }

    protected override void Remove()
    {
        // Uses the same test as Apply, so sailors whose weapon never qualified are left alone.
        foreach (var member in crewList) if (CanApplyBuffTo(member, true)) TakeBack(member);
    }

    void TakeBack(Crew member)
    {
        member.RemoveAbility(ability);
        member.model?.CrewEffects?.StopAbilityEffect(effectPrefab);
    }

    public override void ApplyUpgrades(IEnumerable<IReadOnlyDictionary<string, string>> rawUpgradesData)
    {
        // The sequence is read twice below, by the base class and by the bullets, so it is turned
        // into an array first.
        var upgrades = rawUpgradesData.ToArray();
        base.ApplyUpgrades(upgrades);
        ability.ApplyUpgrades(upgrades);
    }

    public override float[] GetUpgradeValues() => [duration.Get(), cooldown.Get()];
    public override string[] GetValuesForLocalization() =>
        [duration.GetString(), ability.ChanceString, cooldown.GetString(), ability.AvailableShieldsToNames()];
}
