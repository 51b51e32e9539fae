/*
 * Copies an item's template under its cell, resets rotation and scale, and calls the Init that
 * fits both the model and the item. The switch tests the two types together, so a new kind of item
 * needs its own case here.
 */
namespace Brinewake.Battle.Items;

/// <summary>Creates an item's model on its cell and binds it to the item.</summary>
public static class EquipmentVisualizationModelFactory
{
    public static EquipmentVisualizationModel? Create(Template<SceneObject> template, AbstractEquipment item, SceneObject parent)
    {
        var made = template.Copy(parent);
        (made.Rotation, made.Scale) = (Quaternion.Identity, Vector3.One);
        var model = made.Get<EquipmentVisualizationModel>();
        switch (model, item)
        {
            case (WeaponBattleModel gun, Weapon weapon): gun.Init(weapon); break;
            case (CrewBattleModel sailor, Crew crew): sailor.Init(crew); break;
            case (ShieldBattleModel cover, Shield shield): cover.Init(shield); break;
            case (ShieldAboveBattleModel canopy, ShieldAbove shield): canopy.Init(shield); break;
            case (ExplosiveBarrelModel powder, ExplosiveBarrel barrel): powder.Init(barrel); break;
            case (RumBarrelModel cask, RumBarrel barrel): cask.Init(barrel); break;
            case (SpikesBattleModel points, Spikes spikes): points.Init(spikes); break;
            // A pair that does not match ends here: the copy stays in the scene unbound, and the
            // model is still returned.
            default: parent.World.Log.Error("No kind of item model: " + template.Key); break;
        }
        return model;
    }
}
