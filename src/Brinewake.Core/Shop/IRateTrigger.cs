namespace Brinewake.Core.Shop;

/// <summary>A condition for asking the player for a rating, or to join the community.</summary>
public interface IRateTrigger : ITrigger;
