namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Points in the sea beside this ship where summoned creatures appear.</summary>
public sealed class SummonPoints : Component
{
    public SceneObject[] points = [];
    public SceneObject[] Points => points;
}
