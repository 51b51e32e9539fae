/*
 * Fills the whole card in Setup. The base call comes first, because the texts, icon and hint read
 * the data that it stores.
 */
namespace Brinewake.Lobby.Rewards.Cards;

public class RegularSimpleRewardCard : AbstractSimpleRewardCard
{
    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        base.Setup(data, showDepositCount);
        if (typeBackground != null) typeBackground.Paint = RewardItemSpritesData.GetBackgroundSprite(data.GetItemType);
        UpdateTexts();
        LoadIcon();
        SetupHint();
    }
}
