namespace Brinewake.Lobby.Blurring;

/// <summary>
/// Puts a blurred, frozen picture of all that is seen behind a window, and lifts the window above it. Windows over windows form a stack: what
/// was covered goes back to its place, into the picture, and is lifted again when the upper one closes.
/// </summary>
public sealed class BlurService : Component, ISceneService
{
    /// <summary>The last one was covered last.</summary>
    readonly List<ObjectOverBlur> objectsToShow = [];
    readonly List<ObjectOverBlur> additionalObjects = [];
    LoadingCurtain? loadingCurtain;
    TopDataPanel? topDataPanel;
    ObjectOverBlur? topPanel, currentObj;
    float spriteBlendingValue;
    bool blurIsNeedPlay;

    /// <summary>The layer that holds the picture and above it what is lifted.</summary>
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

    /// <summary>Takes a window away. What lies above it stays.</summary>
    /// <param name="hideWithLastObject">Closes the blur when nothing else waits to be lifted.</param>
    public void HideObject(SceneObject obj, bool hideWithLastObject)
    {
        objectsToShow.RemoveAll(waiting => waiting.gameObject == obj || !waiting.gameObject.Exists());
        if (currentObj != null && currentObj.gameObject != obj) return;
        currentObj?.ReturnToOriginalPlace();
        currentObj = null;
        ResetTopPanel();
        if (objectsToShow.LastOrDefault() is { } next)
        {
            objectsToShow.Remove(next);
            Lift(next);
            GlobalEventManager.SendEvent(GlobalEvents.BlurObjectAdded);
            EnableBackground(fadeIn: false);
            return;
        }
        if (hideWithLastObject && IsActive) CloseBackground();
    }

    // ---- the picture

    public void OpenBackground(BlurSettings blurSettings) => Open(blurSettings, false, fadeIn: false);

    void Open(BlurSettings blurSettings, bool isPlaying, bool fadeIn)
    {
        var settings = settingsProvider.Get(blurSettings);
        settings.Apply(translusentImage);
        (spriteBlendingValue, blurIsNeedPlay) = (settings.spriteBlending, isPlaying);
        blurCanvas.Active = IsActive = true;
        EnableBackground(fadeIn);
    }

    public void CloseBackground()
    {
        foreach (var lifted in additionalObjects) lifted.ReturnToOriginalPlace();
        additionalObjects.Clear();
        blurCanvas.Active = IsActive = false;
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

    void EnableBackground(bool fadeIn)
    {
        GlobalEventManager.SendEvent(GlobalEvents.BackgroundCameraActivate);
        if (fadeIn) Tween(0, 1, fadeInTime, UpdateBlending).InRealTime();
        translusentImage.Frozen = !blurIsNeedPlay;
        translusentImage.TakeAgain();
        Run(StopScene());
    }

    void UpdateBlending(float progress) =>
        translusentImage.Shade = translusentImage.Shade with { A = (byte)(255 * spriteBlendingValue * fadeInCurve.At(progress)) };

    /// <summary>Nobody sees the scene behind the frozen picture, so it rests as soon as the picture has been drawn.</summary>
    IEnumerator<Wait> StopScene()
    {
        var picture = translusentImage.Picture;
        do
        {
            yield return Wait.FrameEnd;
            yield return Wait.Frame;
        }
        while (loadingCurtain?.IsVisible == true);
        if (!IsActive || picture != translusentImage.Picture) yield break;
        if (!blurIsNeedPlay) GlobalEventManager.SendEvent(GlobalEvents.BackgroundCameraDeactivate);
        BlurEnabled?.Invoke();
    }

    // ---- what accompanies a window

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

    /// <summary>The top panel lies above the blur by itself; this puts it into the layer, so that later windows cover it.</summary>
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
