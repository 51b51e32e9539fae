namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Where things rise from the sea beside this ship.</summary>
public sealed class SummonPoints : Component
{
    public SceneObject[] points = [];
    public SceneObject[] Points => points;
}
