namespace Brinewake.Battle.Cameras;

/// <summary>Finds out where most sailors fight. Its results change as gradually as the sailors move.</summary>
sealed class Melee
{
    /// <summary>Distance within which enemies count as fighting, and within which other fights still matter.</summary>
    const float Reach = 2.2f, Attention = 4;
    /// <summary>The weight of sailors who do not fight, for moments in which nobody does.</summary>
    const float Idle = 0.01f;

    readonly List<Vector3> own = [], others = [];

    public Vector3 Middle { get; private set; }
    /// <summary>From 0 for a duel to 1 for fights all over both decks.</summary>
    public float Spread { get; private set; }

    /// <param name="from">The place watched before. Fights far from it count less, or the camera would hurry from one to the other.</param>
    /// <param name="level">Converts from world space.</param>
    public void Follow(BattleLogic battle, Vector3 from, Func<Vector3, Vector3> level)
    {
        Gather(battle.MyShip, own, level);
        Gather(battle.EnemyShip, others, level);
        var (sum, weights, distances) = (Vector3.Zero, 0f, 0f);
        foreach (var sailor in own) Add(sailor, others);
        foreach (var sailor in others) Add(sailor, own);
        if (weights > 0) (Middle, Spread) = (sum / weights, Math.Clamp(distances / weights, 0, 1));
        else Middle = from;

        void Add(Vector3 sailor, List<Vector3> enemies)
        {
            var weight = Idle;
            foreach (var enemy in enemies) weight += MathF.Max(0, 1 - Vector3.DistanceSquared(sailor, enemy) / (Reach * Reach));
            var away = Vector3.DistanceSquared(sailor, from) / (Attention * Attention);
            weight /= (1 + away) * (1 + away);
            (sum, weights, distances) = (sum + weight * sailor, weights + weight, distances + weight * away);
        }
    }

    /// <summary>Null if the ship has lost her whole crew.</summary>
    public Vector3? MiddleOf(Ship ship, Func<Vector3, Vector3> level)
    {
        Gather(ship, own, level);
        return own.Count == 0 ? null : own.Aggregate(Vector3.Add) / own.Count;
    }

    static void Gather(Ship ship, List<Vector3> places, Func<Vector3, Vector3> level)
    {
        places.Clear();
        foreach (var sailor in ship.Crew)
            if (!sailor.IsDestroyed && sailor.Model is { } model && model.Exists())
                places.Add(level(model.Object.WorldPosition));
    }
}
