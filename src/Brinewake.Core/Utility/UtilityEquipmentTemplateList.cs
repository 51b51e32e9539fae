/*
 * Holds the utility items of all classes in one table, read as typed JSON. CreateItem chooses the
 * class of each row by its type column. The generic methods then look at the same rows through one
 * class, so an id is found only if its row is of that class.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Brinewake.Core.Utility;

public sealed class UtilityEquipmentTemplateList : AbstractTemplateList<UtilityEquipmentTemplateList, UtilityEquipmentTemplate>
{
    public override bool UseOldDeserialization => false;

    public static bool Contains<T>(string id) where T : UtilityEquipmentTemplate => TryGetTemplateOfType<T>(id, out _);
    public static IEnumerable<T> GetCollection<T>() where T : UtilityEquipmentTemplate => Iterator.OfType<T>();

    public static bool TryGetTemplateOfType<T>(string id, [NotNullWhen(true)] out T? template) where T : UtilityEquipmentTemplate
    {
        // A row of another class counts as not found: asking for a SpikesTemplate with the id of a
        // shield gives false and null.
        template = TryGetValue(id, out var row) ? row as T : null;
        return template != null;
    }

    /// <summary>
    /// The type is read here ahead of the other columns, since the object must exist before they
    /// can be filled. A missing type or one without a case is refused, so a new member of
    /// UtilityEquipmentType needs a case here.
    /// </summary>
    protected override UtilityEquipmentTemplate CreateItem(JsonElement row)
    {
        var type = row.TryGetProperty("type", out var text) ? text.ToString() : throw new BadDataException(Columns.Missing("type"));
        return Utils.ParseEnum<UtilityEquipmentType>(type) switch
        {
            UtilityEquipmentType.Shield => new ShieldTemplate(),
            UtilityEquipmentType.ShieldAbove => new ShieldAboveTemplate(),
            UtilityEquipmentType.Barrel => new ExplosiveBarrelTemplate(),
            UtilityEquipmentType.RumBarrel => new RumBarrelTemplate(),
            UtilityEquipmentType.Spikes => new SpikesTemplate(),
            var other => throw new BadDataException($"Utility equipment type: {other} is not supported!"),
        };
    }
}
