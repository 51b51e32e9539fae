using Newtonsoft.Json;

namespace Brinewake.Battle.Flow;

/// <summary>What a battle has done to one ship, as the rules of rewards and missions read it.</summary>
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
    /// <summary>Only while the battle lasts: the rules get the numbers alone.</summary>
    [JsonIgnore] public readonly Ship? ship;

    [JsonConstructor] ShipLog() { }
    public ShipLog(Ship ship) => (this.ship, id, isEnemy, hpTotal) = (ship, ship.Data.id, ship.IsEnemy, ship.TotalHp);

    public void Add(AttackResult result)
    {
        damageReceived += result.InflictedDamage;
        foreach (var tag in result.damageTags) receivedDamageByTag[tag] = receivedDamageByTag.GetValueOrDefault(tag) + result.InflictedDamage;
    }

    public void TakeStock()
    {
        hpRemaining = ship!.CurrentHp;
        foreach (var item in ship.Equipment) if (!item.IsDestroyed) remainingUnitsTemplates.Add(item.TemplateId);
    }
}
