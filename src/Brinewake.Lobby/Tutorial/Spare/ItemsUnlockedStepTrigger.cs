namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Looks once, when the step begins.</summary>
public sealed class ItemsUnlockedStepTrigger : BaseTutorialStepTrigger
{
    public string[] items = [];

    public override void OnStart()
    {
        if (Array.TrueForAll(items, item => !UserProfile.Instance.GetCraftDataTemplate(item).IsFake)) Fire();
    }
}
