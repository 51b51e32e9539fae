namespace Brinewake.Core.Raids;

/// <summary>Determined by the end of the build's id.</summary>
public enum RaidEnemyType { Common, MiniBoss, Boss }
