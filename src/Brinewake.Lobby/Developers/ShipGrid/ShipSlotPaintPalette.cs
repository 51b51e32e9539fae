/*
 * Builds the palette and keeps at most one paint selected. Init copies the fixed templates and
 * then one upgrade paint per level, and Add connects each to OnSelect, which moves the selection.
 * Call Init once, as a second call would append another set.
 */
namespace Brinewake.Lobby.Developers.ShipGrid;

public sealed class ShipSlotPaintPalette : Component
{
    public Template<ShipSlotPaint>[] paintTemplates = [];
    public required Template<UpgradeSlotPaint> upgradePaintTemplate;
    public required SceneObject holder;

    public List<ShipSlotPaint> paints { get; } = [];
    public ShipSlotPaint? SelectedPaint { get; private set; }
    /// <summary>While text is being entered, neither keys nor clicks change the selection.</summary>
    public bool HotkeysBlocked { get; set; }

    public void Init(int maxUpdateLevel)
    {
        foreach (var template in paintTemplates)
        {
            var paint = template.Copy(holder);
            paint.Init();
            Add(paint);
        }
        for (var level = 1; level <= maxUpdateLevel; level++)
        {
            var paint = upgradePaintTemplate.Copy(holder);
            paint.Init(level);
            Add(paint);
        }
    }

    void Add(ShipSlotPaint paint)
    {
        paint.onSelect += OnSelect;
        paints.Add(paint);
    }

    void OnSelect(ShipSlotPaint paint)
    {
        if (HotkeysBlocked) return;
        // The old paint is lowered first, so that choosing the selected paint again leaves it
        // raised.
        SelectedPaint?.Unselect();
        SelectedPaint = paint;
        paint.Select();
    }

    /// <summary>
    /// The level counts for upgrades only and is ignored for other types. Asking for upgrade 4
    /// after Init(3) throws.
    /// </summary>
    public ShipSlotPaint GetPaint(SlotTemplateType type, int upgrade) =>
        paints.Find(paint => paint.type == type
            && (type != SlotTemplateType.Upgrade || paint is UpgradeSlotPaint { UpdateLevel: var level } && level == upgrade))
        ?? throw new NotImplementedException($"{type} {upgrade}");
}
