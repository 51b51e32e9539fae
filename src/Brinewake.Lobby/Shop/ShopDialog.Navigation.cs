/*
 * Links the tabs to the horizontal strip in both directions. A tab click or GoToCategory starts
 * SnapToCategory, which scrolls to the section, while OnFrame notices scrolling by the player and
 * activates the matching tab. The autoScroll flag and scrolledTo keep the first direction from
 * triggering the second. The card numbers must be recalculated whenever cards are added, removed,
 * shown or hidden.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>The part that keeps the tabs and the scroll position in step.</summary>
public sealed partial class ShopDialog
{
    const float JumpSeconds = 0.4f;

    /// <summary>The keys are the positions of visible cards, starting at 1.</summary>
    readonly Dictionary<int, ShopCategory> cardCategoryFromNumber = [];
    /// <summary>
    /// The last position already dealt with; OnFrame treats any other value as scrolling by the
    /// player.
    /// </summary>
    float scrolledTo;
    bool autoScroll;
    Tween? jump;

    public required Scroll cardsScrollRect;
    public required SceneObject cardsContainer;

    int totalEnableCards => cardCategoryFromNumber.Count;

    void RecalculateCategoryFromNumberData()
    {
        cardCategoryFromNumber.Clear();
        // The key is the count before insertion plus one, so numbers run from 1 without gaps. They
        // match the strip only while products is sorted by section.
        foreach (var card in products.Where(card => card.Object.Active)) cardCategoryFromNumber[totalEnableCards + 1] = CategoryOf(card);
    }

    void ActivateButton(ShopCategory category)
    {
        foreach (var button in categoryButtons)
            if (button.Category == category) button.Activate();
            else button.Deactivate();
    }

    public void GoToCategory(ShopCategory category)
    {
        // Must come first, since FilterProducts reads its target from the active button.
        ActivateButton(category);
        FilterProducts(false);
    }

    public void GotoSoftCategory() => GoToCategory(ShopCategory.Soft);
    public void GotoHardCategory() => GoToCategory(ShopCategory.Hard);

    void FilterProducts(bool withMoveAnimation)
    {
        if (ShopCategoryButton.activeButton is not { } active)
        {
            World.Log.Warn("Нет активной кнопки категории. Этого не должно было случится.");
            return;
        }
        cardsContainer.Active = true;
        Run(SnapToCategory(active.Category, withMoveAnimation));
    }

    /// <summary>
    /// The greatest possible scroll offset; 0 when the content fits into the view.
    /// </summary>
    float Room => Math.Max(0, cardsScrollRect.Rect.ContentSize.X - cardsScrollRect.Rect.Size.X);

    IEnumerator<Wait> SnapToCategory(ShopCategory category, bool withMoveAnimation)
    {
        // Cards that were just shown or hidden get their positions first.
        yield return Wait.Frame;
        var container = GetCategory(category).Rect;
        var target = Math.Clamp(container.Offset.X + LeftOf(container), 0, Room);
        jump?.Stop();
        autoScroll = true;
        if (!withMoveAnimation) ScrollTo(target);
        else
        {
            jump = Tween(cardsScrollRect.At.X, target, JumpSeconds, ScrollTo).Ease(Ease.InOut(at => 1 - Ease.OutCirc(1 - at))).Sparing();
            // The condition reads the field, so an earlier coroutine still waiting here follows
            // the newest jump.
            yield return Wait.Until(() => jump.Done);
        }
        yield return Wait.Frame;
        autoScroll = false;
    }

    float LeftOf(Rect container)
    {
        // Gives the section's left edge measured from the view's left edge. With both pivots at
        // 0.5, a view 1000 wide, a section 400 wide and a local X of 100, that is 100 - 200 + 500
        // = 400.
        var at = cardsScrollRect.Object.ToLocal(container.Object.WorldPosition).X - container.Pivot.X * container.Size.X
            + cardsScrollRect.Rect.Pivot.X * cardsScrollRect.Rect.Size.X;
        // Adding the scroll offset turns a place in the view into a place in the content: 400 at
        // offset 300 with padding 20 gives 680.
        return at + cardsScrollRect.At.X - cardsScrollRect.Rect.Pad.Left;
    }

    void ScrollTo(float left) => cardsScrollRect.At = new(scrolledTo = left, 0);

    protected override void OnFrame(float seconds)
    {
        if (autoScroll || cardsScrollRect.At.X == scrolledTo) return;
        scrolledTo = cardsScrollRect.At.X;
        // The mouse wheel has moved the card that the hint belongs to.
        popupHintMessage.FastHide();
        // Without room to scroll the position is 0, which avoids dividing by zero.
        OnScroll(Room == 0 ? 0 : scrolledTo / Room);
    }

    void OnScroll(float position)
    {
        // With 10 visible cards, position 0.34 rounds to card 3. Position 0 gives number 0, which
        // has no key, so the tab stays as it is.
        var number = Math.Clamp((int)Math.Round(position * totalEnableCards), 0, totalEnableCards);
        if (cardCategoryFromNumber.TryGetValue(number, out var category) && ShopCategoryButton.activeButton?.Category != category)
            ActivateButton(category);
    }
}
