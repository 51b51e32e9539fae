namespace Brinewake.Core.Wiring;

/// <summary>Runs routines of those who are no components, across all scenes.</summary>
public interface IRoutineRunner
{
    Routine StartRoutine(IEnumerator<Wait> routine);
    void StopRoutine(Routine handle);
}
