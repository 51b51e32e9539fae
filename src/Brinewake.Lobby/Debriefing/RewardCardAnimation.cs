namespace Brinewake.Lobby.Debriefing;

/// <summary>The animation of a reward card that appears from above or below.</summary>
public sealed class RewardCardAnimation : DebriefingAnimation
{
    public string appearDownAnimation = "down", appearUpAnimation = "up";

    public string AppearDownAnimation => appearDownAnimation;
    public string AppearUpAnimation => appearUpAnimation;
}
