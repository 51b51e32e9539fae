namespace Brinewake.Core.Services;

/// <summary>The place where players can review the game.</summary>
public interface IReviews
{
    /// <param name="onAnswer">Receives whether a review was possible, in a later frame.</param>
    void Ask(Action<bool> onAnswer);
}
