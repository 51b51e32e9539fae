namespace Brinewake.Lobby.Developers.BattleSequence;

/// <summary>The number of a build's wins and losses.</summary>
public sealed class BattleResultPanel : Component
{
    public required Text buildName, winCount, loseCount;
    public required Rect winBackground, loseBackground;
    /// <summary>Names of backgrounds in the theme.</summary>
    public PaintKey winColor = "disc.green", loseColor = "disc.enemy", defaultColor = "disc.blue";

    public void Populate(BattleResult result)
    {
        (buildName.Value, winCount.Value, loseCount.Value) = (result.buildId, $"{result.win}", $"{result.lose}");
        (winBackground.Paint, loseBackground.Paint) = (result.win >= 1 ? winColor : defaultColor, result.lose >= 1 ? loseColor : defaultColor);
    }
}
