/*
 * Shows a single hint and moves it next to its target. The public Show methods all end in
 * ShowText, which replaces the previous text and target, clears the countdown and places the
 * window. SetAutohide therefore has to come after Show, and OnFrame then counts the time down.
 */
namespace Brinewake.Lobby;

/// <summary>The one tooltip of a scene, beside whatever it explains.</summary>
public sealed class PopupHintWindow : Component, ISceneService
{
    const float Distance = 16;

    public required Text title, description;
    public PositionPriority positionPriority;
    Rect? target;
    /// <summary>
    /// Seconds until the hint hides itself; at zero or below no countdown runs and the hint stays.
    /// </summary>
    float timeLeft;

    public void Show(string hintId, Rect target) => ShowText(Localization.Instance.Get(hintId), "", target);
    public void ShowExactKey(string fullKey, Rect target) => ShowText(Localization.Instance.Get(fullKey), "", target);
    public void Show(string titleString, string descriptionString, Rect target, Action? clickCallback, string analyticsPurpose, bool showButton) => ShowText(titleString, descriptionString, target);

    void ShowText(string head, string text, Rect target)
    {
        (this.target, timeLeft) = (target, 0);
        (title.Value, description.Value) = (head, text);
        description.Object.Active = text.Length > 0;
        Object.Active = true;
        Place(target);
    }

    /// <summary>Beside the target, towards the middle of the screen.</summary>
    void Place(Rect target)
    {
        // In a parent 1000 wide, a target from 100 to 200 has its middle at 150, so the hint
        // starts at 216. For a target from 800 to 900, a hint 200 wide starts at 584. The height
        // is centred on the target and kept 16 from the edges; Math.Clamp throws if the hint is
        // not at least 32 lower than its parent.
        var parent = Object.Parent!;
        var (corners, room) = (target.Corners, parent.Rect!.Size);
        var (low, high) = (parent.ToLocal(corners.BottomLeft), parent.ToLocal(corners.TopRight));
        var onLeft = (low.X + high.X) / 2 < room.X / 2;
        Rect.Offset = new(onLeft ? high.X + Distance : low.X - Distance - Rect.Size.X, Math.Clamp((low.Y + high.Y - Rect.Size.Y) / 2, Distance, room.Y - Rect.Size.Y - Distance));
    }

    /// <summary>
    /// A hidden hint keeps its last target, so the check for use comes first.
    /// </summary>
    public bool CompareTarget(Rect target) => Object.InUse && this.target == target;
    public void SetAutohide(float time) => timeLeft = time;
    public void Hide(bool withAnimation) => Object.Active = false;

    protected override void OnFrame(float seconds)
    {
        if (timeLeft > 0 && (timeLeft -= seconds) <= 0) Hide(true);
    }
}
