/*
 * Builds the catalogue of obtainable items on the first Init and reuses it on later ones. Init
 * hides the content and lets the base class continue only when the wait group of cards is done;
 * Activate then refreshes each card, shows the content and marks the levels reached. The progress
 * bar and the scroll position are both derived from the list of level groups, which must stay in
 * ascending order.
 */
namespace Brinewake.Lobby.Items;

/// <summary>Lists all items by required level. Clicking an item opens its details.</summary>
public sealed class ForgeDialog : WindowDialog
{
    readonly List<ForgeItem> forgeItems = [];
    readonly List<ForgeLevelContainer> levels = [];
    readonly AsyncInitializableWaitGroup cardsWaitGroup = new();
    bool isInited;

    public required Scroll scroll;
    /// <summary>Filled up to the player's level.</summary>
    public required Bar road;
    public required SceneObject levelContainer, commingSoonGroup;
    public required Template<ForgeLevelContainer> levelGroupPrefab;
    public required Template<ForgeItem> forgeItemPrefab;
    public required Template<SceneObject> forgeEmptyCirclePrefab, forgeEmptySquarePrefab;
    public required Group contentCG;

    public override void Init(object? obj, Action onInitComplete)
    {
        contentCG.Alpha = 0;
        // Cards are added again on each Init, so the group has to be emptied first.
        cardsWaitGroup.Reset();
        if (!isInited) CreateCatalogue();
        isInited = true;
        cardsWaitGroup.AddRange(forgeItems);
        cardsWaitGroup.Wait(() => base.Init(obj, onInitComplete));
    }

    void CreateCatalogue()
    {
        var templates = WeaponTemplateList.Iterator.Concat<AbstractEquipmentTemplate>(CrewTemplateList.Iterator)
            .Concat(UtilityEquipmentTemplateList.Iterator);
        // Sorting here is what lets Activate search the groups by position. Items with a required
        // level of 0 are left out.
        foreach (var level in templates.Where(template => !template.isUnavailableForUser && template.levelRequired > 0)
            .GroupBy(template => template.levelRequired).OrderBy(level => level.Key))
        {
            var group = levelGroupPrefab.Copy(levelContainer);
            group.SetLevel(level.Key);
            foreach (var template in level)
            {
                // GetItemContainer also strikes the container off EmptyContainers, so the
                // placeholders can only be added after the last card of the level.
                var card = forgeItemPrefab.Copy(group.GetItemContainer(template));
                card.Init(template, OpenUpgradeDialog);
                forgeItems.Add(card);
            }
            foreach (var (container, type) in group.EmptyContainers)
                (type == ForgeLevelContainer.EmptyType.Circle ? forgeEmptyCirclePrefab : forgeEmptySquarePrefab).Copy(container);
            levels.Add(group);
        }
        commingSoonGroup.Index = levelContainer.Children.Length;
    }

    public override void Activate()
    {
        // When the dialog returns from below an item's details, it keeps its scroll position.
        var isNew = !IsOpened;
        forgeItems.ForEach(card => card.UpdateAvailability());
        base.Activate();
        contentCG.Alpha = 1;
        foreach (var group in levels) group.ShowReached(group.Level <= UserProfile.Instance.level);
        // With groups for levels 1, 3 and 6 and a player at level 4, the group reached is 3 and
        // the next is 6. If no group is reached, the bar and the scroll position stay as they are.
        if (levels.FindLast(group => group.Level <= UserProfile.Instance.level) is not { } reached) return;
        // Turns a position relative to the pivot into a share of the width: x = -100 on a road 400
        // wide with pivot 0.5 gives 0.25.
        road.Value = road.Object.ToLocal(reached.Object.WorldPosition).X / road.Rect.Size.X + road.Rect.Pivot.X;
        // Beginners see the list from its start, where no card is cut off.
        var next = levels.Find(group => group.Level > UserProfile.Instance.level) ?? reached;
        if (isNew && !scroll.Shows(next.Rect)) scroll.Reveal(reached.Rect);
    }

    public void OpenUpgradeDialog(AbstractEquipmentTemplate template) =>
        DialogController.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(Utils.CreateEquipment(template))));
}
