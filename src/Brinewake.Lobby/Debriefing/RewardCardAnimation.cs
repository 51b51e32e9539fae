namespace Brinewake.Lobby.Debriefing;

/// <summary>How a reward card comes in: from above, or from below.</summary>
public sealed class RewardCardAnimation : DebriefingAnimation
{
    public string appearDownAnimation = "down", appearUpAnimation = "up";

    public string AppearDownAnimation => appearDownAnimation;
    public string AppearUpAnimation => appearUpAnimation;
}
