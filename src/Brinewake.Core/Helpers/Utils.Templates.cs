/*
 * Searches the tables one after another for an id, and uses that search to return a row, test for
 * its existence or load its icon. CreateEquipment starts from a row already found and makes the
 * data object that belongs to its type.
 */
namespace Brinewake.Core.Helpers;

/// <summary>Finds table rows by id, whichever table holds them.</summary>
public static partial class Utils
{
    /// <summary>
    /// If two tables hold the same id, the earlier entry wins. The tables are asked at each lookup,
    /// not when this array is built.
    /// </summary>
    [Shared("a table of functions")]
    static readonly Func<string, AbstractTemplate?>[] templateLists =
    [
        id => ShipTemplateList.TryGetValue(id, out var row) ? row : null,
        id => WeaponTemplateList.TryGetValue(id, out var row) ? row : null,
        id => CrewTemplateList.TryGetValue(id, out var row) ? row : null,
        id => UtilityEquipmentTemplateList.TryGetValue(id, out var row) ? row : null,
        id => CaptainTemplateList.TryGetValue(id, out var row) ? row : null,
        id => BoosterTemplateList.TryGetValue(id, out var row) ? row : null,
        id => ShipGearList.TryGetValue(id, out var row) ? row : null,
    ];

    /// <summary>
    /// Null means that no table has the id: GetTemplateById turns it into an exception,
    /// TemplateIsExists into false.
    /// </summary>
    static AbstractTemplate? FindTemplate(string templateId)
    {
        foreach (var find in templateLists)
            if (find(templateId) is { } row) return row;
        return null;
    }

    /// <summary>The row of a ship, item, captain, booster or piece of gear.</summary>
    public static AbstractTemplate GetTemplateById(string templateId) =>
        FindTemplate(templateId) ?? throw new KeyNotFoundException("Error: неизвестный шаблон: " + templateId);
    public static bool TemplateIsExists(string templateId) => FindTemplate(templateId) != null;

    public static void GetTemplateSpriteAsync(string templateId, Action<Sprite> onSpriteLoad)
    {
        // An unknown id throws. For a row that is not an IUIHelper nothing is requested and
        // onSpriteLoad is not called, so a caller must not wait for it.
        if (GetTemplateById(templateId) is IUIHelper shown) ResourcesManager.ItemsIconsFactory.GetIconAsync(shown, onSpriteLoad);
    }

    /// <summary>
    /// The row's runtime type picks the data class, and only the id is passed on. A new kind of
    /// equipment needs its own arm here, or it ends in the ArgumentException.
    /// </summary>
    public static AbstractEquipmentData CreateEquipment(AbstractTemplate template) => template switch
    {
        WeaponTemplate => new WeaponData(template.id),
        CrewTemplate => new CrewData(template.id),
        ShieldTemplate => new ShieldData(template.id),
        ShieldAboveTemplate => new ShieldAboveData(template.id),
        ExplosiveBarrelTemplate => new ExplosiveBarrelData(template.id),
        RumBarrelTemplate => new RumBarrelData(template.id),
        SpikesTemplate => new SpikesData(template.id),
        _ => throw new ArgumentException("Не поддерживаемый шаблон экипировки " + template.GetType().Name),
    };
}
