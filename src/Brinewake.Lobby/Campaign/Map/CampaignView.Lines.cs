using Line = Brinewake.Engine.Space.Line;

namespace Brinewake.Lobby.Campaign.Map;

/// <summary>The route through the region: gold where the player has been, white ahead, with thinner lines to the chests.</summary>
public sealed partial class CampaignView
{
    public const int SEGMENTS_PER_POINTS = 10;
    /// <summary>Lines are partly transparent when zoomed out, so that stages stand out.</summary>
    const float Farthest = 0.7f;

    readonly List<Line> linesRenderers = [];
    readonly Dictionary<Line, Colour> colours = [];
    List<RewardWaypointButton> rewardButtons = [];
    Routine? swapping;
    bool showLinesAnimation;

    /// <summary>Seconds in which a section of the route changes its colour.</summary>
    public float lineAnimationTime = 1;

    public void SetRewardButtons(List<RewardWaypointButton> buttons) => rewardButtons = buttons;

    public void DrawCompleteLine(int start, int pointsCount) => Data?.completedLine.Points = Way(start, pointsCount);

    public void DrawProgressLine(int start, int pointsCount)
    {
        if (Data == null) return;
        Data.line.Object.Active = true;
        var way = Way(start, pointsCount);
        way.Reverse();
        Data.line.Points = way;
    }

    public void HideProgressLine() => Data?.line.Object.Active = false;

    List<Vector3> Way(int start, int pointsCount) =>
        [.. Enumerable.Range(start, Math.Max(0, pointsCount - 1))
            .SelectMany(stretch => Stretch(GetEnemyPosition(stretch), GetEnemyPosition(stretch + 1), stretch % 2 == 0))];

    /// <summary>Even sections curve towards the viewer, odd ones away. Sections along an axis are straight.</summary>
    static IEnumerable<Vector3> Stretch(Vector3 from, Vector3 to, bool isEven)
    {
        var way = to - from;
        var aside = way.X * way.Z == 0 ? Vector3.Zero : Vector3.Normalize(new(way.Z, 0, -way.X)) * (MathF.Sign(way.X) * (isEven ? 1 : -1));
        return Enumerable.Range(0, SEGMENTS_PER_POINTS).Select(step => Bow(from, way, step / (SEGMENTS_PER_POINTS - 1f), aside));
    }

    static Vector3 Bow(Vector3 from, Vector3 way, float at, Vector3 aside) =>
        (from + way * at + aside * (way.Length() * MathF.Sin(MathF.PI * at) / 6)) with { Y = 0.01f };

    /// <summary>Ends before the stage, so that it does not cover the marker.</summary>
    public Line DrawRewardLine(Template<SceneObject> look, int waypointIndex, int rewardIndex)
    {
        var from = GetRewardPosition(rewardIndex);
        var line = AddLine(look);
        line.Points = [.. Enumerable.Range(0,
            SEGMENTS_PER_POINTS).Select(step => Bow(from, GetEnemyPosition(waypointIndex) - from, step / (float)SEGMENTS_PER_POINTS, new(1, 0, 1)))];
        return line;
    }

    Line AddLine(Template<SceneObject> look)
    {
        var line = look.Copy(Data!.Object).Get<Line>()!;
        linesRenderers.Add(line);
        return line;
    }

    // ---- after a victory

    /// <summary>Starts once the marker has shown the victory.</summary>
    public void StartSwapLinesAnimation() => swapping = Run(SwapLines());

    IEnumerator<Wait> SwapLines()
    {
        yield return Wait.Until(() => showLinesAnimation);
        foreach (var chest in rewardButtons.Where(chest => chest.NeedAnimateLine)) AnimateCompleteLine(chest);
        audioPlayer?.Play("plate_appear");
        playerShip.Sail(Data!.line.Points[^SEGMENTS_PER_POINTS..], lineAnimationTime);
        yield return Flow(Data.line, Data.completedLine);
        LobbyEventManager.SendEvent(LobbyEvents.CampaignTrailAnimated);
    }

    public void AnimateCompleteLine(RewardWaypointButton chest) =>
        Flow(chest.DrawedLine!, AddLine(chest.CompleteLineTemplate!)).Then(chest.SetLerpedDefaultIcon);

    /// <summary>Moves the last section of one line to the end of another.</summary>
    Tween Flow(Line from, Line into)
    {
        var stretch = from.Points[^SEGMENTS_PER_POINTS..];
        stretch.Reverse();
        var (left, before) = (1 - LengthOf(stretch) / LengthOf(from.Points), LengthOf(into.Points));
        into.Points.AddRange(stretch);
        // Otherwise the new section would be fully visible before the tween's first step.
        into.Shown = before /= LengthOf(into.Points);
        return Tween(0, 1, lineAnimationTime, way => (from.Shown, into.Shown) = (float.Lerp(1, left, way), float.Lerp(before, 1, way)))
            .Ease(Ease.InOut(Ease.InCubic));
    }

    static float LengthOf(List<Vector3> points) => points.Zip(points.Skip(1), Vector3.Distance).Sum();

    // ---- zoom

    /// <param name="value">0 when zoomed out, 1 when close.</param>
    public void SetDissolveValue(float value)
    {
        foreach (var line in linesRenderers)
        {
            if (!colours.TryGetValue(line, out var colour)) colours[line] = colour = line.Colour;
            line.Colour = colour with { A = (byte)(colour.A * float.Lerp(Farthest, 1, value)) };
        }
    }
}
