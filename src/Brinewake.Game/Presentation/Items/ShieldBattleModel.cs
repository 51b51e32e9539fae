/*
 * Gives this shield a type separate from ShieldAboveBattleModel, with all behaviour inherited.
 */
namespace Brinewake.Presentation.Items;

public sealed class ShieldBattleModel : EquipmentVisualizationModel;
