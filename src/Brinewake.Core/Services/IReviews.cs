namespace Brinewake.Core.Services;

/// <summary>Where a player can tell others how he likes the game.</summary>
public interface IReviews
{
    /// <param name="onAnswer">Whether he could, in a later frame.</param>
    void Ask(Action<bool> onAnswer);
}
