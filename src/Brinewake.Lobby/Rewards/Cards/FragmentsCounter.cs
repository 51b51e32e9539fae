/*
 * Animates a count from what the player has up to that plus the reward. Init stores the numbers
 * and must come first, ActivatePanel shows the container and starts the tween, and each tween step
 * updates the text and tells the subclass how full the display is and whether the price is
 * reached.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Adds a card's fragments to those that the player has, and compares them with the price of the next upgrade.</summary>
public abstract class FragmentsCounter : Component
{
    int rewardAmount, currentCount, maxCount;
    bool isConfigured, isHide;
    Tween? counting;

    public required SceneObject container;
    public required Text countText;
    public float depositAnimationDelay = 0.5f, depositAnimationTime = 1;

    public void Init(int rewardAmount, int currentCount, int maxCount)
    {
        (this.rewardAmount, this.currentCount, this.maxCount) = (rewardAmount, currentCount, maxCount);
        isConfigured = rewardAmount > 0;
        if (!isConfigured) container.Active = false;
    }

    public void ActivatePanel()
    {
        if (!isConfigured || isHide) return;
        container.Active = true;
        counting?.Stop();
        // Shows the starting state at once, as the tween waits for its delay.
        Count(0);
        counting = Tween(0, 1, depositAnimationTime, Count).Delay(depositAnimationDelay);
    }

    /// <summary>Permanently: ActivatePanel no longer shows it.</summary>
    public void Hide()
    {
        isHide = true;
        container.Active = false;
    }

    void Count(float way)
    {
        // The cast drops fractions: 10 held and 5 gained show 12 at the halfway point.
        var count = currentCount + (int)(rewardAmount * way);
        countText.Value = maxCount > 0 ? $"{count} / {maxCount.FormatNumber()}" : $"{count}";
        Show(float.Lerp(GetSliderValue(currentCount, maxCount), GetSliderValue(currentCount + rewardAmount, maxCount), way), count >= maxCount);
    }

    /// <summary>
    /// A price below 1 gives a full bar and avoids a division by zero; 15 of 10 is capped at 1.
    /// </summary>
    public static float GetSliderValue(int count, int maxCount) => maxCount < 1 ? 1 : Math.Min((float)count / maxCount, 1);

    protected abstract void Show(float share, bool isReached);
}
