namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>A speech bubble next to the element that it explains.</summary>
public sealed class TutorialHint : Component
{
    public sealed record Settings
    {
        [TextAfter("tutorial_hint_title_")] public string title = "";
        [TextAfter("tutorial_hint_")] public string message = "";
        /// <summary>The element to explain. If its id is empty, there is no bubble.</summary>
        public TutorialObject anchorObject = new();
        /// <summary>The bubble's position relative to the anchor.</summary>
        public ScreenPosition align;
        /// <summary>Keeps the bubble after its step has ended.</summary>
        public bool dontHide;
        public bool hideCorner;
        public TutorialHintSettingsLogic? specialSettings;
    }

    Settings settings = new();
    PopupHintWindow.PositionPriority positionPriority;
    IAudioService? audioPlayer;

    public required LocalizationKey title, message;
    public required Rect cornerRectTransform;
    public required Group canvasGroup;

    public bool NeedHide => !settings.dontHide;

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated() => Object.Active = false;

    public void Show(Settings wanted)
    {
        if (wanted.anchorObject.objectId.Length == 0)
        {
            Hide();
            return;
        }
        // Copied because other worlds use the same settings object from the file.
        settings = wanted with { anchorObject = wanted.anchorObject with { } };
        settings.specialSettings?.Run(settings);
        title.SetTextId("tutorial_hint_title_" + settings.title);
        message.SetTextId("tutorial_hint_" + settings.message);
        cornerRectTransform.Object.Active = !settings.hideCorner;
        canvasGroup.Alpha = 0;
        Object.Active = true;
        Run(AlignAndShow());
    }

    /// <summary>Stays invisible for one frame, until the texts have determined its size.</summary>
    IEnumerator<Wait> AlignAndShow()
    {
        yield return Wait.Frame;
        settings.anchorObject.TryToGetInvolvedObject();
        positionPriority = settings.align switch
        {
            ScreenPosition.TopLeft or ScreenPosition.TopCenter or ScreenPosition.TopRight => PopupHintWindow.PositionPriority.Up,
            ScreenPosition.MiddleLeft => PopupHintWindow.PositionPriority.Left,
            ScreenPosition.MiddleCenter => PopupHintWindow.PositionPriority.Vertical,
            ScreenPosition.MiddleRight => PopupHintWindow.PositionPriority.Right,
            ScreenPosition.BottomLeft or ScreenPosition.BottomCenter or ScreenPosition.BottomRight => PopupHintWindow.PositionPriority.Down,
            _ => throw new InvalidOperationException($"Неподдерживаемое выравнивание {settings.align}"),
        };
        UpdatePosition();
        if (!settings.anchorObject.InvolvedObject.Exists()) yield break;
        canvasGroup.Alpha = 1;
        audioPlayer?.Play("window_open");
    }

    public void UpdatePosition()
    {
        if (Object.Active && settings.anchorObject.InvolvedObject is { } anchor && anchor.Exists())
            HintPlace.PutBeside(Rect, cornerRectTransform, anchor.Rect!, positionPriority);
    }

    public void Hide() => Object.Active = false;
}
