/*
 * Puts the opponent that a subclass picks in Choose into a free slot of the map, takes the gems
 * and returns the stored entry with the search time. The price is checked first, so a refusal
 * leaves the profile unchanged.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>Adds an opponent to the armada map.</summary>
public abstract class NewArmadaEnemyRequest(string id, int hardPrice, long endTime, bool updateTimer) : ProfileRequest(id)
{
    [JsonProperty("hard_price")] public int hardPrice = hardPrice;
    /// <summary>When the opponent leaves the map.</summary>
    [JsonProperty("end_time")] public long endTime = endTime;
    [JsonProperty("update_timer")] public bool updateTimer = updateTimer;

    protected abstract ServerMMEnemyData Choose(ServerProfileData profile);

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, armada) = (container.profile, container.profile.armada);
        if (hardPrice > profile.hardCash) return Refuse("Not enoung HARD to buy find armada enemy");
        var enemy = new ServerArmadaEnemyBuild { data = Choose(profile), slotIndex = armada.GetRandomAvailableSlot(), endTime = endTime };
        // A negative price counts as free and must not add gems.
        profile.hardCash -= Math.Max(0, hardPrice);
        armada.AddEnemy(enemy);
        // Only a free find moves the timer, by one cooldown from its old start, so time already
        // waited still counts. AddEnemy may just have set it to zero because the map is full; then
        // it stays stopped.
        if (hardPrice <= 0 && updateTimer && armada.findEnemyStartTime != 0)
            armada.findEnemyStartTime += Utils.GetTime(GameParameters.ArmadaFightCooldownTime);
        return new ArmadaSaveEnemyResponse { enemyBuild = enemy, findEnemyStartTime = armada.findEnemyStartTime };
    }
}
