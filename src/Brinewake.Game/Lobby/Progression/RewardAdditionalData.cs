/*
 * Pairs a reward with the template id of a lootbox.
 */
namespace Brinewake.Lobby.Progression;

public sealed record RewardAdditionalData(Reward reward, string lootboxTemplateId);
