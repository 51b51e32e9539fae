/*
 * Feeds two debug panels from the running battle, four times a second. Each update hands the
 * panels to the battle screen and then writes the same four values for both ships.
 */
namespace Brinewake.Lobby.Developers.Trials;

/// <summary>Shows the current values of both ships over a developer's test battle.</summary>
public sealed class BattleLines : Component
{
    const float Pace = 0.25f;
    float wait;

    public required BattleUIDebugInfoPanel playerInfo, enemyInfo;

    protected override void OnFrame(float seconds)
    {
        // The time is counted last, so it runs only while the battle, its interface and two ships
        // exist. As wait starts at 0, the first values appear at once.
        if (!BattleLogic.DoesInstanceExist() || !AbstractBattleUI.DoesInstanceExist() || BattleLogic.Instance.Ships.Count < 2
            || (wait -= seconds) > 0)
            return;
        wait = Pace;
        // The panels are assigned on each update, so a new battle's screen gets them too.
        var screen = BattleUI.Instance;
        (screen.playerDebugInfo, screen.enemyDebugInfo) = (playerInfo, enemyInfo);
        Write(screen, BattleLogic.Instance.MyShip, true);
        Write(screen, BattleLogic.Instance.EnemyShip, false);
    }

    static void Write(BattleUI screen, Ship ship, bool isPlayer)
    {
        screen.ShowDebugInfo("ship", ship.Data.templateId, isPlayer);
        screen.ShowDebugInfo("hull", $"{ship.CurrentHp:0} of {ship.TotalHp:0}", isPlayer);
        screen.ShowDebugInfo("crew", $"{ship.AliveCrewCount()} of {ship.Crew.Count}", isPlayer);
        screen.ShowDebugInfo("weight", $"{ship.EquipmentWeight} of {ship.MaxWeight}", isPlayer);
    }
}
