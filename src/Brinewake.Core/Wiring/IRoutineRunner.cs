namespace Brinewake.Core.Wiring;

/// <summary>Runs routines across scenes for classes that are not components.</summary>
public interface IRoutineRunner
{
    Routine StartRoutine(IEnumerator<Wait> routine);
    void StopRoutine(Routine handle);
}
