/*
 * Init looks up the configured object, finds the first component in it that can be clicked, and
 * subscribes OnClicked to it. For each kind of component letGo holds the action that undoes this.
 * A click fires the trigger and then calls Clear, which runs letGo and releases the scroll.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Fires when the player clicks a certain button, card, deck cell or hint.</summary>
public sealed class ButtonTutorialStepTrigger : BaseTutorialStepTrigger, IHighlightStepTrigger
{
    readonly ScrollLock scroll = new();
    Action? letGo;

    public TutorialObject? button;
    public bool disableScrollRect;

    public TutorialObject? GetTutorialObject() => button;
    public IEnumerable<TutorialObject> GetHighlightObjects() => [button!];

    // Copied because other worlds use the same settings object from the file.
    protected override void OnCreated() => button = button == null ? null : button with { };

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        if (button == null) throw new InvalidOperationException("Не настроена кнопка для тригера кнопки");
        button.TryToGetInvolvedObject();
        if (button.InvolvedObject is not { } found) throw new InvalidOperationException($"Объект с id {button.objectId} не найден.");
        // The first match decides, so a clickable component of another type ends in the last case,
        // even if a Button follows it.
        switch (found.FindAll<Component>().FirstOrDefault(one => one is IClick or EquipmentSlot or PopupHintWindow))
        {
            case null: throw new InvalidOperationException($"Объект с id {button.objectId} не кнопка и никто из его потомков не кнопка.");
            case Button pressed: Watch(pressed); break;
            case EquipmentSlot slot:
                slot.AddTutorialClickCallback(OnClicked);
                letGo = () => slot.RemoveTutorialClickCallback(OnClicked);
                break;
            case PopupHintWindow tooltip:
                tooltip.AddTutorialClickCallback(OnClicked);
                letGo = () => tooltip.RemoveTutorialClickCallback(OnClicked);
                break;
            case { } other: throw new InvalidOperationException($"Неподдерживаемый тип кнопки. Id: {button.objectId} Class: {other.GetType().Name}");
        }
    }

    void Watch(Button pressed)
    {
        var card = pressed.Object.Get<EquipmentItem>();
        pressed.Clicked += OnClicked;
        // Keeps the button and its card in the closure, so that Clear can undo everything without
        // looking them up again.
        letGo = () =>
        {
            pressed.Clicked -= OnClicked;
            if (card != null) card.dragEnabled = true;
        };
        if (!LobbyUI.DoesInstanceExist()) return;
        // On the equipment screen a card must not be dragged while a click on it is expected. On
        // other screens the scroll around the button is locked instead, if the setting asks for it
        // or the button is a ship card with a grid.
        if (LobbyUI.Instance.CurrentScreen != LobbyScreen.Equipment)
        {
            if (disableScrollRect || pressed.Object.Get<ShipCardWithGrid>() != null) scroll.Lock(pressed.Object.FindAbove<Scroll>());
        }
        else if (card != null) card.dragEnabled = false;
    }

    void OnClicked()
    {
        Fire();
        Clear();
    }

    public override void Clear()
    {
        base.Clear();
        // Null if Init did not get as far as subscribing, or if a click has already cleared it.
        // Clear can therefore be called twice.
        letGo?.Invoke();
        letGo = null;
        scroll.Release();
    }
}
