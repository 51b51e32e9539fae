namespace Brinewake.Battle.Effects;

/// <summary>Stores the template from which a pooled object was copied.</summary>
sealed class Pooled : Component
{
    internal string Key = "";
}
