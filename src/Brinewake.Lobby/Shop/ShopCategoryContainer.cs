/*
 * Lays out the large and small cards of one category and decides whether the section, its title
 * and its timer are visible. UpdateContainersState must run after cards change their Active flag,
 * since the counts it stores decide the title, the columns and whether the section shows at all.
 * The timer methods share the title rule through isTimerActive.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>The cards of one category under its header with name, timer and sale.</summary>
public sealed class ShopCategoryContainer : Component
{
    int bigCardCount, smallCardCount;
    bool isTimerActive;

    public required ShopCategory category;
    public required SceneObject bigCardContainer, smallCardContainer, categoryTitleObject;
    public required Widgets.Timer timerContainer;
    public required ShopCategorySales categorySale;
    public required TextKey titleKey;
    public required LocalizationKey title;

    public ShopCategory Category => category;
    public SceneObject BigCardContainer => bigCardContainer;
    public SceneObject SmallCardContainer => smallCardContainer;
    /// <summary>A single column is too narrow for both the name and a timer.</summary>
    public bool needHideTitle => isTimerActive && bigCardCount < 2 && !(smallCardCount > 0 && (smallCardCount > 2 || bigCardCount > 0));

    protected override void OnCreated() => title.SetTextId(titleKey);

    public void UpdateContainersState()
    {
        (bigCardCount, smallCardCount) = (UpdateContainer(bigCardContainer), UpdateContainer(smallCardContainer));
        // Two rows, with as many columns as needed.
        smallCardContainer.Rect!.Columns = Math.Max(1, (smallCardCount + 1) / 2);
        // Comes after the counting because needHideTitle reads both counts. With a timer, one
        // large card alone hides the title, while one large and one small card keep it; two small
        // cards hide it, three keep it.
        ShowTitle();
        Object.Active = bigCardCount + smallCardCount > 0;
    }

    public static int UpdateContainer(SceneObject container)
    {
        // Inactive children are skipped, so a container with only hidden cards is itself hidden.
        var count = 0;
        foreach (var card in container.Children) if (card.Active) count++;
        container.Active = count > 0;
        return count;
    }

    void ShowTitle() => categoryTitleObject.Active = !needHideTitle;

    public void SetupCategorySale(ShopCategorySales.SaleType type, long endTime, string timerLabelKey) =>
        categorySale.Setup(type, endTime, timerLabelKey);

    public void EnableTimer(long secondsLeft)
    {
        isTimerActive = true;
        timerContainer.Object.Active = true;
        timerContainer.StartTimer(Utils.GetCurrentTime() + secondsLeft, left => Utils.FormatTimeForLeague(left, false));
        ShowTitle();
    }

    public void DisableTimer()
    {
        isTimerActive = false;
        timerContainer.Object.Active = false;
        categoryTitleObject.Active = true;
    }
}
