/*
 * Dims or brightens the chest and runs the countdown to its return. ShowChest stores the time and
 * the callback, and OnFrame then refreshes the text until the time is up. A non-null onRestocked
 * is what marks a countdown as running.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>Progress towards a chest, and the time until a chest is available again.</summary>
public sealed class SkirmishChestRow : Component
{
    const float AwayAlpha = 0.2f;

    Action? onRestocked;
    long restockTime;

    public TextKey titleKey = "";
    public required LocalizationKey title;
    public required StreakSettings series;
    public required LootboxCard lootbox;
    public required Group chest;
    public required SceneObject timer;
    public required Text timeLeft;
    public required Button adButton;

    protected override void OnCreated() => title.SetTextId(titleKey);

    /// <param name="onRestocked">Called once, when the time has passed.</param>
    public void ShowChest(int available, long restockTime, Action onRestocked)
    {
        chest.Alpha = available > 0 ? 1 : AwayAlpha;
        this.restockTime = restockTime;
        // No countdown starts while a chest is available or the time is already up, so the
        // callback is not called for a time that has passed before this call.
        this.onRestocked = available > 0 || Utils.GetTimeLeft(restockTime) == 0 ? null : onRestocked;
        timer.Active = this.onRestocked != null;
    }

    protected override void OnFrame(float seconds)
    {
        if (onRestocked is not { } call) return;
        var left = Utils.GetTimeLeft(restockTime);
        timeLeft.Value = Utils.FormatTime(left);
        if (left > 0) return;
        // Cleared before the call, because the callback may use ShowChest to start a new
        // countdown, which must not be wiped afterwards.
        onRestocked = null;
        call();
    }
}
