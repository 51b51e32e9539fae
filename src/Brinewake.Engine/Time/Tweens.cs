namespace Brinewake.Engine.Time;

public sealed class Tweens
{
    readonly List<Tween> all = [];

    internal Tween Start(object target, float from, float to, float seconds, Action<float> set)
    {
        var tween = new Tween { Target = target, From = from, To = to, Length = Math.Max(seconds, 1e-6f), Set = set };
        all.Add(tween);
        return tween;
    }

    public bool Any(object target) => all.Exists(tween => !tween.Done && tween.Target == target);
    public void Stop(object target) { foreach (var tween in all) if (tween.Target == target) tween.Stop(); }

    /// <summary>Jumps to the end of every tween of the target, including those started on the way.</summary>
    public void Complete(object target)
    {
        for (var i = 0; i < all.Count; i++) if (!all[i].Done && all[i].Target == target) all[i].Complete();
    }

    /// <summary>
    /// Sets the first value of tweens that were started after the others had moved. Otherwise what appears would be seen in its final state for one
    /// frame.
    /// </summary>
    internal void Begin(World world)
    {
        if (all.Exists(static tween => !tween.Begun)) Advance(world, 0, 0, step: false, onlyNew: true);
    }

    internal void Advance(World world, float seconds, float realSeconds, bool step, bool onlyNew = false)
    {
        var (count, kept) = (all.Count, 0);
        for (var i = 0; i < count; i++)
        {
            var tween = all[i];
            if (onlyNew && tween.Begun)
            {
                all[kept++] = tween;
                continue;
            }
            if (tween.Target is Component { Gone: true } or SceneObject { Destroyed: true }) tween.Stop();
            try
            {
                if (!tween.Done && tween.OnStep == step) tween.Move(tween.RealTime ? realSeconds : seconds);
                if (world.Display.ReducedMotion && tween is { Done: false, Spared: true, At: >= 0 }) tween.Complete();
            }
            catch (Exception fault)
            {
                tween.Stop();
                world.Log.Error($"Tween of {tween.Target}: {fault.Message}", fault);
            }
            if (!tween.Done) all[kept++] = tween;
        }
        if (kept != count) all.RemoveRange(kept, count - kept);
    }
}
