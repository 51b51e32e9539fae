/*
 * Gives explosive barrels a type of their own, with all behaviour inherited.
 */
namespace Brinewake.Presentation.Items;

public sealed class ExplosiveBarrelModel : EquipmentVisualizationModel;
