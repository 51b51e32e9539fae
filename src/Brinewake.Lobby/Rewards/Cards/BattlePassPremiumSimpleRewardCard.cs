namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>All that it shows stands in its template.</summary>
public sealed class BattlePassPremiumSimpleRewardCard : AbstractSimpleRewardCard;
