namespace Brinewake.Battle.Abilities;

/// <summary>A rectangle around an item, written "E-2|W-1|N-3". North points towards the other ship.</summary>
public sealed class RectZone
{
    Vector2 low, high;
    bool reflected;

    public RectZone(string rawData)
    {
        var parts = rawData.Split('-', '|');
        for (var i = 0; i + 1 < parts.Length; i += 2) SetBound(Utils.ParseEnum<Side>(parts[i]), Utils.ParseFloat(parts[i + 1]) * BattleGraph.Step);
    }

    void SetBound(Side side, float distance)
    {
        switch (side)
        {
            case Side.North: high.X = distance; break;
            case Side.South: low.X = -distance; break;
            case Side.East: high.Y = distance; break;
            case Side.West: low.Y = -distance; break;
            default: throw new BadDataException($"Spikes. Unsupported direction {side}");
        }
    }

    /// <summary>Mirrors the zone if it belongs to the enemy. Zones are defined for the player's side.</summary>
    public void TurnFor(bool isPlayer) { if (reflected == isPlayer) Reflect(); }

    public void Reflect()
    {
        (low.X, high.X) = (-high.X, -low.X);
        reflected = !reflected;
    }

    public void Add(string rawData) => Add(new RectZone(rawData));

    public void Add(RectZone zone)
    {
        var turned = zone.reflected != reflected;
        if (turned) zone.Reflect();
        (low, high) = (low + zone.low, high + zone.high);
        if (turned) zone.Reflect();
    }

    /// <summary>The point is relative to the zone's centre.</summary>
    public bool IsInside(Vector2 point) => point.X >= low.X && point.X <= high.X && point.Y >= low.Y && point.Y <= high.Y;
}
