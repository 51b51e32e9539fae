namespace Brinewake.Battle.Hud;

/// <summary>Simple curtains separate the battles of a sequence; the default one leads to another scene.</summary>
public enum CurtainType { Default, Simple }
