/*
 * Gives this shield a type separate from ShieldBattleModel, with all behaviour inherited.
 */
namespace Brinewake.Presentation.Items;

public sealed class ShieldAboveBattleModel : EquipmentVisualizationModel;
