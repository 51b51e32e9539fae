namespace Brinewake.Lobby.Hints;

/// <summary>The scene's only tooltip. It is shown beside its target, inside the screen, until the player clicks anywhere.</summary>
public sealed partial class PopupHintWindow : Component, ISceneService, IHintWindow, IPress, IClick
{
    public enum HintType { Normal, Booster, Amulet, Gear, Captain, Ship, Equipment }
    public enum PositionPriority { None, Vertical, Horizontal, Left, Right, Up, Down }

    const string TITLE_AFFIX = "title_", DESCRIPTION_AFFIX = "description_";
    const float HideSeconds = 0.4f, PopSeconds = 0.2f, PopScale = 1.2f;

    Routine? waitNextClick;
    Tween? fading, popping;
    Action? clickCallback, tutorialClickCallback;
    Rect? target;
    /// <summary>The tooltip that a press has closed, and the number of that press.</summary>
    (Rect? Target, string Id, int Press) pressedAway;
    string currentHintId = "";
    float defaultTitlefontSize, autoHideTimer;
    bool onButtonClicked, autoHide;

    public required Group canvasGroup;
    public required Text title, description;
    public required Rect cornerRectTransform;
    public required LocalizationKey contextButtonText;
    public required ButtonWithPrice contextButton;
    public SceneObject? spaceAfterDescription;
    /// <summary>The animation when the tooltip appears.</summary>
    public Curve enableAnimationCurve = new(new(0, 0), new(0.5f, 0.4f), new(1, 0));
    public float fontSizeForSingleText = 23;
    /// <summary>Longer texts are wrapped.</summary>
    public float widestText = 440;
    /// <summary>Can also be set right after Show.</summary>
    public PositionPriority positionPriority;
    /// <summary>Called once, when the tooltip is hidden next.</summary>
    public Action? HideCallback { get; set; }

    public ButtonWithPrice ContextButton => contextButton;

    protected override void OnCreated()
    {
        defaultTitlefontSize = title.Size;
        Object.Active = false;
        contextButton.Object.Get<Button>()!.Clicked += Follow;
    }

    protected override void OnEnabled()
    {
        this.Listen(GlobalEvents.AndroidBackButtonPressed, FastHide);
        this.Listen(GlobalEvents.DialogOpened, HideUnderDialog);
    }

    /// <summary>A new dialog covers the target. Tooltips of the dialog itself are not visible yet at this point.</summary>
    void HideUnderDialog()
    {
        if (canvasGroup.Alpha > 0) Hide(false);
    }

    // ---- showing

    public void Show(string hintId, Rect target, Align textAlignment = Align.Start, HintType hintType = HintType.Normal)
    {
        var (name, text) = TextsOf(hintId, hintType);
        Open(name, text, target, textAlignment);
    }

    public void Show(string titleString, string descriptionString, Rect target, Action? clickCallback, string analyticsPurpose, bool showButton)
    {
        Open(titleString, descriptionString, target, Align.Center, clickCallback, showButton);
        contextButton.Init(null, "", analyticsPurpose);
    }

    public void ShowExactKey(string fullKey, Rect target) => Open(Localization.Instance.Get(fullKey), "", target, description.Align);

    /// <summary>Opens the tooltip, or closes it if the player clicks again on what has opened it.</summary>
    /// <param name="click">Called when the tooltip is clicked; most have no action.</param>
    void Open(string name, string text, Rect target, Align align, Action? click = null, bool showButton = false)
    {
        var id = IdOf(name, text);
        var isClosedByThisClick = World.Ui.Pointer.Pressed != null && pressedAway == (target, id, World.Ui.Presses);
        var isShown = (this.target, currentHintId) == (target, id);
        Hide(false);
        if (isShown || isClosedByThisClick || name.Length + text.Length == 0) return;
        description.Align = align;
        contextButton.Object.Active = showButton;
        SetTexts(name, text);
        clickCallback = click;
        (positionPriority, onButtonClicked, this.target) = (PositionPriority.None, false, target);
        canvasGroup.Alpha = 0;
        Object.Active = true;
        waitNextClick = Run(WaitNextClick(target));
    }

    public void SetupButton(string textId, RewardItemType rewardItemType, int price)
    {
        contextButton.ResetData();
        contextButtonText.SetTextId(textId);
        if (rewardItemType != RewardItemType.Null) contextButton.AddCurrency(rewardItemType, price);
    }

    /// <summary>Hides the tooltip after a number of seconds. Ignored if it is already hidden.</summary>
    public void SetAutohide(float time)
    {
        if (Object.InUse) (autoHide, autoHideTimer) = (true, time);
    }

    IEnumerator<Wait> WaitNextClick(Rect target)
    {
        var opener = World.Ui.Focus;
        yield return Wait.Frame;
        PutBeside(target);
        canvasGroup.Alpha = 1;
        onButtonClicked = false;
        popping?.Stop();
        popping = Tween(1, PopScale, PopSeconds, scale => Object.Scale = new(scale, scale, 1)).Ease(enableAnimationCurve.At).Sparing()
            .Then(() => Object.Scale = Vector3.One);
        while (true)
        {
            // Skips the frame of the click that opened the tooltip.
            yield return Wait.Frame;
            if (autoHide && (autoHideTimer -= World.RealSeconds) <= 0) Hide(true);
            if (World.Ui.PressedThisFrame && !onButtonClicked)
            {
                pressedAway = (target, currentHintId, World.Ui.Presses);
                Hide(false);
            }
            else if (IsFocusElsewhere(opener)) Hide(false);
            onButtonClicked = false;
        }
    }

    /// <summary>Follows the target, and closes when the target is no longer visible.</summary>
    protected override void OnLateFrame(float seconds)
    {
        if (target == null || canvasGroup.Alpha == 0) return;
        if (target.Object.InUse && !IsScrolledAway(target)) PutBeside(target);
        else Hide(false);
    }

    static bool IsScrolledAway(Rect target)
    {
        if (target.Object.FindAbove<Scroll>() is not { } list) return false;
        var ((low, high), (from, to)) = (list.Rect.Corners.Bounds, target.Corners.Bounds);
        return to.X < low.X || to.Y < low.Y || from.X > high.X || from.Y > high.Y;
    }

    void PutBeside(Rect target)
    {
        if (target.Object.Exists()) HintPlace.PutBeside(Rect, cornerRectTransform, target, positionPriority);
    }

    bool IsFocusElsewhere(IFocus? opener) =>
        World.Ui.Focus is Component focus && focus != opener && focus.Object != contextButton.Object;

    bool IHintWindow.IsShown => Object.InUse;
    void IHintWindow.Show(string hintId, Rect target) => Show(hintId, target);
    void IHintWindow.Show(string title, string description, Rect target) => Show(title, description, target, null, "", false);
    void IHintWindow.PutBeside() => positionPriority = PositionPriority.Horizontal;

    // ---- hiding

    /// <summary>Also lets the current click open the same tooltip again.</summary>
    public void FastHide()
    {
        Hide(false);
        pressedAway = default;
    }

    public void Hide(bool withAnimation)
    {
        (currentHintId, autoHide, target) = ("", false, null);
        fading?.Stop();
        if (withAnimation)
            fading = Tween(1, 0, HideSeconds, alpha => canvasGroup.Alpha = alpha).Ease(Ease.InOutBack).Then(() => Object.Active = false);
        else Object.Active = false;
        var callback = HideCallback;
        HideCallback = null;
        callback?.Invoke();
        waitNextClick?.Stop();
    }

    public void OnPress(Pointer pointer) => onButtonClicked = true;

    public void OnRelease(Pointer pointer) { }

    /// <summary>A click beside the button does the same, but the other mouse buttons only close the tooltip.</summary>
    public void OnClick(Pointer pointer)
    {
        if (pointer.Button != 0) clickCallback = null;
        if (clickCallback != null) World.Ui.TellClick(works: true);
        Follow();
    }

    void Follow()
    {
        Hide(false);
        // Otherwise the button would ask for the price again after it has been paid.
        contextButton.ResetData();
        clickCallback?.Invoke();
        tutorialClickCallback?.Invoke();
    }

    /// <summary>The tooltip then stays until it is clicked itself.</summary>
    public void AddTutorialClickCallback(Action action)
    {
        tutorialClickCallback += action;
        waitNextClick?.Stop();
    }

    public void RemoveTutorialClickCallback(Action action) => tutorialClickCallback -= action;

    // ---- the tooltip's current contents

    public bool CompareTarget(Rect rect) => target == rect;
    public bool CompareIdFromTitleAndDescription(string title, string description) => currentHintId == IdOf(title, description);
    public bool CompareIdFromHintId(string hintId) =>
        CompareIdFromTitleAndDescription(Localization.Instance.Get(TITLE_AFFIX + hintId), Localization.Instance.Get(DESCRIPTION_AFFIX + hintId));
    public void SetHintTarget(Rect rect) => target = rect;
    public void SetPositionPriority(PositionPriority value) => positionPriority = value;

    static string IdOf(string title, string description) => title + "\n" + description;
}
