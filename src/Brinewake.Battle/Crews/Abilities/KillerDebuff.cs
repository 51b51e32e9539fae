/*
 * Puts a buff on the crew member who kills this sailor. OnHealthChanged waits for his destruction,
 * checks the damage type and applies the buff named by buff_id to the damager.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class KillerDebuff : CrewBattleAbility
{
    readonly string buffId;
    readonly DamageType[] damageTypes;

    public KillerDebuff(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (buffId, damageTypes) = (values.Text("buff_id"), values.Enums<DamageType>("damage_type", true));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;

    protected override void OnHealthChanged(DamageInfo damageInfo)
    {
        // An empty damageTypes list accepts all types; with only Bullet listed, a death by Melee
        // gives nothing.
        if (!crew.IsDestroyed || damageTypes.Length > 0 && !damageTypes.Contains(damageInfo.type)) return;
        // A damager that is null or not a Crew gets no buff. The id must lead to an ItemBuff, or
        // the cast throws.
        if (damageInfo.damager is Crew killer) killer.ApplyBuff((ItemBuff)crew.CreateAbilityFromTemplate(buffId));
    }

    protected override void OnBattleEnded()
    {
        StopWatchingHealth();
        StopListening();
    }

    public override string[] GetValuesForLocalization() => AbilityHelper.BuffTexts([buffId]);
}
