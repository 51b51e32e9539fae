/*
 * Works out how much damage a piercing throw keeps at each hit and whom it may hit. SettingsFor
 * passes these rules as callbacks, so the boarding state is read at each check, not when the throw
 * is prepared.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>A heavy projectile that passes through everybody and loses damage with each hit.</summary>
sealed class FlyingPierce(AbilityValues values)
{
    const int NoLimit = -1;

    readonly bool damageAlly = values.Bool("damage_ally", true), onlyInBoarding = values.Bool("damage_ally_only_in_boarding", true);

    public DataParameter DamageReduction { get; } = values.Parameter("damage_reduction");
    /// <summary>Despite its name, the minimum loss.</summary>
    public DataParameter MaxReduction { get; } = values.Parameter("max_reduction");
    public bool CanBeUsedInBoarding { get; } = values.Bool("can_be_used_in_boarding", true);

    /// <summary>
    /// With a reduction of 0.2 and a minimum loss of 0.1, index 0 gives 0.9, index 1 gives 0.8 and
    /// index 5 gives 0.
    /// </summary>
    public float MultAt(int index) => MathF.Max(0, 1 - MathF.Max(MaxReduction.Get(), DamageReduction.Get() * index));

    public PierceSettings SettingsFor(CrewNode thrower, SimpleBattleLogic battleLogic, bool unstoppable) =>
        new(NoLimit, (_, index) => MultAt(index), (node, _) => CanHit(node, thrower, battleLogic), (_, _) => true, unstoppable);

    bool CanHit(AbstractItemNode node, CrewNode thrower, SimpleBattleLogic battleLogic) =>
        node != thrower && (node.isPlayer != thrower.isPlayer || damageAlly && (!onlyInBoarding || battleLogic.boardingStarted));
}
