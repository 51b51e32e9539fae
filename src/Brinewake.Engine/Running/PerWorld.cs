using System.Runtime.CompilerServices;

namespace Brinewake.Engine.Running;

/// <summary>What a game would otherwise keep in statics: one value for each running game, made on first use.</summary>
public sealed class PerWorld<T> where T : class, new()
{
    readonly int slot = PerWorldSlots.Take();

    public T Value
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            var locals = World.Current.Locals;
            return slot < locals.Length && locals[slot] is { } value ? Unsafe.As<T>(value) : Make();
        }
        set
        {
            var world = World.Current;
            if (slot >= world.Locals.Length) Array.Resize(ref world.Locals, Math.Max(slot + 1, world.Locals.Length * 2));
            world.Locals[slot] = value;
        }
    }

    T Make()
    {
        var value = new T();
        Value = value;
        return value;
    }
}
