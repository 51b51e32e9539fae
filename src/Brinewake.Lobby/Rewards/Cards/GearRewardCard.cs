/*
 * Shows the icon, type, count and rarity background of a piece of gear, or a placeholder for a
 * random one. Setup waits for no loading callback, so the card counts as initialized from the
 * start.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>A piece of ship gear inside another card.</summary>
public sealed class GearRewardCard : RewardCardBase
{
    public required Image icon, type;
    public required Rect rarityBack;
    public required Text value;
    public Sprite randomSprite = new("icon/cog");
    public Colour flatIconColour;

    public override bool IsInited => true;

    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        base.Setup(data, showDepositCount);
        var look = GearLook.Of(data);
        rarityBack.Paint = look.Paint;
        type.Object.Active = look.Template != null;
        EnableValue(look.Template != null);
        // There is no template for random gear or for an id missing from the gear list.
        if (look.Template is not { } gear)
        {
            (icon.Sprite, icon.Colour) = (randomSprite, flatIconColour);
            return;
        }
        type.Sprite = look.TypeSprite;
        value.Value = "+" + data.GetItemCount().FormatNumber();
        icon.ShowIcon(gear);
    }

    public void EnableValue(bool enable) => value.Object.Active = enable;
}
