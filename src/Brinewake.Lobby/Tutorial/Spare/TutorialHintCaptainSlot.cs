/*
 * Points the hint's anchor at the captain's cell on the current ship; without a ship the anchor
 * stays unchanged.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class TutorialHintCaptainSlot : TutorialHintSettingsLogic
{
    public override void Run(TutorialHint.Settings settings)
    {
        if (UserProfile.Instance?.GetCurrentShip() is { } ship)
            settings.anchorObject.DescendantId = EquipmentSlot.GetTutorialId(ship.GetCaptainSlot().coords);
    }
}
