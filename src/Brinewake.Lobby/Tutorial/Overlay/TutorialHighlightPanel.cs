/*
 * Keeps one HighlightData for each lit object, and with it a pointer copied from a template and
 * holes in the dark background. HighlightObject adds an entry and shows the panel, and
 * RemoveAllHighlights drops everything and hides it. In between, drag events add the dragged item
 * and take it out when it is dropped. The list, the copied pointers and the background's targets
 * have to change together.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>Darkens the screen except for highlighted objects. It does not block clicks.</summary>
public sealed class TutorialHighlightPanel : Component
{
    const float FadeSeconds = 0.25f;
    /// <summary>The next step may follow at once. Then it stays dark.</summary>
    const float LongestBreak = 0.05f;

    readonly List<HighlightData> highlightsData = [];
    /// <summary>
    /// Negative infinity makes the first highlight fade in, as the break then counts as endless.
    /// </summary>
    double hiddenAt = double.NegativeInfinity;

    public required Template<TutorialHighlight> highlightTemplate, highlightArrowTemplate;
    public required Highlight fadeBackground;
    /// <summary>All that is visible of it.</summary>
    public required Group fading;
    public bool useHoles = true;

    public bool IsFadeBackgroundActive => fadeBackground.Object.InUse;
    public IEnumerable<Rect> Lit => highlightsData.Select(data => data.rect).Where(rect => rect.Object.Exists());

    protected override void OnCreated()
    {
        fadeBackground.Object.Active = useHoles;
        this.Listen(LobbyEvents.ItemBeginDrag, OnItemBeginDrag);
        this.Listen(LobbyEvents.ItemDrop, OnItemDrop);
        Object.Active = false;
    }

    public void HighlightObject(Rect rect, HighlightMask mask, HighlightType type)
    {
        var data = new HighlightData(rect, mask, type);
        // Has to run before the object becomes active, since it asks whether the panel was hidden.
        // Hidden at 10.00 and shown at 10.03 means no fade, shown at 10.10 means a fade.
        if (!Object.Active && World.RealTime - hiddenAt > LongestBreak) Tween(0, 1, FadeSeconds, alpha => fading.Alpha = alpha).InRealTime();
        Object.Active = true;
        PointAt(data);
        if (useHoles) fadeBackground.Targets.AddRange(HolesOf(rect));
        highlightsData.Add(data);
    }

    void PointAt(HighlightData data)
    {
        // Without a side there is only the hole, and data.highlight stays null.
        if (data.highlightMask == HighlightMask.None) return;
        var template = data.highlightType switch
        {
            HighlightType.Hand => highlightTemplate,
            HighlightType.Arrows => highlightArrowTemplate,
            _ => throw new NotImplementedException($"{data.highlightType}"),
        };
        data.highlight = template.Copy(Object);
        data.highlight.Init(data);
    }

    /// <summary>For an item on a deck, the bright area consists of the item's cells.</summary>
    static IEnumerable<Rect> HolesOf(Rect rect) =>
        rect.Object.Get<BaseItem>() is { } item ? item.highlights.SlotHighlights.Select(cell => cell.Rect) : [rect];

    public void RemoveAllHighlights()
    {
        foreach (var data in highlightsData) data.highlight?.Object.Destroy();
        highlightsData.Clear();
        fadeBackground.Targets.Clear();
        // Noted only if the panel was visible, so that a repeated call does not restart the break.
        if (Object.Active) hiddenAt = World.RealTime;
        Object.Active = false;
    }

    /// <summary>A dragged item is highlighted, too.</summary>
    void OnItemBeginDrag(object? dragged)
    {
        // The empty mask gives the item a hole but no pointer, so the type passed here has no
        // effect.
        if (Object.Active && dragged is BaseItem item) HighlightObject(item.Rect, HighlightMask.None, HighlightType.Hand);
    }

    void OnItemDrop(object? dragged)
    {
        if (dragged is not BaseItem item || highlightsData.Find(data => data.rect == item.Rect) is not { } known) return;
        highlightsData.Remove(known);
        known.highlight?.Object.Destroy();
        // The holes are not stored with the data, so HolesOf has to yield the same rects here as
        // when they were added.
        foreach (var hole in HolesOf(item.Rect)) fadeBackground.Targets.Remove(hole);
    }
}
