namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Paddles that push the ship forward. They rest, row, or are pulled in.</summary>
public sealed class ForwardMoveVisualLogic : BaseAbilityVisualLogic
{
    public Animator[] animator = [];
    float lastValue;

    protected override void OnCreated() => StopPaddles();

    public void PlayPaddles() => Show("Ready");
    public void StopPaddles() => Show("Rest");

    public void SetProgress(float forwardProgress, float abilityApplyProgress)
    {
        var value = abilityApplyProgress == 0 ? 0 : Math.Clamp(forwardProgress / abilityApplyProgress, 0, 1);
        if (!IsPuttingOut) Show(value > lastValue || value == 1 ? "Row" : "Rest");
        lastValue = value;
    }

    /// <summary>Paddles must be out before they can row.</summary>
    bool IsPuttingOut => Array.Exists(animator, paddle => paddle.Current is { State: "Ready" } clip && paddle.At < clip.Length);

    void Show(string state)
    {
        foreach (var paddle in animator)
            if (paddle.Current?.State != state) paddle.Show(state);
    }
}
