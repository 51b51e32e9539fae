/*
 * Gives spikes a type of their own, with all behaviour inherited.
 */
namespace Brinewake.Presentation.Items;

public sealed class SpikesBattleModel : EquipmentVisualizationModel;
