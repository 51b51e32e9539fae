/*
 * Stages the launch of a bought ship and the jump of the displayed one. Celebrate is a coroutine
 * that the purchase code waits for; it ends after a fixed time or as soon as EndCelebration sets
 * the shared flag. Leap also runs alone after an upgrade, and keeps its tween so that it can be
 * completed early.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>The part that celebrates new ships and new levels.</summary>
public sealed partial class ShipChangeScreen
{
    const float CelebrationSeconds = 2, LeapSeconds = 0.55f, LeapHeight = 0.6f;

    Tween? leap;
    bool isCelebrationOver;

    /// <summary>Is shown instead of everything else, so that the new ship stands alone.</summary>
    public required SceneObject celebration;
    public required AnimationService ribbon;
    public required LocalizationKey newShipName;
    public required UiAnimator upgradeUiAnimator;
    public required ChangedNumbers numbers;

    IEnumerator<Wait> Celebrate()
    {
        // A flag left set by an earlier EndCelebration would end the wait below at once.
        isCelebrationOver = false;
        newShipName.SetTextId(Selected.GetLocalizationNameKey());
        foreach (var part in Object.Children) part.Active = part == celebration;
        TopDataPanel.Enable(false);
        ribbon.Play();
        audioPlayer?.Play("ship_launch");
        Leap();
        var end = World.Time + CelebrationSeconds;
        yield return Wait.Until(() => isCelebrationOver || World.Time >= end);
        TopDataPanel.Enable(true);
    }

    public void EndCelebration() => isCelebrationOver = true;
    public override void OnBackKey() => EndCelebration();

    /// <summary>The ship leaps out of the water.</summary>
    void Leap()
    {
        // Completing the running leap puts the container back at rest. Otherwise the position and
        // scale read below would be taken in mid-air and become the new resting place.
        leap?.Complete();
        var container = view.shipContainer;
        var (sea, size) = (container.Position, container.Scale);
        leap = Tween(0, 1, LeapSeconds, way =>
        {
            // The sine is 0 at both ends and 1 halfway, so at way 0.5 the ship is 0.6 higher and 6
            // percent larger, and at way 1 she is back where she began.
            container.Position = sea + new Vector3(0, LeapHeight * MathF.Sin(way * MathF.PI), 0);
            container.Scale = size * (1 + 0.06f * MathF.Sin(way * MathF.PI));
        }).Sparing();
    }
}
