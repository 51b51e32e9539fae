namespace Brinewake.Engine.Time;

/// <summary>"0.25 OnStartAttack(melee)": a moment of a clip and the method it calls.</summary>
public sealed record ClipEvent(float At, Call Call);
