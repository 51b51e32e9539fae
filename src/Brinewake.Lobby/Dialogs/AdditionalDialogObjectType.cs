/*
 * Lists the shared dialog parts, whose Name texts complete the template names that
 * AdditionalDialogObjectFactory requests.
 */
namespace Brinewake.Lobby.Dialogs;

public enum AdditionalDialogObjectType
{
    [Name("")] None,
    [Name("reward_panel")] RewardPanel,
    [Name("levelup_decoration")] LevelupDecor,
    [Name("lootbox_decoration")] LootboxDecor,
    [Name("lootbox_decoration_battle")] LootboxDecorBattle,
    [Name("reward_header")] RewardHeader,
}
