/*
 * Starts and stops routines for code that knows only IRoutineRunner; stopping goes through the
 * handle that StartRoutine returned.
 */
namespace Brinewake.Lobby.Wiring;

public sealed class RoutineRunner : Component, IRoutineRunner
{
    public Routine StartRoutine(IEnumerator<Wait> routine) => Run(routine);
    public void StopRoutine(Routine handle) => handle.Stop();
}
