namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Everything it shows is set in its template.</summary>
public sealed class BattlePassPremiumSimpleRewardCard : AbstractSimpleRewardCard;
