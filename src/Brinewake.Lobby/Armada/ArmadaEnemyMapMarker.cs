/*
 * Setup binds the marker to an opponent and a click handler, which receives the marker itself.
 * After that, OnFrame refreshes the remaining time about once a second. The normal and the chosen
 * look are two containers, of which SetChoosed shows one and hides the other.
 */
namespace Brinewake.Lobby.Armada;

/// <summary>An opponent on the armada map: his portrait, and the remaining time if he leaves soon.</summary>
public sealed class ArmadaEnemyMapMarker : Component
{
    Action<ArmadaEnemyMapMarker>? onClickCallback;
    float updateTimer;

    public required SceneObject normalContainer, choosedContainer, timerContainer;
    public required Image normalAvatarImage, choosedAvatarImage;
    public required Text timerText, nameText;

    public ArmadaClientEnemyBuild armadaClientEnemyBuild { get; private set; } = new();

    public void Setup(ArmadaClientEnemyBuild enemy, Action<ArmadaEnemyMapMarker> onClick)
    {
        (armadaClientEnemyBuild, onClickCallback) = (enemy, onClick);
        // The profile must be set, and both looks get the same portrait.
        normalAvatarImage.Sprite = choosedAvatarImage.Sprite = ProfileAvatarSettings.GetAvatar(enemy.profile!);
        nameText.Value = enemy.profile!.name;
        SetChoosed(false);
        // Otherwise the timer would show its former state for up to a second.
        UpdateTimer();
    }

    protected override void OnFrame(float seconds)
    {
        updateTimer += World.RealSeconds;
        if (updateTimer < 1) return;
        updateTimer = 0;
        UpdateTimer();
    }

    void UpdateTimer()
    {
        var left = Utils.GetTimeLeft(armadaClientEnemyBuild.endTime);
        // An end time below 1 counts as none and keeps the timer hidden. Otherwise it appears once
        // less time is left than the limit.
        timerContainer.Active = armadaClientEnemyBuild.endTime >= 1 && left < Utils.GetTime(GameParameters.ArmadaEnemyShowTimerLimit);
        if (timerContainer.Active) timerText.Value = Utils.FormatTimeForShortEvent(left);
    }

    public void SetChoosed(bool value) => (normalContainer.Active, choosedContainer.Active) = (!value, value);
    public void SetTimerActive() => timerContainer.Active = true;
    public void OnClick() => onClickCallback?.Invoke(this);
}
