namespace Brinewake.Lobby.Spare;

/// <summary>Shows its object only at certain quality levels. Evaluated once, at the start.</summary>
public sealed class GraphicsConfig : Component
{
    public bool level0, level1, level2, level3, level4, level5;

    protected override void OnStarted()
    {
        bool[] levels = [level0, level1, level2, level3, level4, level5];
        var level = World.Current.Display.Quality;
        if (level >= 0 && level < levels.Length) Object.Active = levels[level];
    }
}
