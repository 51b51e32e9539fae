namespace Brinewake.Core.Server.Events;

public sealed class BoosterEvent : ServerEvent
{
    /// <summary>Whether the booster is applied by the rules service instead of in battle.</summary>
    public bool IsServerBooster;
    public string BoosterId = "";
    public int BoosterType;
    public override ServerEventType Type => ServerEventType.Booster;
}
