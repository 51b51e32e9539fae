namespace Brinewake.Presentation.Items;

/// <summary>A weapon in the scene: its shots fly from here, and only their landing does damage.</summary>
public class WeaponBattleModel : EquipmentVisualizationModel
{
    public enum WeaponAnimationState { Idle, BaseShoot }

    public required SceneObject cannonballHolder;
    public required SceneObject[] shootPoints;
    /// <summary>Where the crew stands to serve the weapon, by index.</summary>
    public SceneObject[] reloadPoints = [];
    /// <summary>The part that turns towards the target; a weapon without one stays as it is.</summary>
    public SceneObject? objectForRotation;

    public SceneObject? ObjectForRotation => objectForRotation;

    public SceneObject? GetSpecialNode(int index) => reloadPoints[index];
    public void PlayAnimation(WeaponAnimationState animationState) { }
}
