/*
 * Displays an icon with a formatted number for AFKIncomeDialog, which copies it from a template.
 * Init takes the icon from the reward type, InitRandom uses a fixed one, and both finish in Show.
 */
namespace Brinewake.Lobby.IdleIncome;

/// <summary>One part of the maximum income.</summary>
public sealed class AFKResourceInfo : Component
{
    public required LocalizationKey info;
    public required Image icon;
    public Sprite otherSprite = new("icon/parts");
    public Colour flatIconColour;

    public void Init(RewardItemType type, int amount) => Show(RewardItemSpritesData.GetItemSprite(type), "afk_amount", amount);

    /// <summary>For rewards whose kind is random.</summary>
    public void InitRandom(int count)
    {
        // A count of 0 hides the entry.
        Object.Active = count > 0;
        Show(otherSprite, "afk_random", count);
    }

    void Show(Sprite sprite, string textId, int amount)
    {
        icon.Show(sprite, flatIconColour);
        info.SetTextId(textId);
        info.Localize(amount.FormatNumber());
    }
}
