namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>
/// Stands below the sequence of a hint and requests the hint once all conditions beside it hold. It checks them when the scene opens and after every
/// event that one of its triggers names.
/// </summary>
public sealed class HintRunCondition : Component
{
    Hint hint;
    IRunCondition[] conditions = [];
    IHintPrepare[] preparations = [];

    public void Init(Hint hint)
    {
        (this.hint, conditions, preparations) = (hint, [.. Object.FindAll<IRunCondition>()], [.. Object.FindAll<IHintPrepare>()]);
        foreach (var trigger in Object.FindAll<HintTriggerBase>()) trigger.Init(TryToShow);
        TryToShow();
    }

    void TryToShow()
    {
        if (!this.Exists() || !Array.TrueForAll(conditions, condition => condition.Check())) return;
        foreach (var preparation in preparations) preparation.Run();
        TutorialController.Instance.ShowHint(hint);
        Object.Destroy();
    }
}
