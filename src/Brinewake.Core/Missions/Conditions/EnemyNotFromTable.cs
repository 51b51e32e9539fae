namespace Brinewake.Core.Missions.Conditions;

/// <summary>Counts nothing until all predefined skirmish opponents are beaten.</summary>
public sealed class EnemyNotFromTable : Condition
{
    public override bool IsMet(BattleEvent happened) => happened.playerData?.profile.WinAllPredefinedSkirmishEnemies() == true;
}
