/*
 * Subscribes to ship health changes in each battle when DebuffDebugUI is on, and otherwise
 * destroys its own object.
 */
namespace Brinewake.Battle.Hud;

/// <summary>Shows developers how a damaged hull slows each ship.</summary>
public sealed class ShipDebuff : Component
{
    public required Text playerDebuffText, enemyDebuffText;

    protected override void OnCreated()
    {
        if (GameParameters.DebuffDebugUI) this.ListenInEachBattle(BattleEvents.ShipHealthChanged, OnShipHealthChanged);
        else Object.Destroy();
    }

    void OnShipHealthChanged(object? data)
    {
        // Data that is not a ship is ignored. Otherwise that side's text is rebuilt whole, so
        // ended debuffs drop out at the next health change.
        if (data is not Ship ship || !GameParameters.DebuffForShipEnable) return;
        (ship.IsEnemy ? enemyDebuffText : playerDebuffText).Value = string.Concat(ship.buffs.OfType<ParamModDebuff>().Select(debuff =>
            $"{debuff.Param}: {ship.ShipDebuffs?.CurrentStep} | {ship.GetParameterValue(debuff.Param, true)}/{ship.GetParameterValue(debuff.Param, false)}\n"));
    }
}
