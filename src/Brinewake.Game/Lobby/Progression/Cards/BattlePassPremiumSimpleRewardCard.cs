namespace Brinewake.Lobby.Progression.Cards;

/// <summary>All that it shows stands in its template.</summary>
public sealed class BattlePassPremiumSimpleRewardCard : AbstractSimpleRewardCard;
