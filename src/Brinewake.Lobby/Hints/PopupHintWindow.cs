namespace Brinewake.Lobby.Hints;

/// <summary>The one tooltip of a scene. It stands beside what it explains, inside the screen, until the player presses anywhere.</summary>
public sealed partial class PopupHintWindow : Component, ISceneService, IHintWindow, IPress
{
    public enum HintType { Normal, Booster, Amulet, Gear, Captain, Ship, Equipment }
    public enum PositionPriority { None, Vertical, Horizontal, Left, Right, Up, Down }

    const string TITLE_AFFIX = "title_", DESCRIPTION_AFFIX = "description_";
    const float HideSeconds = 0.4f, PopSeconds = 0.2f, PopScale = 1.2f;

    Routine? waitNextClick;
    Tween? fading, popping;
    Action? clickCallback, tutorialClickCallback;
    Rect? target;
    string currentHintId = "";
    float defaultTitlefontSize, autoHideTimer;
    bool onButtonClicked, autoHide;

    public required Group canvasGroup;
    public required Text title, description;
    public required Rect cornerRectTransform;
    public required LocalizationKey contextButtonText;
    public required ButtonWithPrice contextButton;
    public SceneObject? spaceAfterDescription;
    /// <summary>Shapes how the tooltip pops up and comes back.</summary>
    public Curve enableAnimationCurve = new(new(0, 0), new(0.5f, 0.4f), new(1, 0));
    public float fontSizeForSingleText = 23;
    /// <summary>A longer text takes a second line.</summary>
    public float widestText = 440;
    /// <summary>May also be set right after a Show.</summary>
    public PositionPriority positionPriority;
    /// <summary>Runs once, with the next hiding.</summary>
    public Action? HideCallback { get; set; }

    public ButtonWithPrice ContextButton => contextButton;

    protected override void OnCreated()
    {
        defaultTitlefontSize = title.Size;
        Object.Active = false;
        // A key presses the button alone, the pointer the whole tooltip.
        contextButton.Object.Get<Button>()!.Clicked += () => { if (World.Ui.KeysLead) Follow(); };
    }

    protected override void OnEnabled()
    {
        this.Listen(GlobalEvents.AndroidBackButtonPressed, FastHide);
        this.Listen(GlobalEvents.DialogOpened, HideUnderDialog);
    }

    /// <summary>What it explained is covered then. A tooltip of the dialog itself has yet to be seen.</summary>
    void HideUnderDialog()
    {
        if (canvasGroup.Alpha > 0) Hide(false);
    }

    // ---- showing

    public void Show(string hintId, Rect target, Align textAlignment = Align.Start, HintType hintType = HintType.Normal)
    {
        Hide(false);
        var (name, text) = TextsOf(hintId, hintType);
        if (name.Length + text.Length == 0) return;
        description.Align = textAlignment;
        contextButton.Object.Active = false;
        SetTexts(name, text);
        Open(target);
    }

    public void Show(string titleString, string descriptionString, Rect target, Action? clickCallback, string analyticsPurpose, bool showButton)
    {
        description.Align = Align.Center;
        contextButton.Object.Active = showButton;
        contextButton.Init(null, "", analyticsPurpose);
        SetTexts(titleString, descriptionString);
        Open(target, clickCallback);
    }

    public void ShowExactKey(string fullKey, Rect target)
    {
        contextButton.Object.Active = false;
        SetTexts(Localization.Instance.Get(fullKey), "");
        currentHintId = "";
        Open(target);
    }

    /// <param name="click">What a press on the tooltip does; most only explain.</param>
    void Open(Rect target, Action? click = null)
    {
        clickCallback = click;
        (positionPriority, onButtonClicked, autoHide, this.target) = (PositionPriority.None, false, false, target);
        fading?.Stop();
        canvasGroup.Alpha = 0;
        Object.Active = true;
        waitNextClick?.Stop();
        waitNextClick = Run(WaitNextClick(target));
    }

    public void SetupButton(string textId, RewardItemType rewardItemType, int price)
    {
        contextButton.ResetData();
        contextButtonText.SetTextId(textId);
        if (rewardItemType != RewardItemType.Null) contextButton.AddCurrency(rewardItemType, price);
    }

    /// <summary>After that many seconds; a hidden tooltip takes no notice.</summary>
    public void SetAutohide(float time)
    {
        if (Object.InUse) (autoHide, autoHideTimer) = (true, time);
    }

    IEnumerator<Wait> WaitNextClick(Rect target)
    {
        var opener = World.Ui.Focus;
        yield return Wait.Frame;
        SetupPosition(target);
        canvasGroup.Alpha = 1;
        onButtonClicked = false;
        popping?.Stop();
        popping = Tween(1, PopScale, PopSeconds, scale => Object.Scale = new(scale, scale, 1)).Ease(enableAnimationCurve.At).Sparing()
            .Then(() => Object.Scale = Vector3.One);
        while (true)
        {
            // Not in the frame of the press that has opened it.
            yield return Wait.Frame;
            if (autoHide && (autoHideTimer -= World.RealSeconds) <= 0) Hide(true);
            if (World.Ui.PressedThisFrame && !onButtonClicked || IsFocusElsewhere(opener)) Hide(false);
            onButtonClicked = false;
        }
    }

    bool IsFocusElsewhere(IFocus? opener) =>
        World.Ui.Focus is Component focus && focus != opener && focus.Object != contextButton.Object;

    bool IHintWindow.IsShown => Object.InUse;
    void IHintWindow.Show(string hintId, Rect target) => Show(hintId, target);
    void IHintWindow.Show(string title, string description, Rect target) => Show(title, description, target, null, "", false);
    void IHintWindow.PutBeside() => positionPriority = PositionPriority.Horizontal;

    // ---- hiding

    public void FastHide() => Hide(false);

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

    public void OnRelease(Pointer pointer)
    {
        Follow();
        onButtonClicked = false;
    }

    void Follow()
    {
        Hide(false);
        clickCallback?.Invoke();
        tutorialClickCallback?.Invoke();
    }

    /// <summary>The tooltip then stays until it is pressed itself.</summary>
    public void AddTutorialClickCallback(Action action)
    {
        tutorialClickCallback += action;
        waitNextClick?.Stop();
    }

    public void RemoveTutorialClickCallback(Action action) => tutorialClickCallback -= action;

    // ---- what is shown just now

    public bool CompareTarget(Rect rect) => target == rect;
    public bool CompareIdFromTitleAndDescription(string title, string description) => currentHintId == IdOf(title, description);
    public bool CompareIdFromHintId(string hintId) =>
        CompareIdFromTitleAndDescription(Localization.Instance.Get(TITLE_AFFIX + hintId), Localization.Instance.Get(DESCRIPTION_AFFIX + hintId));
    public void SetHintTarget(Rect rect) => target = rect;
    public void SetPositionPriority(PositionPriority value) => positionPriority = value;

    static string IdOf(string title, string description) => title + "\n" + description;
}
