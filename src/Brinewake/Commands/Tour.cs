using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>
/// Plays by itself and saves pictures. The stops are: NAME clicks an element as soon as a player could; "at:NAME" clicks its position, whatever is
/// there ("right:NAME" with the right button); "FROM>TO" drags ("FROM>>TO" without releasing); "on:NAME" presses Enter and Escape until the element
/// could be clicked; "write:TEXT" fills the field clicked before; a number waits for seconds; a file name saves a picture; "film:NAME:SECONDS" saves
/// ten pictures a second, called NAME000.png and so on. Between pictures the game runs as fast as possible. With isLive it is drawn throughout, at
/// normal speed.
/// </summary>
sealed partial class Tour(GameWindow window, World world, bool isLive)
{
    public const string Usage = "[--after SECONDS] [--click NAME,SECONDS,FILE.png,FROM>TO] [--picture FILE.png] [--live]";
    const string PictureEnding = ".png";
    const int FramesPerPicture = 2;
    const float FilmedSeconds = 0.1f;
    const float LongestWait = 400, LongestRepair = 90, AfterClick = 1, AfterClosing = 0.15f;

    readonly Hand hand = new(world);
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly List<double> ownWork = [];
    int frames;

    public static string[] Of(string[] arguments)
    {
        var (after, picture) = (arguments.Option("--after"), arguments.Option("--picture"));
        arguments.Seconds("--after", 0);
        if (picture != null) CheckPicture(picture);
        return [.. new[] { after }.Concat(arguments.Option("--click")?.Split(',') ?? []).Append(picture).OfType<string>()];
    }

    /// <summary>A stop with any other name would be clicked.</summary>
    public static void CheckPicture(string file)
    {
        if (!file.EndsWith(PictureEnding, StringComparison.Ordinal))
            throw new BadOptionException($"The picture '{file}' must end with {PictureEnding}.");
    }

    public void Follow(string[] stops)
    {
        if (isLive) window.Prepare(world);
        for (var i = 0; i < stops.Length; i++)
        {
            ownWork.Clear();
            var processor = Environment.CpuUsage.TotalTime;
            Visit(stops[i], isWaitGiven: i + 1 < stops.Length && IsNumber(stops[i + 1], out _));
            var cost = ownWork.Count == 0 ? "" : Cost((Environment.CpuUsage.TotalTime - processor).TotalMilliseconds);
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{watch.Elapsed.TotalSeconds,7:0.0} s {Environment.WorkingSet >> 20,5} MB {frames,6} frames  {stops[i]}{cost}"));
        }
    }

    /// <summary>Other programs can delay single frames, so the median says more than the mean.</summary>
    string Cost(double processor)
    {
        ownWork.Sort();
        return string.Create(CultureInfo.InvariantCulture,
            $"  (own work {ownWork[ownWork.Count / 2]:0.00} ms a frame, at most {ownWork[^1]:0.0}; with drawing {processor / ownWork.Count:0.0} ms of processor time; {window.Drawn.Models} models of {window.Drawn.Triangles / 1000:0} thousand triangles)");
    }

    void Visit(string stop, bool isWaitGiven)
    {
        if (IsNumber(stop, out var seconds)) Pass(seconds);
        else if (stop.EndsWith(PictureEnding, StringComparison.Ordinal)) TakePicture(stop);
        else if (stop.Split(':') is ["film", var film, var length] && IsNumber(length, out var filmed)) Film(film, filmed);
        else
        {
            if (stop.Split('>') is [var from, .., var to] way) hand.Drag(PlaceOf(from), PlaceOf(to), letGo: way.Length == 2);
            else if (stop.Split(':') is ["on", var name]) GoOnTo(name);
            else if (stop.StartsWith("write:", StringComparison.Ordinal)) Write(stop["write:".Length..]);
            else Click(stop.Split(':'));
            Pass(isWaitGiven ? 0 : AfterClick);
        }
    }

    void Click(string[] words)
    {
        var at = words.Length == 1 ? Hand.PointOf(Await(words[0], hand.Reach)) : PlaceOf(words[1]);
        hand.Click(at, button: words[0] == "right" ? 1 : 0);
    }

    /// <summary>Replaces the text of the field that was clicked last.</summary>
    void Write(string text)
    {
        world.Ui.Type(Key.Cut);
        world.Ui.Type(text);
        world.Ui.Type(Key.Escape);
    }

    /// <summary>Enter presses the main button; Escape closes whatever has none.</summary>
    void GoOnTo(string name)
    {
        for (var (tries, from) = (1, Now); hand.Reach(name) == null; tries++)
        {
            if (IsTooLong(from)) throw Stuck($"Nothing leads to '{name}'", name);
            world.Ui.Type(tries % 4 == 0 ? Key.Escape : Key.Enter);
            Pass(AfterClick);
        }
    }

    Vector2 PlaceOf(string name) => Hand.PointOf(Await(name, hand.Find));

    SceneObject Await(string name, Func<string, SceneObject?> look)
    {
        for (var from = Now; !IsTooLong(from); Frame()) if (look(name) is { } found) return found;
        throw Stuck($"'{name}' cannot be clicked", name);
    }

    (double Game, double Clock) Now => (world.RealTime, watch.Elapsed.TotalSeconds);

    /// <summary>Repairs follow the system clock, however fast the game runs, so both limits must be exceeded.</summary>
    bool IsTooLong((double Game, double Clock) from) => Now.Game - from.Game > LongestWait && Now.Clock - from.Clock > LongestRepair;

    TimeoutException Stuck(string what, string name)
    {
        var file = Path.Combine(Path.GetTempPath(), "brinewake-stuck.png");
        TakePicture(file);
        return new($"{what}: {hand.HindranceOf(name)}. See {file}");
    }

    void Pass(float seconds)
    {
        for (var from = world.RealTime; world.RealTime - from < seconds;) Frame();
    }

    void Frame()
    {
        frames++;
        if (isLive)
        {
            window.Live(world);
            ownWork.Add(window.OwnWork.TotalMilliseconds);
        }
        else
        {
            world.Frame(World.StepSeconds);
            // Gives other threads time to deliver answers of the server and files.
            Thread.Sleep(1);
        }
    }

    /// <summary>Every frame is drawn, so that the film also shows what is visible only for a moment.</summary>
    void Film(string name, float seconds)
    {
        RenewBlur();
        for (var i = 0; i * FilmedSeconds < seconds; i++)
        {
            for (var frame = 0; frame < FramesPerPicture; frame++) window.Frame(world, FilmedSeconds / FramesPerPicture);
            Save(window.SaveShown, $"{name}{i:000}{PictureEnding}");
        }
    }

    void TakePicture(string file)
    {
        // Otherwise the picture would show elements that have just closed, on their way out.
        if (!isLive) foreach (var seconds in new[] { World.StepSeconds, AfterClosing }) window.Frame(world, seconds);
        RenewBlur();
        Save(window.Save, file);
        foreach (var text in world.Root.FindAll<Text>().Where(text => text is { Running: true, Written.Length: > 0 }))
        {
            if (text.LacksRoom) Console.WriteLine($"no room for '{text.Written}' in {text.Object}");
            if (BareKey().IsMatch(text.Value)) Console.WriteLine($"no words for '{text.Value}' in {text.Object}");
        }
    }

    /// <summary>A blurred background that was opened while nothing was drawn is created now, and needs the scene behind it.</summary>
    void RenewBlur()
    {
        if (world.Root.Find<BlurService>() is { IsActive: true } blur) blur.ResetBackground();
    }

    void Save(Action<World, string> save, string file)
    {
        try { save(world, file); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new BadOptionException($"The picture '{file}' cannot be saved: {fault.Message}");
        }
    }

    /// <summary>A text that is missing in all languages shows its key.</summary>
    [GeneratedRegex("^[a-z0-9]+(_[a-z0-9]+)+$")] private static partial Regex BareKey();

    static bool IsNumber(string stop, out float seconds) => float.TryParse(stop, CultureInfo.InvariantCulture, out seconds);
}
