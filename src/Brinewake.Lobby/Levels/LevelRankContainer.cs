namespace Brinewake.Lobby.Levels;

/// <summary>The levels of one rank, below its name.</summary>
public sealed class LevelRankContainer : Component
{
    public required SceneObject container;
    public required LocalizationKey labelKey;
}
