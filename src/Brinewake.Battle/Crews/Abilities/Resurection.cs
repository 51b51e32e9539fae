/*
 * Turns the sailor's death into a timed fake death while uses remain and the last hit permits it.
 * OnHealthChanged puts him into FakeDeathState and hands it Resurrect, which restores his health,
 * applies the penalties and returns his node to the graph. The field resurrectsCount holds the
 * uses left.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>After death the sailor lies on the deck for a while and rises again, a limited number of times.</summary>
public sealed class Resurection : CrewBattleAbility
{
    const float DefaultDeathTime = 5;

    readonly float deathTime;
    readonly string[] debuffs, nonResurectableDamagers;
    readonly DamageType[] nonResurectableDamageTypes;
    int resurrectsCount;

    public Resurection(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (resurrectsCount, deathTime, debuffs) =
            (values.Int("count"), values.Float("death_time", DefaultDeathTime), values.List("penalties", isOptional: true));
        (nonResurectableDamageTypes, nonResurectableDamagers) =
            (values.Enums<DamageType>("full_kill_damage_types", true), values.List("full_kill_damagers", isOptional: true));
    }

    public bool Used => resurrectsCount < 1;
    public void MarkAsFullyUsed() => resurrectsCount = 0;
    protected override bool WatchesHealth => true;

    protected override void OnHealthChanged(DamageInfo damageInfo)
    {
        // Past this point he has no health left. A hit that CanBeApplied rejects forfeits all
        // remaining uses, not just one.
        if (crew.CurrentHp > 0 || Used) return;
        if (CanBeApplied(damageInfo)) crew.ForcedChangeState(new States.FakeDeathState(deathTime, Resurrect));
        else MarkAsFullyUsed();
    }

    /// <summary>
    /// Damage without a damager can be ruled out only by its type.
    /// </summary>
    public bool CanBeApplied(DamageInfo lastDamage) =>
        !nonResurectableDamageTypes.Contains(lastDamage.type)
        && (lastDamage.damager == null || !nonResurectableDamagers.Contains(lastDamage.damager.TemplateId));

    public void Resurrect(Crew crew)
    {
        // Negative damage heals, and the full TotalHp brings him from 0 of 100 to 100.
        crew.ApplyDamage(new DamageInfo(-crew.TotalHp, DamageType.Heal, crew));
        // The use is spent on rising, not on falling, so Used stays false while he lies there for
        // the last time.
        resurrectsCount--;
        if (!crew.HasAbility(CrewAbilityType.ResurrectionPenaltyNull))
            foreach (var id in debuffs)
                if (crew.CreateAbilityFromTemplate(id) is ParamModAbility debuff && debuff.CanBeAppliedTo(crew)) debuff.ApplyTo(crew);
        Graph.AddCrewNode(Node, true);
        // His gun or shield may have been destroyed while he lay there.
        if (Node.LinkedItemNode is { Item.IsDestroyed: true }) Node.SetLinkedItemNode(null);
        // Without this, protection set while he lay there would stay on after he rises.
        crew.Invulnerable = false;
    }

    public override string[] GetValuesForLocalization() => [];
}
