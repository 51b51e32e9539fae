/*
 * Sets up a regular reward card, then puts the rarity's background over the one that the base
 * Setup chose, so the base call must come first. Without a template it uses a placeholder icon and
 * hides the count.
 */
namespace Brinewake.Lobby.Rewards.Cards;

public class GearSimpleRewardCard : RegularSimpleRewardCard
{
    public required Image type;
    public Sprite randomSprite = new("icon/cog");

    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        base.Setup(data, showDepositCount);
        var look = GearLook.Of(data);
        if (typeBackground != null) typeBackground.Paint = look.Paint;
        type.Object.Active = look.Template != null;
        if (look.Template != null)
        {
            type.Sprite = look.TypeSprite;
            return;
        }
        SetIcon(randomSprite);
        if (value != null) value.Object.Active = false;
    }
}
