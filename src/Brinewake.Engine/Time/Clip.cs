namespace Brinewake.Engine.Time;

/// <summary>The length and the events of an animation. The renderer reads its name and time; the game never waits for the renderer.</summary>
public sealed class Clip
{
    public required string Name;
    public required float Length;
    public bool Loop;
    /// <summary>The state that shows this clip; several clips of one state are its variants.</summary>
    public string State = "";
    public List<ClipEvent> Events = [];
    public float Span(string begin, string end) => At(end) - At(begin);
    float At(string method) => Events.FindLast(e => e.Call.Method == method)?.At ?? -1;
}
