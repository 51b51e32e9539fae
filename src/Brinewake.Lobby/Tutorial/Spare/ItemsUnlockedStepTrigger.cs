namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Fires if the player already has the recipes of certain items. Checked only when the step begins.</summary>
public sealed class ItemsUnlockedStepTrigger : BaseTutorialStepTrigger
{
    public string[] items = [];

    public override void OnStart()
    {
        if (Array.TrueForAll(items, item => !UserProfile.Instance.GetCraftDataTemplate(item).IsFake)) Fire();
    }
}
