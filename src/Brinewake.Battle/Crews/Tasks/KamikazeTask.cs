/*
 * Starts and applies the ability on creation. CanBeExecuted then stays true, whatever other task
 * would be chosen.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class KamikazeTask : AbstractCrewTask
{
    public KamikazeTask(KamikazeTaskTemplate template, Crew crew) : base(template, crew)
    {
        Start();
        crew.GetBattleAbility<KamikazeAbility>()?.Apply();
    }

    public override bool CanBeExecuted() => true;
}
