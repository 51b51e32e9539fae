namespace Brinewake.Engine.Templating;

/// <summary>Plain reflection: compiled setters gained nothing once warm and cost the first copies twice the time.</summary>
sealed record Member(string Name, Type Type, bool Required, Action<object, object?> Set);
