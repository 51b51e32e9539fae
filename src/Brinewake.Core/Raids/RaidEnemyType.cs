namespace Brinewake.Core.Raids;

/// <summary>Told by the end of the build's id.</summary>
public enum RaidEnemyType { Common, MiniBoss, Boss }
