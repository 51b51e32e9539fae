using System.Collections.Concurrent;

namespace Brinewake.Engine.Running;

/// <summary>One running game: its objects, clocks, chance, routines and everything the game would otherwise keep in statics.</summary>
public sealed class World : IDisposable
{
    /// <summary>
    /// 0.02 s, with a trace more. As a fraction of a power of two it adds up without rounding errors. Otherwise nearly all timers would end one step
    /// late, and what happens every second for five seconds would happen only four times.
    /// </summary>
    public const float StepSeconds = 5243 / 262144f;

    [ThreadStatic, Shared("one for each thread")] static World? current;
    public static World Current =>
        current ?? throw new InvalidOperationException("No game runs on this thread. Hand the work to the main thread with World.Post.");

    readonly MainThread mainThread = new();
    readonly List<Component> fresh = [];
    List<Action> afterTick = [], answers = [];
    readonly Beat<FrameBeat> frames = new();
    readonly Beat<LateBeat> lates = new();
    readonly Beat<StepBeat> steps = new();
    readonly Beat<LateStepBeat> lateSteps = new();
    readonly SynchronizationContext? outer = SynchronizationContext.Current;
    readonly World? outerWorld = current;
    double untilTick;
    float stepDebt;
    long stepsBefore;
    bool inStep;
    internal object?[] Locals = new object?[64];
    internal bool Building;

    public World(int seed, Services? services = null)
    {
        current = this;
        SynchronizationContext.SetSynchronizationContext(mainThread);
        Random = new Chance(seed);
        Services = services ?? new Services();
        Root = new SceneObject(this, "World");
        Root.Refresh();
        Ui = new Ui(this);
        Templates = new Templates(this);
        Assets = new Assets(this);
        Scenes = new Scenes(this);
    }

    public SceneObject Root { get; }
    public Services Services { get; }
    public Chance Random { get; }
    public Log Log { get; } = new();
    public Routines Routines { get; } = new();
    public Tweens Tweens { get; } = new();
    public Templates Templates { get; }
    public Ui Ui { get; }
    public Assets Assets { get; }
    public Scenes Scenes { get; }
    public Sounds Sounds { get; } = new();
    public Preferences Preferences { get; set; } = new();
    public Display Display { get; } = new();
    public ITextMeasure Text { get; set; } = new PlainTextMeasure();
    public Func<string, string> Translate { get; set; } = key => key;
    /// <summary>Decimal mark of the current language.</summary>
    public char DecimalMark { get; set; } = '.';

    /// <summary>0 pauses steps and scaled waits; ticks, asset answers and the interface go on.</summary>
    public float TimeScale { get; set; } = 1;
    public double Time { get; private set; }
    /// <summary>
    /// Time of the current step or, between steps, of the next one, so that what starts between steps behaves the same at every frame rate.
    /// </summary>
    public double StepTime => (StepCount + (inStep ? 0 : 1)) * 0.02;
    public double RealTime { get; private set; }
    /// <summary>Length of this frame in real time, whatever the time scale.</summary>
    public float RealSeconds { get; private set; }
    public long StepCount { get; private set; }
    public long FrameCount { get; private set; }
    /// <summary>Progress from the last step to the next; the renderer uses it to blend each model's last two positions.</summary>
    public float StepFraction => (float)(untilTick / StepSeconds);

    /// <summary>Raised before the first step of a frame: what was moved only for the picture returns to its place.</summary>
    public event Action? Stepping;

    /// <summary>
    /// Raised after the steps of a frame, before the per-frame hooks move anything: the renderer records positions here, to blend them.
    /// </summary>
    public event Action? Stepped;

    /// <summary>Everything that happens between two pictures.</summary>
    public void Frame(float realSeconds)
    {
        RealTime += realSeconds;
        RealSeconds = realSeconds;
        FrameCount++;
        mainThread.Run(Log);
        Ui.Dispatch();
        stepsBefore = StepCount;
        for (untilTick += realSeconds; untilTick >= StepSeconds - 1e-6; untilTick -= StepSeconds) Tick();
        if (StepCount != stepsBefore) Stepped?.Invoke();
        var seconds = realSeconds * TimeScale;
        Time += seconds;
        StartFresh();
        frames.Run(this, seconds);
        Tweens.Advance(this, seconds, realSeconds, step: false);
        Routines.Advance(this, Phase.Frame);
        lates.Run(this, seconds);
        Tweens.Begin(this);
        Sounds.Advance(realSeconds);
        Ui.Settle();
        Routines.Advance(this, Phase.FrameEnd);
    }

    /// <summary>Runs every 0.02 s of real time, also in a pause: asset answers, then as many steps as the time scale asks for.</summary>
    void Tick()
    {
        (afterTick, answers) = (answers, afterTick);
        foreach (var answer in answers)
            try { answer(); }
            catch (Exception fault) { Log.Error(fault.Message, fault); }
        answers.Clear();
        for (stepDebt += TimeScale; stepDebt >= 0.9999f && TimeScale > 0; stepDebt -= 1) Step();
    }

    void Step()
    {
        if (StepCount++ == stepsBefore) Stepping?.Invoke();
        inStep = true;
        StartFresh();
        steps.Run(this, StepSeconds);
        lateSteps.Run(this, StepSeconds);
        Tweens.Advance(this, StepSeconds, StepSeconds, step: true);
        Routines.Advance(this, Phase.Step);
        inStep = false;
    }

    // ---- bringing components to life

    /// <summary>
    /// For a whole new tree, hooks run in this order: every Construct, every OnCreated, every OnEnabled. OnStarted follows before the first step or
    /// frame.
    /// </summary>
    internal void Bring(ReadOnlySpan<Component> components)
    {
        if (components.Length == 0) return;
        foreach (var component in components)
            if (component is IInstaller installer)
            {
                installer.Install(component.Object.Services = new Services(component.Object.Services));
                component.Object.Services.Start();
            }
        Action<Component> inject = components[0].Object.Services.Inject;
        foreach (var component in components)
            if (!component.Gone && Kind.Of(component.GetType()).Constructs.Count > 0) Guard(component, inject);
        foreach (var component in components)
        {
            if (component.Gone) continue;
            component.Created = true;
            Guard(component, static c => c.OnCreated());
        }
        foreach (var component in components)
        {
            if (component.Gone) continue;
            var kind = Kind.Of(component.GetType());
            if (kind.HasFrame) frames.Add(component);
            if (kind.HasLate) lates.Add(component);
            if (kind.HasStep) steps.Add(component);
            if (kind.HasLateStep) lateSteps.Add(component);
            component.AwaitsStart = kind.HasStarted;
            component.Refresh();
        }
    }

    internal void Bring(Component component) => Bring([component]);

    internal void AwaitStart(Component component) => fresh.Add(component);

    void StartFresh()
    {
        if (fresh.Count == 0) return;
        var now = fresh.ToArray();
        fresh.Clear();
        foreach (var component in now)
            if (component is { Running: true, AwaitsStart: true })
            {
                component.AwaitsStart = false;
                Guard(component, static c => c.OnStarted());
            }
    }

    /// <summary>An exception in one component is logged and ends only that call.</summary>
    internal void Guard(Component component, Action<Component> call)
    {
        try { call(component); }
        catch (Exception fault) { Log.Error($"{component.GetType().Name} on {component.Object}: {fault.Message}", fault); }
    }

    /// <summary>Runs a call at the start of the next tick. Everything loaded arrives this way.</summary>
    public void AfterTick(Action call) => afterTick.Add(call);

    /// <summary>Hands work from another thread to the start of the next frame. Awaits in the game resume there too.</summary>
    public void Post(Action call) => mainThread.Post(static state => ((Action)state!)(), call);

    public void Dispose()
    {
        Root.Destroy();
        Services.Dispose();
        Preferences.Save();
        SynchronizationContext.SetSynchronizationContext(outer);
        current = outerWorld;
    }

    sealed class MainThread : SynchronizationContext
    {
        readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> waiting = new();
        public override void Post(SendOrPostCallback call, object? state) => waiting.Enqueue((call, state));

        public void Run(Log log)
        {
            for (var count = waiting.Count; count > 0 && waiting.TryDequeue(out var item); count--)
                try { item.Call(item.State); }
                catch (Exception fault) { log.Error(fault.Message, fault); }
        }
    }

    interface IBeat { static abstract void Call(Component component, float seconds); }
    struct FrameBeat : IBeat { public static void Call(Component c, float s) => c.OnFrame(s); }
    struct LateBeat : IBeat { public static void Call(Component c, float s) => c.OnLateFrame(s); }
    struct StepBeat : IBeat { public static void Call(Component c, float s) => c.OnStep(s); }
    struct LateStepBeat : IBeat { public static void Call(Component c, float s) => c.OnLateStep(s); }

    /// <summary>Components in creation order; those not running are skipped, destroyed ones are dropped.</summary>
    sealed class Beat<T> where T : struct, IBeat
    {
        readonly List<Component> all = [];
        public void Add(Component component) => all.Add(component);

        public void Run(World world, float seconds)
        {
            var (count, kept, i) = (all.Count, 0, 0);
            while (i < count)
            {
                try
                {
                    for (; i < count; i++)
                    {
                        var component = all[i];
                        if (component.Running) T.Call(component, seconds);
                        else if (component.Gone) continue;
                        if (kept != i) all[kept] = component;
                        kept++;
                    }
                }
                catch (Exception fault)
                {
                    var component = all[i++];
                    all[kept++] = component;
                    world.Log.Error($"{component.GetType().Name} on {component.Object}: {fault.Message}", fault);
                }
            }
            if (kept != count) all.RemoveRange(kept, count - kept);
        }
    }
}
