namespace Brinewake.Lobby.Tutorial;

/// <summary>Whether the tutorial keeps the player from acting just now.</summary>
public static class TutorialBlock
{
    public static bool IsBlocked => false;
}
