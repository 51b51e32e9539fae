/*
 * Identifies a ship or item in the log and prints it. Values are copied when the step is made, so
 * a line keeps the health and place of that moment.
 */
using System.Globalization;

namespace Brinewake.Battle.TextLog;

/// <summary>The subject of a log line. An empty name stands for a shot at nothing.</summary>
public readonly record struct Entity(bool isPlayer, string name, string id = "", Vector2 hp = default, Vector2 coordinates = default)
{
    /// <summary>
    /// Compared with a squared distance, so it means 0.00001 in length.
    /// </summary>
    const float SamePlace = 1e-10f;

    public static Entity Of(AbstractItemNode node, bool withHealth = false) =>
        new(node.isPlayer, node.Item.TemplateId, node.id.ToString(CultureInfo.InvariantCulture),
            withHealth ? new(node.Item.CurrentHp, node.Item.TotalHp) : default, node.CurrentNode.coords);

    /// <summary>
    /// Ships get neither id nor coordinates, so IsSame goes by side and template.
    /// </summary>
    public static Entity Of(Ship ship) => new(!ship.IsEnemy, ship.Data.template.id, hp: new(ship.CurrentHp, ship.TotalHp));

    /// <summary>Ignores the health, which may have changed.</summary>
    public bool IsSame(Entity other) =>
        (isPlayer, name, id) == (other.isPlayer, other.name, other.id) && Vector2.DistanceSquared(coordinates, other.coordinates) < SamePlace;

    public override string ToString()
    {
        var owner = isPlayer ? "Игрок" : "Противник";
        var text = name.Length == 0 ? "[ПРОМАХ]" : id.Length == 0 ? $"[{owner} {name}]" : $"[{owner} {name}({id})]";
        // A place of exactly (0, 0) counts as absent and is left out.
        if (coordinates != default) text += $"[x:{coordinates.X} y:{coordinates.Y}]";
        return hp == default ? text : text + $"[HP:{hp.X}/{hp.Y}]";
    }
}
