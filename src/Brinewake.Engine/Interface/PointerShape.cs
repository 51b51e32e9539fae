namespace Brinewake.Engine.Interface;

/// <summary>What the pointer shows: a hand over what can be clicked, a bar in a text, a closed hand that drags.</summary>
public enum PointerShape { Arrow, Hand, Bar, Grip }
