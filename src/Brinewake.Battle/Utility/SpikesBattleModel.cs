/*
 * Links a spikes item and its model in both directions during Init.
 */
namespace Brinewake.Battle.Utility;

public sealed class SpikesBattleModel : EquipmentVisualizationModel
{
    public void Init(Spikes spikes)
    {
        base.Init(spikes);
        spikes.model = this;
    }
}
