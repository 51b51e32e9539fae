/*
 * Counts up to the cooldown, then picks one crew node from each side and lets the graph exchange
 * them, with smoke at both. The timer starts over whether or not a pair was found. The hooks
 * decide if this goes on after boarding starts.
 */
namespace Brinewake.Battle.Captains;

/// <summary>Regularly swaps the positions of a random sailor and a random enemy.</summary>
public sealed class SwapUnits : AbstractCaptainAbility
{
    const string Smoke = "teleport_smoke";

    readonly DataParameter cooldown;
    readonly bool useOnBoarding;
    float timer;

    public SwapUnits(AbstractBaseAbilityTemplate template) : base(template) =>
        (cooldown, useOnBoarding) = (Upgradable("cooldown"), values.Bool("use_on_boarding"));

    /// <summary>
    /// With useOnBoarding the boarding hook is left out, so StopListening isn't called then and the
    /// swaps continue.
    /// </summary>
    protected override AbilityHooks Hooks =>
        AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded | (useOnBoarding ? AbilityHooks.None : AbilityHooks.BoardingStarted);
    protected override void OnBoardingStarted() => StopListening();
    protected override void OnBattleEnded() => StopListening();

    protected override void OnBattleUpdate(float deltaTime)
    {
        timer += deltaTime;
        // The timer rises, so the share is inverted: 15 of 20 seconds gives 0.25 left.
        abilityView?.UpdateProgress(1 - timer / WaitOf(cooldown));
        if (timer < WaitOf(cooldown)) return;
        timer = 0;
        Swap();
        Cast();
    }

    void Swap()
    {
        // If either side has no suitable sailor, nobody moves.
        if (Choose(true) is not { } player || Choose(false) is not { } enemy) return;
        Graph.SwapCrew(player, enemy);
        AbilityEffect.Place(Smoke, player.crew.Model?.Object);
        AbilityEffect.Place(Smoke, enemy.crew.Model?.Object);
    }

    /// <summary>
    /// A node holding more than one sailor is left out, as is a sailor the target filter rejects.
    /// </summary>
    CrewNode? Choose(bool isPlayer) => Utils.Random(Graph.crewNodes.FindAll(node =>
        node.isPlayer == isPlayer && node.CurrentNode.CrewCountInNode == 1 && targetFilter.CanBeAppliedTo(node.crew)));

    public override string[] GetValuesForLocalization() => [cooldown.GetString()];
}
