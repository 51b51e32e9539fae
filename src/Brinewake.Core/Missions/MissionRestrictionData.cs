namespace Brinewake.Core.Missions;

/// <summary>A restriction that daily tasks may name; only its id is used.</summary>
public sealed class MissionRestrictionData : AbstractTemplate;
