/*
 * Shows the warning, ends its own step, and then keeps listening on its own. Its two subscriptions
 * are not made with Hear, so Clear leaves them alone; they end in OnNextStep or when the object is
 * destroyed.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Shows a warning on every visit to the equipment screen until the step after this one has ended.</summary>
public sealed class ShowEquipmentWarningTrigger : BaseTutorialStepTrigger
{
    bool subscribed;

    public string warningKey = "";

    /// <summary>
    /// Null when the lobby is gone or shows another screen, which makes ShowWarning do nothing.
    /// </summary>
    static EquipmentScreen? Screen => LobbyUI.DoesInstanceExist() ? LobbyUI.Instance.GetCurrentScreen() as EquipmentScreen : null;

    public override void OnStart()
    {
        ShowWarning();
        Fire(staysArmed: true);
        // OnStart can run again while the listeners are still in place; the flag prevents a second
        // pair.
        if (subscribed) return;
        subscribed = true;
        GlobalEventManager.Subscribe(GlobalEvents.OnTutorialStepTrigger, OnNextStep);
        LobbyEventManager.Subscribe(LobbyEvents.ScreenChanged, ShowWarning);
    }

    void ShowWarning() => Screen?.ShowWarningText(warningKey);

    void OnNextStep()
    {
        // Step events sent while the tutorial is paused or a hint is shown do not end the warning.
        if (TutorialController.Instance is { IsTutorialOnPause: false, IsHintShown: false }) Unsubscribe();
    }

    void Unsubscribe()
    {
        if (!subscribed) return;
        subscribed = false;
        GlobalEventManager.Unsubscribe(GlobalEvents.OnTutorialStepTrigger, OnNextStep);
        LobbyEventManager.Unsubscribe(LobbyEvents.ScreenChanged, ShowWarning);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }
}
