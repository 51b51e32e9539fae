/*
 * Listens for announced attacks from battle start to battle end and freezes the target of those
 * the sailor owns. The event precedes the attack, so its outcome plays no part.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Freezes the target of every attack that reaches it, even if it dodges.</summary>
public sealed class FreezeAttack(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    const string ParamFreezeTime = "freeze_time";
    readonly DataParameter freezeTime = new AbilityValues(template.value1).Parameter(ParamFreezeTime);

    public float FreezeTime => freezeTime.Get();
    protected override AbilityHooks Hooks => AbilityHooks.BattleStarted | AbilityHooks.BattleEnded;
    protected override void OnBattleStarted() => Listen(BattleEvents.BeforeAttackPerformed, BeforeAttackPerformed);
    protected override void OnBattleEnded() => StopListening();

    void BeforeAttackPerformed(object? data)
    {
        // Attacks without a target unit are passed over, and the owner's item must be this very
        // crew object.
        if (data is AbstractAttack { TargetUnitNode: { } target } attack && attack.owner?.Item == crew) Freezing.Freeze(target.Item, FreezeTime);
    }

    public override DataParameter? GetParameter(string paramName) => paramName == ParamFreezeTime ? freezeTime : null;
    public override string[] GetValuesForLocalization() => [freezeTime.GetString()];
}
