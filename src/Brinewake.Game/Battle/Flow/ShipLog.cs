using Newtonsoft.Json;

namespace Brinewake.Battle.Flow;

/// <summary>What a battle has done to one ship, as the rules of rewards and missions read it.</summary>
public sealed class ShipLog(Ship ship)
{
    public float damageBlocked, damageReceived;
    public int sectionsDestroyed;
    public bool isDestroyed;
    public readonly string id = ship.Data.id;
    public readonly bool isEnemy = ship.IsEnemy;
    public readonly float hpTotal = ship.TotalHp;
    public float hpRemaining;
    public readonly List<string> remainingUnitsTemplates = [];
    public readonly Dictionary<DamageTag, float> receivedDamageByTag = [];
    [JsonIgnore] public readonly Ship ship = ship;

    public void Add(AttackResult result)
    {
        damageReceived += result.InflictedDamage;
        foreach (var tag in result.damageTags) receivedDamageByTag[tag] = receivedDamageByTag.GetValueOrDefault(tag) + result.InflictedDamage;
    }

    public void TakeStock()
    {
        hpRemaining = ship.CurrentHp;
        foreach (var item in ship.Equipment) if (!item.IsDestroyed) remainingUnitsTemplates.Add(item.TemplateId);
    }
}
