/*
 * Shows one battle's score with a colour for each side. Populate asks WinsCountToColor twice with
 * the numbers swapped, so the two colours always agree.
 */
namespace Brinewake.Lobby.Developers.BattleSequence;

/// <summary>The results of two builds against each other.</summary>
public sealed class VersusResultPanel : Component
{
    public required Text leftId, leftWinCount, rightId, rightWinCount;
    public required Rect leftWinBackground, rightWinBackground;
    /// <summary>Names of backgrounds in the theme.</summary>
    public PaintKey winColor = "disc.green", loseColor = "disc.enemy", drawColor = "disc.blue";

    public void Populate(BattleVersusResult result)
    {
        var (left, right) = (result.leftBuildWinsCount, result.rightBuildWinsCount);
        (leftId.Value, leftWinCount.Value, leftWinBackground.Paint) = (result.template.playerBuildId, $"{left}", WinsCountToColor(left, right));
        (rightId.Value, rightWinCount.Value, rightWinBackground.Paint) = (result.template.enemyBuildId, $"{right}", WinsCountToColor(right, left));
    }

    /// <summary>
    /// Judges from the side whose wins come first: 3 and 1 give winColor, 1 and 3 loseColor, and
    /// equal numbers, 0 and 0 included, drawColor.
    /// </summary>
    public string WinsCountToColor(int wins, int losses) => wins == losses ? drawColor : wins > losses ? winColor : loseColor;
}
