/*
 * Locates a step's target in two stages and keeps it in InvolvedObject. The controller's registry
 * supplies the object for objectId, optionally replaced by one of its active children. Below that,
 * a card or a marked descendant is searched for, or the object itself is taken. TutorialStep
 * copies each record before searching, so results do not end up in the step's own definitions.
 */
namespace Brinewake.Lobby.Tutorial;

/// <summary>Refers to one object on the screen: a registered one, or a child, marked descendant or card below it.</summary>
public sealed record TutorialObject
{
    public enum SearchStart { FromStart, FromEnd }

    public string objectId = "", descendantId = "", templateId = "";
    /// <summary>The index among the active children.</summary>
    public int childIndex = -1;
    public SearchStart searchDirection;
    /// <summary>Highlights the object without making it clickable.</summary>
    public bool onlyHighlight;
    public HighlightSettings highlightSettings = new();
    /// <summary>Disables buttons inside the object.</summary>
    public bool onlyObjectInteractable;

    public TutorialObject() { }
    public TutorialObject(string objectId, int childIndex, string descendantId) =>
        (this.objectId, this.childIndex, this.descendantId) = (objectId, childIndex, descendantId);

    public string Id => objectId;
    public string DescendantId { get => descendantId; set => descendantId = value; }
    public bool OnlyHighlight { get => onlyHighlight; set => onlyHighlight = value; }
    public bool OnlyObjectInteractable => onlyObjectInteractable;
    /// <summary>
    /// Sets the flag on a copy of the settings, so another record sharing the old settings keeps
    /// its value.
    /// </summary>
    public bool NeedHighlight { get => highlightSettings.highlight; init => highlightSettings = highlightSettings with { highlight = value }; }
    /// <summary>The result of the last search.</summary>
    public SceneObject? InvolvedObject { get; set; }

    public void SetTemplateSettings(string templateId, SearchStart searchDirection) =>
        (this.templateId, this.searchDirection) = (templateId, searchDirection);

    /// <summary>Finds nothing if the object is not registered, but throws if the object lacks the requested child or card.</summary>
    public void TryToGetInvolvedObject()
    {
        // An unregistered id overwrites the previous result with null, and the step then skips
        // this entry.
        InvolvedObject = TutorialController.Instance.GetInvolvedObject(objectId);
        if (InvolvedObject != null && childIndex >= 0)
            InvolvedObject = ActiveChild(InvolvedObject)
                ?? throw new InvalidOperationException($"{objectId} не содержит активного потомка с индексом {childIndex}");
        if (InvolvedObject is not { } found) return;
        // Cleared before the second search, so if that throws, the outer object is not left behind
        // as the result.
        InvolvedObject = null;
        // The card search takes precedence. A descendantId given as well only narrows it inside
        // FindCard.
        if (templateId.Length > 0)
            InvolvedObject =
                FindCard(found) ?? throw new InvalidOperationException($"{objectId} не содержит активной карточки с templateId = {templateId}");
        else if (descendantId.Length > 0)
            InvolvedObject = Marked(found).FirstOrDefault()
                ?? throw new InvalidOperationException($"{objectId} не содержит потомка с id {descendantId}");
        else InvolvedObject = found;
    }

    /// <summary>
    /// Counts active children only. With childIndex 1 and the children A, B (inactive) and C, A
    /// lowers the count to 0, B is passed over and C is returned.
    /// </summary>
    SceneObject? ActiveChild(SceneObject above)
    {
        var left = childIndex;
        foreach (var child in above.Children) if (child.Active && left-- == 0) return child;
        return null;
    }

    IEnumerable<SceneObject> Marked(SceneObject above) => ActiveBelow(above).Where(thing => thing.Get<TutorialInvolvedObject>()?.id == descendantId);

    /// <summary>
    /// With both ids set, the mark and the card must be on the same object. First and last refer to
    /// the order of ActiveBelow.
    /// </summary>
    SceneObject? FindCard(SceneObject above)
    {
        var cards =
            (descendantId.Length > 0 ? Marked(above) : ActiveBelow(above)).Where(thing => thing.Get<ITutorialCard>()?.TemplateId == templateId);
        return searchDirection == SearchStart.FromStart ? cards.FirstOrDefault() : cards.LastOrDefault();
    }

    /// <summary>
    /// Goes depth first, each parent before its children: a root with A (holding A1) and B gives
    /// root, A, A1, B. The starting object is included even if inactive, but an inactive child
    /// hides its whole branch. The array keeps the walk valid if children change meanwhile.
    /// </summary>
    static IEnumerable<SceneObject> ActiveBelow(SceneObject at)
    {
        yield return at;
        foreach (var child in at.Children.ToArray())
            if (child.Active) foreach (var below in ActiveBelow(child)) yield return below;
    }

    /// <summary>
    /// Null if nothing was found, or if the object has been destroyed since the search.
    /// </summary>
    public T? GetObjectComponent<T>() where T : class => InvolvedObject.Exists() ? InvolvedObject.Get<T>() : null;
    public T? GetObjectComponentInChildren<T>() where T : class => InvolvedObject.Exists() ? InvolvedObject.Find<T>() : null;
}
