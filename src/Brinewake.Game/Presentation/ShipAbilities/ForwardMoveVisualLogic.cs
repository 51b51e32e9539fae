/*
 * Drives the paddle animators from the ship's forward progress. SetProgress compares each value
 * with the last one, while PlayPaddles and StopPaddles set a state directly and leave lastValue
 * alone.
 */
namespace Brinewake.Presentation.ShipAbilities;

/// <summary>Paddles that push the ship forward: they rest, row, or are pulled in.</summary>
public sealed class ForwardMoveVisualLogic : BaseAbilityVisualLogic
{
    public Animator[] animator = [];
    float lastValue;

    public void PlayPaddles() => Show(1);
    public void StopPaddles() => Show(0);

    public void SetProgress(float forwardProgress, float abilityApplyProgress)
    {
        // A target of zero counts as no progress, which avoids dividing by it.
        var value = abilityApplyProgress == 0 ? 0 : Math.Clamp(forwardProgress / abilityApplyProgress, 0, 1);
        // Paddles row while progress grows or is full: going from 0.2 to 0.3 rows, a second 0.3
        // rests, and 1 keeps rowing.
        Show(value > lastValue || value == 1 ? 2 : 0);
        lastValue = value;
    }

    void Show(int state)
    {
        foreach (var paddle in animator)
            if (paddle.Current?.State != States[state]) paddle.Show(States[state]);
    }

    static ReadOnlySpan<string> States => new[] { "Rest", "Ready", "Row" };
}
