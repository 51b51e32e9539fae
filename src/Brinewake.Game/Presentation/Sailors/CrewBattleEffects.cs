namespace Brinewake.Presentation.Sailors;

/// <summary>The effects on one sailor: hits, attacks and abilities.</summary>
public sealed class CrewBattleEffects : Component
{
    readonly Dictionary<string, SceneObject> abilityEffects = [];
}
