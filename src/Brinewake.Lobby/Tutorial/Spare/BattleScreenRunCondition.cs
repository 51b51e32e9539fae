/*
 * Passes once the battle interface exists and its screen has loaded.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class BattleScreenRunCondition : Component, IRunCondition
{
    public bool Check() => AbstractBattleUI.DoesInstanceExist() && BattleUI.Instance.IsScreenLoaded;
}
