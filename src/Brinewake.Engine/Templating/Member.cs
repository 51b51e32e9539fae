namespace Brinewake.Engine.Templating;

/// <summary>
/// A member that templates can fill. Plain reflection: compiled setters were no faster once warm and doubled the time of the first copies.
/// </summary>
sealed record Member(string Name, Type Type, bool Required, Action<object, object?> Set, string? TextBeginning = null);
