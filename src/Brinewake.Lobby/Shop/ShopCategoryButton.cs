/*
 * Keeps one active category tab per PerWorld value and shows or hides a badge for free products.
 * The base class reads and changes the selection through the two overrides, which share the static
 * holder.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>Scrolls to one category of the shop.</summary>
public sealed class ShopCategoryButton : CategoryButton
{
    static readonly PerWorld<Chosen> chosen = new();

    public required ShopCategory category;
    /// <summary>Shown while something in the category is free.</summary>
    public SceneObject? freeNotification;

    public ShopCategory Category => category;
    /// <summary>
    /// A stored button that no longer exists counts as no selection, so callers must handle null.
    /// </summary>
    public static ShopCategoryButton? activeButton => chosen.Value.button is { } button && button.Exists() ? button : null;

    public override void Init(Action? onClick)
    {
        base.Init(onClick);
        ShowFreeProductNotificator(false);
    }

    public void ShowFreeProductNotificator(bool value) => freeNotification?.Active = value;
    protected override CategoryButton? GetActiveButton() => activeButton;
    protected override void SetActiveButton(CategoryButton? button) => chosen.Value.button = button as ShopCategoryButton;

    sealed class Chosen { public ShopCategoryButton? button; }
}
