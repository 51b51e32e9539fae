/*
 * Drives a bar whose value jumps at once while a second length behind it catches up later.
 * SetNormalizedProgress sets the value and, on a loss, starts bottomSliderTimer; OnFrame counts it
 * down and then shrinks Trail through Follow until it falls below the value. Separately, with
 * needToHide set, Show starts a visibility countdown that OnFrame ends by setting the alpha to 0.
 */
namespace Brinewake.Battle.Hud;

/// <summary>A bar with a paler one behind it, which follows after a delay so that losses can be seen.</summary>
public sealed class DoubleProgressBar : Component
{
    public required Bar topSlider;
    public Text? valueText;
    public Group? canvasGroup;
    public float bottomSliderDelay = 0.5f, bottomSliderAnimationSpeed = 0.5f, visibleTimer = 3;
    /// <summary>Whether the bar hides itself when nothing changes.</summary>
    public bool needToHide;

    (int left, int all) shownValue = (-1, -1);
    /// <summary>
    /// Starts full, so a first progress below 1 counts as a loss.
    /// </summary>
    float currentProgress = 1, bottomSliderTimer, currentVisibleTimer;
    bool bottomSliderAnimating, isVisible;

    public bool ShowingAnimation => bottomSliderAnimating || bottomSliderTimer > 0;

    /// <summary>Length of the pale bar, which still shows the recent loss.</summary>
    float Trail { get => topSlider.Preview; set => topSlider.Preview = value; }

    public void SetNormalizedProgress(float progress)
    {
        Show();
        progress = Math.Max(progress, 0);
        if (currentProgress > progress && !bottomSliderAnimating)
        {
            // A second loss during the delay keeps the older, longer trail and restarts the delay:
            // from 1 to 0.6 and then 0.5, Trail stays at 1.
            if (Trail <= currentProgress) Trail = currentProgress;
            bottomSliderTimer = bottomSliderDelay;
        }
        currentProgress = topSlider.Value = progress;
    }

    public void SetValue(float value)
    {
        Show();
        // The text changes only with the whole part, so 12.9 after 12.1 writes nothing.
        if (valueText == null || (int)value == shownValue.left) return;
        shownValue.left = (int)value;
        valueText.Value = NumbersExtension.FormatNumber(shownValue.left);
    }

    public void SetValue(int left, int all)
    {
        Show();
        if (valueText == null || (left, all) == shownValue) return;
        shownValue = (left, all);
        valueText.Value = $"{left}/{all}";
    }

    public void Show()
    {
        if (!needToHide) return;
        SetAlpha(1);
        (isVisible, currentVisibleTimer) = (true, visibleTimer);
    }

    public void EnableHide(bool value)
    {
        needToHide = value;
        SetAlpha(value ? 0 : 1);
    }

    public void ColorSlider(bool isEnemy) => topSlider.Rect.Paint = isEnemy ? "bar.side.enemy" : "bar.side.own";

    void SetAlpha(float alpha)
    {
        if (canvasGroup != null) canvasGroup.Alpha = alpha;
    }

    protected override void OnFrame(float seconds)
    {
        if (bottomSliderTimer > 0 && (bottomSliderTimer -= seconds) <= 0) bottomSliderAnimating = true;
        if (bottomSliderAnimating) Follow(Trail - bottomSliderAnimationSpeed * seconds);
        if (!isVisible || (currentVisibleTimer -= seconds) > 0) return;
        isVisible = false;
        SetAlpha(0);
    }

    void Follow(float next)
    {
        // At the default speed of 0.5 per second, a trail from 1 to 0.6 takes about 0.8 seconds
        // and is then set to 0.
        bottomSliderAnimating = topSlider.Value <= next;
        Trail = bottomSliderAnimating ? next : 0;
    }
}
