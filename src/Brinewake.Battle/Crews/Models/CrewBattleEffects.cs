namespace Brinewake.Battle.Crews.Models;

/// <summary>Visual effects on a sailor: hits, attacks and abilities.</summary>
public sealed class CrewBattleEffects : EquipmentBattleEffects
{
    public BloodSplatter? bloodSplatter;

    AttackEffects[] attackEffects = [];
    readonly Dictionary<string, SceneObject> abilityEffects = [];

    // Hit materials are collected later, by the model, once the colour of the clothes has been set.
    protected override void OnCreated() => attackEffects = [.. Object.Components.ToArray().OfType<AttackEffects>()];

    protected override void StartHitAnimation(DamageInfo damageInfo)
    {
        if (damageInfo.damage <= 0) return;
        base.StartHitAnimation(damageInfo);
        if (equipment is Crew crew) bloodSplatter?.SpawnBlood(crew.GraphNode.CurrentNode.Anchor);
    }

    public void StartAttackEffect(AttackEffects.AttackType attackType, AbstractAttack? param) =>
        Array.Find(attackEffects, effect => effect.attackType == attackType)?.StartEffect(param);

    public void StartAbilityEffect(Template<SceneObject>? template)
    {
        if (template == null) return;
        // Those that end by themselves are gone by the next time.
        if (abilityEffects.TryGetValue(template.Key, out var effect) && effect.Exists()) effect.Active = true;
        else abilityEffects[template.Key] = template.Copy(Object);
    }

    public void StopAbilityEffect(Template<SceneObject>? template)
    {
        if (template != null && abilityEffects.TryGetValue(template.Key, out var effect)) effect.Active = false;
    }
}
