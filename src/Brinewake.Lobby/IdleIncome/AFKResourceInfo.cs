namespace Brinewake.Lobby.IdleIncome;

/// <summary>One thing that a whole night brings.</summary>
public sealed class AFKResourceInfo : Component
{
    public required LocalizationKey info;
    public required Image icon;
    public Sprite otherSprite = new("icon/parts");
    public Colour flatIconColour;

    public void Init(RewardItemType type, int amount) => Show(RewardItemSpritesData.GetItemSprite(type), "afk_amount", amount);

    /// <summary>Chance decides which one it will be.</summary>
    public void InitRandom(int count)
    {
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
