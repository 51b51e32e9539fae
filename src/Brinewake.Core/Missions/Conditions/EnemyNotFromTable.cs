namespace Brinewake.Core.Missions.Conditions;

/// <summary>Only once the opponents that every player meets first are beaten.</summary>
public sealed class EnemyNotFromTable : Condition
{
    public override bool IsMet(BattleEvent happened) => happened.playerData?.profile.WinAllPredefinedSkirmishEnemies() == true;
}
