/*
 * Describes one loot box: its look, the time and the soft or hard price of opening it, and the tag
 * that leads to the reward rows rolled for its contents.
 */
namespace Brinewake.Core.Rewards;

public sealed class LootBoxTemplate : AbstractTemplate
{
    [Needed("rarity")] public Rarity rarity;
    [Column("tag")] public string tag = "";
    [Needed("name")] public string name = "";
    [Needed("icon")] public string icon = "";
    [Column("time_to_open")] public TimeSpan timeToOpen;
    /// <summary>Reward tag of its contents.</summary>
    [Needed("reward")] public string reward = "";
    [Column("open_cost_soft")] public int openSoftPrice;
    [Column("open_cost_hard")] public int openHardPrice;
}
