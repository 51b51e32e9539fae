namespace Brinewake.Core.Rewards;

/// <summary>What was in a loot box that came with another reward.</summary>
public readonly record struct RewardAdditionalData(Reward reward, string lootboxTemplateId);
