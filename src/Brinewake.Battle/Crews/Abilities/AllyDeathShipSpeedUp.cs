/*
 * Watches for destroyed items and raises the ship's speed when an ally that passes the filter is
 * among them. The bonus lasts for a fixed time counted in OnBattleUpdate, and OnBattleEnded takes
 * it back both on expiry and at the end of battle. The visual effect follows the sailor and is
 * hidden if he dies.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Makes the whole ship faster, once, when a certain ally dies.</summary>
public sealed class AllyDeathShipSpeedUp : CrewBattleAbility
{
    readonly DataParameter speedBuff;
    readonly float duration;
    readonly string[] diedItemFilters;
    readonly AbilityEffect effect;
    /// <summary>
    /// Stays set after the bonus ends, which limits it to one use until OnInit clears it.
    /// </summary>
    bool isApplied;
    float timer;

    public AllyDeathShipSpeedUp(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (speedBuff, duration, diedItemFilters, effect) =
            (values.Parameter("speed_buff"), values.Float("duration"), values.List("item_filter", ','), new(values.Text("fx")));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;
    public Ship Ship => OwnShip;

    protected override void OnInit()
    {
        isApplied = false;
        Listen(BattleEvents.ShipSectionDestroyed, OnItemDestroyed);
    }

    public override void SetCrew(Crew crew)
    {
        base.SetCrew(crew);
        effect.Attach(crew.Model?.Object);
    }

    /// <summary>
    /// Hides only the effect; the speed bonus isn't touched here.
    /// </summary>
    protected override void OnHealthChanged(DamageInfo damageInfo) { if (crew.IsDestroyed) effect.Hide(); }

    void OnItemDestroyed(object? data)
    {
        // A destroyed owner no longer triggers the bonus.
        if (isApplied || crew.IsDestroyed || data is not AbstractEquipment item) return;
        if (item.GraphNode.isPlayer != Node.isPlayer || !Utils.FiltersCheck(item, diedItemFilters, true)) return;
        (isApplied, timer) = (true, duration);
        Ship.IncreaseSpeed(speedBuff);
        effect.Show();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        if (!isApplied) return;
        timer -= deltaTime;
        if (timer <= 0) OnBattleEnded();
    }

    protected override void OnBattleEnded()
    {
        if (isApplied) Ship.DecreaseSpeed(speedBuff);
        // isApplied is still set, so a further call would lower the speed again. Ending the hooks
        // here prevents that.
        StopListening();
        effect.Hide();
    }
}
