/*
 * Adds a range damage modifier against crew to ShootFirst and gives up the first shot if the
 * sailor dies.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Shoots first when boarding starts, twice, and does more damage to people.</summary>
public sealed class Cowboy(AbstractBaseAbilityTemplate template) : ShootFirst(template)
{
    readonly DataParameter attackMod = new(template.value1);

    protected override bool WatchesHealth => true;

    public override void SetCrew(Crew crew)
    {
        base.SetCrew(crew);
        crew.ModifyParameter(Parameter.RangeDamageCrew, attackMod);
    }

    protected override void OnHealthChanged(DamageInfo damageInfo)
    {
        if (!crew.IsDestroyed) return;
        // Death counts as using the shot, so Used holds for a dead sailor whether he fired or not.
        if (!Used) MarkUsed();
        StopWatchingHealth();
    }

    protected override void OnBattleEnded()
    {
        base.OnBattleEnded();
        StopWatchingHealth();
    }

    public override string[] GetValuesForLocalization() => [attackMod.GetString()];
}
