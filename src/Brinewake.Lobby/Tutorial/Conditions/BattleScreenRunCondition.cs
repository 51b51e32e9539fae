/*
 * True once a battle UI exists and reports that its screen is loaded.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class BattleScreenRunCondition : Component, IRunCondition
{
    public bool Check() => AbstractBattleUI.DoesInstanceExist() && BattleUI.Instance.IsScreenLoaded;
}
