/*
 * Gives each PerWorld its own index into World.Locals, from 0 up, atomically across threads.
 */
namespace Brinewake.Engine.Running;

static class PerWorldSlots
{
    [Shared("only numbers the slots")] static int taken = -1;
    public static int Take() => Interlocked.Increment(ref taken);
}
