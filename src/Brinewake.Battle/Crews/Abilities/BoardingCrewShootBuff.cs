/*
 * Gives the listed buffs to the crew on the owner's side when boarding starts, provided the owner
 * is alive, and shows an effect on him. The timer here drives only the effect; the buffs are
 * handed over and not taken back by this class. Death, timeout or battle end hides the effect.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class BoardingCrewShootBuff : CrewBattleAbility
{
    readonly string[] buffsId;
    readonly AbilityEffect effect;
    float timer, duration;

    public BoardingCrewShootBuff(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (buffsId, effect) = (values.List("buffs_id"), new(values.Text("fx")));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BoardingStarted | AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;

    public override void SetCrew(Crew crew)
    {
        base.SetCrew(crew);
        effect.Attach(crew.Model?.Object);
    }

    protected override void OnHealthChanged(DamageInfo damageInfo) { if (crew.IsDestroyed) Hide(); }

    protected override void OnBoardingStarted()
    {
        if (crew.IsDestroyed) return;
        foreach (var node in Graph.crewNodes.FindAll(node => node.isPlayer == IsPlayer))
            foreach (var id in buffsId)
            {
                var buff = (ItemBuff)node.crew.CreateAbilityFromTemplate(id);
                node.crew.ApplyBuff(buff);
                // The first non-zero duration sets the effect's time and is kept: with buffs of 0,
                // 4 and 6 seconds the effect lasts 4.
                if (duration == 0) duration = buff.Duration;
            }
        timer = duration;
        effect.Show();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        if (timer <= 0) return;
        timer -= deltaTime;
        if (timer <= 0) Hide();
    }

    void Hide()
    {
        timer = 0;
        effect.Hide();
    }

    protected override void OnBattleEnded()
    {
        StopListening();
        Hide();
    }
}
