namespace Brinewake.Lobby.Blurring;

/// <summary>
/// Shows a blurred, frozen picture of the screen behind a window and moves the window above it. Further windows form a stack: the covered one returns
/// to its old place, under the blur, and is raised again when the upper one closes.
/// </summary>
public sealed class BlurService : Component, ISceneService
{
    /// <summary>After a shorter pause, as between two announcements, the shade does not begin anew, since the screen would flash.</summary>
    const float ShortPause = 0.15f;
    /// <summary>The next window takes up to two frames to open, which is longer than that on slow machines.</summary>
    const int ShortPauseFrames = 3;

    /// <summary>The covered windows, the latest last.</summary>
    readonly List<ObjectOverBlur> objectsToShow = [];
    readonly List<ObjectOverBlur> additionalObjects = [];
    LoadingCurtain? loadingCurtain;
    TopDataPanel? topDataPanel;
    ObjectOverBlur? topPanel, currentObj;
    float spriteBlendingValue;
    bool blurIsNeedPlay;
    Tween? darkening;
    /// <summary>A dialog that opens above another one closes the blur and opens it again in the same frame.</summary>
    double closedAt = -1;
    long closedInFrame;
    SceneObject? lastShown;

    /// <summary>The layer with the picture and, above it, the raised windows.</summary>
    public required SceneObject blurCanvas;
    public required Blur translusentImage;
    public required BlurSettingsProvider settingsProvider;
    public float fadeInTime = 0.5f;
    public Curve fadeInCurve = new(new(0, 0), new(1, 1));

    public event Action? BlurEnabled;

    public bool IsActive { get; private set; }

    void Construct(LoadingCurtain? loadingCurtain, TopDataPanel? topDataPanel) =>
        (this.loadingCurtain, this.topDataPanel) = (loadingCurtain, topDataPanel);

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.QualityChanged, Renew);
        this.Listen(GlobalEvents.ScreenAspectChanged, Renew);
    }

    void Renew()
    {
        if (IsActive) ResetBackground();
    }

    public void ResetBackground() => EnableBackground(fadeIn: false);

    // ---- windows

    public void ShowObject(SceneObject obj, Action? onShowCallback, bool blurIsNeedPlay, bool fadeIn, BlurSettings blurSettings)
    {
        Open(blurSettings, blurIsNeedPlay, fadeIn);
        if (currentObj != null)
        {
            currentObj.ReturnToOriginalPlace();
            objectsToShow.Add(currentObj);
        }
        Lift(new(obj));
        onShowCallback?.Invoke();
        GlobalEventManager.SendEvent(GlobalEvents.BlurObjectAdded);
    }

    void Lift(ObjectOverBlur next)
    {
        currentObj = next;
        next.SetParent(blurCanvas);
        topPanel?.SetParent(blurCanvas);
    }

    /// <summary>Removes a window. Those above it stay.</summary>
    /// <param name="hideWithLastObject">Whether to end the blur if no other window is waiting.</param>
    public void HideObject(SceneObject obj, bool hideWithLastObject)
    {
        objectsToShow.RemoveAll(waiting => waiting.gameObject == obj || !waiting.gameObject.Exists());
        if (currentObj != null && currentObj.gameObject != obj) return;
        currentObj?.ReturnToOriginalPlace();
        (lastShown, currentObj) = (currentObj?.gameObject, null);
        ResetTopPanel();
        if (objectsToShow.LastOrDefault() is { } next)
        {
            objectsToShow.Remove(next);
            Lift(next);
            GlobalEventManager.SendEvent(GlobalEvents.BlurObjectAdded);
            EnableBackground(fadeIn: false, returns: true);
            return;
        }
        if (hideWithLastObject && IsActive) CloseBackground();
    }

    // ---- the blurred picture

    public void OpenBackground(BlurSettings blurSettings) => Open(blurSettings, false, fadeIn: false);

    void Open(BlurSettings blurSettings, bool isPlaying, bool fadeIn)
    {
        darkening?.Stop();
        var settings = settingsProvider.Get(blurSettings);
        settings.Apply(translusentImage);
        (spriteBlendingValue, blurIsNeedPlay) = (settings.spriteBlending, isPlaying);
        // Behind a second window it is dark already, and would flash if the shade began anew.
        var isNew = !IsActive && World.RealTime != closedAt;
        var returns = IsActive && currentObj == null;
        blurCanvas.Active = IsActive = true;
        if (!isNew && !returns) translusentImage.Cover(currentObj?.gameObject ?? lastShown);
        var isShortPause = World.RealTime - closedAt <= ShortPause || World.FrameCount - closedInFrame < ShortPauseFrames;
        EnableBackground(fadeIn && isNew && !isShortPause, returns);
    }

    public void CloseBackground()
    {
        foreach (var lifted in additionalObjects) lifted.ReturnToOriginalPlace();
        additionalObjects.Clear();
        blurCanvas.Active = IsActive = false;
        (closedAt, closedInFrame) = (World.RealTime, World.FrameCount);
        currentObj = null;
        GlobalEventManager.SendEvent(GlobalEvents.BlurBackgroundClosed);
        GlobalEventManager.SendEvent(GlobalEvents.BackgroundCameraActivate);
    }

    public void ForceClose()
    {
        currentObj?.ReturnToOriginalPlace();
        objectsToShow.Clear();
        CloseBackground();
    }

    /// <param name="returns">Whether a window comes back from below one that has closed. It would be sharp at once if the old picture vanished.</param>
    void EnableBackground(bool fadeIn, bool returns = false)
    {
        GlobalEventManager.SendEvent(GlobalEvents.BackgroundCameraActivate);
        if (fadeIn) darkening = Tween(0, 1, fadeInTime, UpdateBlending).InRealTime();
        translusentImage.Frozen = !blurIsNeedPlay;
        translusentImage.TakeAgain(dissolves: returns);
        Run(StopScene());
    }

    void UpdateBlending(float progress) =>
        translusentImage.Shade = translusentImage.Shade with { A = (byte)(255 * spriteBlendingValue * fadeInCurve.At(progress)) };

    /// <summary>Deactivates the scene once its picture has been taken, since nobody can see it.</summary>
    IEnumerator<Wait> StopScene()
    {
        var picture = translusentImage.Picture;
        bool isDrawn;
        do
        {
            yield return Wait.FrameEnd;
            isDrawn = !World.Display.IsMinimised;
            yield return Wait.Frame;
        }
        while (!isDrawn || loadingCurtain?.IsVisible == true);
        if (!IsActive || picture != translusentImage.Picture) yield break;
        if (!blurIsNeedPlay) GlobalEventManager.SendEvent(GlobalEvents.BackgroundCameraDeactivate);
        BlurEnabled?.Invoke();
    }

    // ---- additional objects beside a window

    public bool HasAdditionalObject(SceneObject obj) => additionalObjects.Exists(lifted => lifted.gameObject == obj);
    public void ShowAdditionalObject(SceneObject obj) => ShowAdditionalObject(new ObjectOverBlur(obj));

    public void ShowAdditionalObject(ObjectOverBlur obj)
    {
        if (HasAdditionalObject(obj.gameObject)) return;
        obj.SetParent(blurCanvas);
        additionalObjects.Add(obj);
    }

    public void HideAdditionalObject(SceneObject obj)
    {
        if (additionalObjects.Find(lifted => lifted.gameObject == obj) is not { } known) return;
        known.ReturnToOriginalPlace();
        additionalObjects.Remove(known);
    }

    /// <summary>The top panel normally lies above the blur. This moves it into the blur's layer, so that later windows cover it.</summary>
    public void HideTopPanelUnderBlur()
    {
        if (topDataPanel != null) topPanel ??= new(topDataPanel.Object, setOriginalIndex: true);
    }

    public void ResetTopPanel()
    {
        topPanel?.ReturnToOriginalPlace();
        topPanel = null;
    }
}
