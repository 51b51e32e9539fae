using Newtonsoft.Json;

namespace Brinewake.Core.Battles;

/// <summary>What happened to one ship in a battle, as rewards and missions need it.</summary>
public sealed class ShipLog
{
    public float damageBlocked, damageReceived;
    public int sectionsDestroyed;
    public bool isDestroyed;
    public string id = "";
    public bool isEnemy;
    public float hpTotal, hpRemaining;
    public List<string> remainingUnitsTemplates = [];
    public Dictionary<DamageTag, float> receivedDamageByTag = [];
    /// <summary>Only set during the battle; the rules service gets the numbers alone.</summary>
    [JsonIgnore] public object? ship;

    public void Add(float damage, IEnumerable<DamageTag> tags)
    {
        damageReceived += damage;
        foreach (var tag in tags) receivedDamageByTag[tag] = receivedDamageByTag.GetValueOrDefault(tag) + damage;
    }
}
