/*
 * Redraws the whole battle graph in each late frame from pools of lines and labels. OnLateFrame
 * resets the two counters, the Draw methods take lines and labels through NextLine and Write, and
 * whatever the counters did not reach is blanked at the end. The pools only grow, so a frame that
 * needs fewer items hides the rest and does not destroy them.
 */
using Line = Brinewake.Engine.Space.Line;

namespace Brinewake.Battle.Hud;

/// <summary>Draws the battle graph for developers: paths, blocked cells, work places, and the current task of each sailor.</summary>
public sealed class BattleGraphDebugSettings : Component
{
    /// <summary>The preference that enables it.</summary>
    public const string Key = "battle_graph";
    const float Height = 0.08f, Mark = 0.05f;

    public bool enableDebug, showEdges = true, showNodeLabel, showTemperatureLabel, colorTemperatureLabel = true,
        showCrewInfo = true, showCrewDebuffs;
    public bool showWeaponSpecialNodes = true, showShieldSpecialNodes = true;
    public Colour wayColour, closedColour, warmColour, gunPlaceColour, shieldPlaceColour, taskColour;
    public required Template<Text> label;

    /// <summary>
    /// The first linesUsed lines and labelsUsed labels belong to the current frame; those behind
    /// them are left over from fuller frames.
    /// </summary>
    readonly List<Line> lines = [];
    readonly List<Text> labels = [];
    SceneObject? drawing;
    int linesUsed, labelsUsed;

    /// <summary>
    /// The preference can only switch the drawing on; a value already set on the component is kept.
    /// </summary>
    protected override void OnCreated() => enableDebug |= World.Preferences.Number(Key) != 0;
    /// <summary>
    /// The lines hang under the root of the world and not under this component's object, so they
    /// have to be destroyed separately.
    /// </summary>
    protected override void OnDestroyed() => drawing?.Destroy();

    protected override void OnLateFrame(float seconds)
    {
        // Once something has been drawn, the method keeps running even when disabled, because the
        // loops below must clear the last picture.
        if (drawing == null && !enableDebug) return;
        (linesUsed, labelsUsed) = (0, 0);
        if (enableDebug && BattleLogic.DoesInstanceExist() && BattleLogic.Instance.Rules is { } rules) Draw(rules.graph);
        for (var i = linesUsed; i < lines.Count; i++) lines[i].Points.Clear();
        for (var i = labelsUsed; i < labels.Count; i++) labels[i].Object.Active = false;
    }

    void Draw(BattleGraph graph)
    {
        foreach (var node in graph.nodes) Draw(node);
        if (showWeaponSpecialNodes) foreach (var place in graph.weaponSpecialNodes) DrawMark(place.node, gunPlaceColour, 2);
        if (showShieldSpecialNodes)
            foreach (var shield in graph.armorNodes)
                if (shield.taskNode.node is { } cover) DrawMark(cover, shieldPlaceColour, 2);
        foreach (var sailor in graph.crewNodes) Draw(sailor.crew);
    }

    void Draw(GraphNode node)
    {
        if (showEdges && node.Neighbours.Count > 0) DrawWays(node);
        DrawMark(node, node.isSink
            ? closedColour : colorTemperatureLabel ? Mix(wayColour, warmColour, Math.Clamp(node.temperature, 0, 1)) : wayColour, 1);
        if (showNodeLabel) Write(node.Position, $"{node.coords.X} {node.coords.Y}");
        else if (showTemperatureLabel) Write(node.Position, node.temperature.ToString("0.0"));
    }

    /// <summary>Each node draws its half of every connection, so that one-way connections become visible.</summary>
    void DrawWays(GraphNode node)
    {
        // One line visits all neighbours by returning to the node after each. Two neighbours on
        // the same ship give five points: node, halfway, node, halfway, node.
        var (line, at) = (NextLine(wayColour, 0.015f), Above(node));
        foreach (var next in node.Neighbours)
        {
            if (!GraphNode.OnSameShip(node, next)) continue;
            line.Points.Add(at);
            line.Points.Add(Vector3.Lerp(at, Above(next), 0.5f));
        }
        line.Points.Add(at);
    }

    void DrawMark(GraphNode node, Colour colour, float size)
    {
        var (line, at) = (NextLine(colour, 0.045f), Above(node));
        // The first corner is repeated to close the diamond. A size of 2 puts the corners 0.1 from
        // the centre.
        foreach (var corner in new[] { Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitZ, Vector3.UnitX })
            line.Points.Add(at + corner * (Mark * size));
    }

    void Draw(Crew crew)
    {
        if (!showCrewInfo || crew.Model is not { } model) return;
        if (crew.currentTask is AbstractMovingCrewTask { TargetNode: { } target })
        {
            var line = NextLine(taskColour, 0.05f);
            line.Points.Add(model.Object.WorldPosition + new Vector3(0, Height, 0));
            line.Points.Add(Above(target));
        }
        // A sailor without a task, or whose task has no debug text, is labelled with the name of
        // the current state.
        var text = crew.currentTask?.DebugInfo ?? crew.CurrentStateType.ToString();
        if (showCrewDebuffs) text += string.Concat(crew.buffs.Select(buff => "\n" + buff.TemplateId));
        Write(model.UIPosition, text);
    }

    /// <summary>
    /// The share must lie between 0 and 1 to keep each channel in the range of a byte, so the
    /// caller clamps the temperature.
    /// </summary>
    static Colour Mix(Colour from, Colour to, float share) =>
        new((byte)float.Lerp(from.R, to.R, share), (byte)float.Lerp(from.G, to.G, share), (byte)float.Lerp(from.B, to.B, share));

    static Vector3 Above(GraphNode node) => node.Position + new Vector3(0, Height, 0);

    Line NextLine(Colour colour, float width)
    {
        drawing ??= new SceneObject(World, "BattleGraph", World.Root);
        if (linesUsed == lines.Count) lines.Add(new SceneObject(World, "Line", drawing).Add<Line>());
        var line = lines[linesUsed++];
        (line.Colour, line.Width) = (colour, width);
        // A reused line still holds the points of the previous frame.
        line.Points.Clear();
        return line;
    }

    void Write(Vector3 at, string text)
    {
        // Returning before the counter moves leaves the existing labels unused, so they are hidden
        // at the end of the frame.
        if (!CameraManager.DoesInstanceExist()) return;
        if (labelsUsed == labels.Count) labels.Add(label.Copy(Object));
        var written = labels[labelsUsed++];
        written.Object.Active = true;
        written.Value = text;
        WorldPoints.Hang(written.Rect, CameraManager.Instance.cam, at);
    }
}
