namespace Brinewake.Core.Server.Events;

public sealed class BoosterEvent : ServerEvent
{
    /// <summary>Used in the lobby, not in battle.</summary>
    public bool IsServerBooster;
    public string BoosterId = "";
    public int BoosterType;
    public override ServerEventType Type => ServerEventType.Booster;
}
