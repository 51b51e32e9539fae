/*
 * Draws lots for the enemy crew when the timed effect is applied, and forces a fear task on those
 * who are struck. The tasks list is the record of who is affected: Remove uses it to end the fear
 * and the visual effect, and a late asset load uses it to catch up. Timing comes from the base
 * class, which calls Apply and Remove.
 */
namespace Brinewake.Battle.Captains;

/// <summary>Some enemy sailors run around in fear, and some of those jump into the sea.</summary>
public sealed class FearAndHorror : TimedCaptainAbility
{
    readonly DataParameter fearChance, horrorChance;
    readonly bool horrorIsDisabled, useInBoarding;
    readonly FearAndHorrorTaskTemplate taskTemplate = new();
    readonly List<FearAndHorrorTask> tasks = [];
    readonly string fx;
    Template<SceneObject>? effectPrefab;

    public FearAndHorror(AbstractBaseAbilityTemplate template) : base(template)
    {
        (fearChance, horrorChance) = (Upgradable("fear"), Upgradable("horror"));
        (horrorIsDisabled, useInBoarding, fx) = (values.Bool("fear_only"), values.Bool("use_in_boarding"), values.Text("fx"));
    }

    /// <summary>
    /// The flag swaps one hook for another: with use_in_boarding the ability listens for the end of
    /// the battle, otherwise for the start of boarding.
    /// </summary>
    protected override AbilityHooks Hooks =>
        AbilityHooks.BattleStarted | AbilityHooks.BattleUpdate | (useInBoarding ? AbilityHooks.BattleEnded : AbilityHooks.BoardingStarted);

    protected override void OnInit()
    {
        base.OnInit();
        AbilityEffect.Load(fx, asset =>
        {
            effectPrefab = asset;
            // The asset may arrive after fear has begun, so sailors who are already running get
            // their effect here.
            foreach (var task in tasks) task.Crew.model?.CrewEffects?.StartAbilityEffect(asset);
        });
    }

    /// <summary>
    /// Draws a new chance on every call, so two calls for the same sailor can differ. Ask once and
    /// keep the answer.
    /// </summary>
    public bool TargetFilter(CrewNode crewNode) =>
        crewNode.isPlayer != IsPlayer && Luck.Strikes(fearChance.Get()) && targetFilter.CanBeAppliedTo(crewNode.crew);

    protected override void Apply()
    {
        // Iterates over a copy, so the loop survives if a forced task changes the list of nodes.
        foreach (var node in Graph.crewNodes.ToArray())
        {
            if (!TargetFilter(node)) continue;
            // Horror is drawn only for sailors already struck by fear. With a fear chance of 0.5
            // and a horror chance of 0.2, about one in ten suitable enemies gets both.
            var task = new FearAndHorrorTask(taskTemplate, node.crew, !horrorIsDisabled && Luck.Strikes(horrorChance.Get()));
            node.crew.ForcedTaskChange(task);
            tasks.Add(task);
            node.crew.model?.CrewEffects?.StartAbilityEffect(effectPrefab);
        }
    }

    protected override void Remove()
    {
        foreach (var task in tasks)
        {
            task.StopFear();
            task.Crew.model?.CrewEffects?.StopAbilityEffect(effectPrefab);
        }
        // Emptied so that the next round does not stop these tasks again, and a late asset starts
        // no effect on sailors who have calmed down.
        tasks.Clear();
    }

    public override string[] GetValuesForLocalization() =>
        [AbilityValues.WholePercent(fearChance.Get()), AbilityValues.WholePercent(horrorChance.Get()), duration.GetString(), cooldown.GetString()];
}
