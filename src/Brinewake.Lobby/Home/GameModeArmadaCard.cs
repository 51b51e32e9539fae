/*
 * Shows the armada rating and the fights left, and opens the preparation dialog on a click. For a
 * locked mode Show ends early, because CheckRestriction has then drawn the lock and removed the
 * badge.
 */
namespace Brinewake.Lobby.Home;

public sealed class GameModeArmadaCard : GameModeCard
{
    public required Text scoreText, attemptsCountText;
    public required Colour attemptsColour, noAttemptsColour;

    public override void Show()
    {
        if (!CheckRestriction()) return;
        SetNotification(NewEntitiesService.IsTemplateNew(TemplateNotificationType.GameMode, modeId));
        var left = UserProfile.Instance.armadaAvailableFights;
        (scoreText.Value, attemptsCountText.Value) = ($"{UserProfile.Instance.armada.rating}", $"{left} / {GameParameters.ArmadaTotalFights}");
        attemptsCountText.Colour = left > 0 ? attemptsColour : noAttemptsColour;
    }

    public override void OnClick()
    {
        // The mode stops being new when the card is clicked, not when it is shown.
        if (NewEntitiesService.IsTemplateNew(TemplateNotificationType.GameMode, modeId))
            NewEntitiesService.RemoveUnseenTemplate(modeId, TemplateNotificationType.GameMode);
        DialogController.CloseCurrentDialog();
        DialogController.OpenDialog(new(Dialog.ArmadaPrepare));
    }
}
