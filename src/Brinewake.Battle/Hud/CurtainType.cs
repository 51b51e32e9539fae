namespace Brinewake.Battle.Hud;

/// <summary>Simple ones part the battles of a sequence, the default one leads to another scene.</summary>
public enum CurtainType { Default, Simple }
