/*
 * Tests the colliders of all equipment models against the volume in each late step and remembers
 * which are inside.
 */
namespace Brinewake.Battle.Effects;

/// <summary>Reports each item at the moment a growing volume reaches it.</summary>
public sealed class AttackCollisionDetector : Component
{
    public required BoxVolume volume;
    readonly HashSet<EquipmentVisualizationModel> inside = [];

    public event Action<EquipmentVisualizationModel>? onCollide;

    protected override void OnLateStep(float seconds)
    {
        for (var i = 0; i < EquipmentVisualizationModel.All.Count; i++)
        {
            var model = EquipmentVisualizationModel.All[i];
            if (model.normalModelCollider is { Running: true } collider && collider.Overlaps(volume))
            {
                // Add is false for a model already inside, so it is reported again only after it
                // left or its collider stopped running.
                if (inside.Add(model)) onCollide?.Invoke(model);
            }
            else inside.Remove(model);
        }
    }
}
