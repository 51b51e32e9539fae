namespace Brinewake.Battle.Effects;

/// <summary>Remembers which template a pooled object is a copy of.</summary>
sealed class Pooled : Component
{
    internal string Key = "";
}
