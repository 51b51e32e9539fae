namespace Brinewake.Core.Server.Events;

public sealed class BattleEvent : ServerEvent
{
    public ShipLog? playerLog, enemyLog;
    public bool isWin;
    public ServerBattleType battleType;
    public EndGameType endType;
    public bool isBoardingStarted;
    /// <summary>Only set for campaign battles.</summary>
    public string? campaignTemplateId;
    /// <summary>Only set for armada battles.</summary>
    public bool armadaSequenceResult;
    public override ServerEventType Type => ServerEventType.Battle;
}
