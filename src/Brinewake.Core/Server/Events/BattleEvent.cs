namespace Brinewake.Core.Server.Events;

public sealed class BattleEvent : ServerEvent
{
    public ShipLog? playerLog, enemyLog;
    public bool isWin;
    public ServerBattleType battleType;
    public EndGameType endType;
    public bool isBoardingStarted;
    /// <summary>Only of campaign battles.</summary>
    public string? campaignTemplateId;
    /// <summary>Only of armada battles.</summary>
    public bool armadaSequenceResult;
    public override ServerEventType Type => ServerEventType.Battle;
}
