using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Painting;

/// <summary>Values that approach their target within a short time, such as hover, press and the knob of a switch.</summary>
sealed class Motions
{
    readonly record struct Key(object Who, Motion What);
    record struct Entry(float Value, double Seen, float Target = 0, double Changed = 0);
    readonly Dictionary<Key, Entry> entries = [];
    readonly List<Key> old = [];
    double now, before;
    float passed;
    /// <summary>True if time has stopped or jumped, as before the first frame. All values are then at their targets.</summary>
    bool still;

    public void Begin(double time)
    {
        passed = Math.Clamp((float)(time - now), 0, 0.1f);
        still = time == now || (float)(time - now) > 0.25f;
        if (Math.Floor(time) > Math.Floor(now)) DropOld();
        (before, now) = (now, time);
    }

    /// <summary>Values that are used for the first time start at their target.</summary>
    public float Follow(object who, Motion what, float target, float seconds)
    {
        ref var entry = ref CollectionsMarshal.GetValueRefOrAddDefault(entries, new(who, what), out var known);
        var step = passed / seconds;
        entry = new(known ? entry.Value + Math.Clamp(target - entry.Value, -step, step) : target, now);
        return entry.Value;
    }

    /// <summary>Approaches each new target from the current value, slowing down at the end.</summary>
    public float Count(object who, float target, float seconds)
    {
        ref var entry = ref CollectionsMarshal.GetValueRefOrAddDefault(entries, new(who, Motion.Count), out var known);
        if (!known || still) entry = new(target, now, target, now);
        var shown = float.Lerp(entry.Value, entry.Target, Ease.OutCubic(Math.Min(1, (float)(now - entry.Changed) / seconds)));
        entry = entry.Target == target ? entry with { Seen = now } : new(shown, now, target, now);
        return shown;
    }

    /// <summary>Rises from 0 to 1 after the object was first drawn.</summary>
    public float Rise(object who, Motion what, float seconds)
    {
        ref var entry = ref CollectionsMarshal.GetValueRefOrAddDefault(entries, new(who, what), out var known);
        entry = new(known ? Math.Min(1, entry.Value + passed / seconds) : still ? 1 : 0, now);
        return entry.Value;
    }

    /// <summary>Whether the value was also needed for the previous picture.</summary>
    public bool IsRunning(object who, Motion what) => entries.TryGetValue(new(who, what), out var entry) && entry.Seen >= before;
    public void Forget(object who, Motion what) => entries.Remove(new(who, what));

    /// <summary>Like Follow, but saves memory for values that are 0 for most objects.</summary>
    public float FollowFromRest(object who, Motion what, float target, float seconds)
    {
        if (target == 0 && !entries.ContainsKey(new(who, what))) return 0;
        entries.TryAdd(new(who, what), new(0, now));
        var value = Follow(who, what, target, seconds);
        if (value == 0) entries.Remove(new(who, what));
        return value;
    }

    void DropOld()
    {
        foreach (var (key, entry) in entries) if (entry.Seen < now - 2) old.Add(key);
        foreach (var key in old) entries.Remove(key);
        old.Clear();
    }
}
