namespace Brinewake.Core.Rewards;

/// <summary>The contents of a loot box that came with another reward.</summary>
public readonly record struct RewardAdditionalData(Reward reward, string lootboxTemplateId);
