namespace Brinewake.Presentation.Hud;

/// <summary>One line of a battle's reward: a picture, a number and what it is.</summary>
public sealed class RewardTile : Component
{
    public required Image icon;
    public required Text level, nameText;

    public void Show(RewardItemData line)
    {
        line.GetItemSpriteAsync(sprite => icon.Sprite = sprite, needRealSprite: true, isResourcesBunch: true);
        level.Value = line.GetItemsCountToString(needRealName: false, needAddPlus: true);
        var name = line.GetItemName();
        nameText.Value = name.Length == 0 ? name : char.ToUpperInvariant(name[0]) + name[1..];
    }
}
