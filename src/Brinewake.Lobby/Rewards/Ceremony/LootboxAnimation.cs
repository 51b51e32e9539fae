namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>One kind of chest. It waits for a click, then opens.</summary>
public sealed class LootboxAnimation : Component
{
    public LootboxType lootboxType;
    public required SceneObject container, openWindow, openTitleRT, openDescriptionRT;
    /// <summary>Body, lid and light, which play the same clip together.</summary>
    public required Animator[] animation;
    public required LocalizationKey openTitleText;
    public required Image bodyImage, lidImage;
    public Sprite? body, top;
    public string idleClip = "idle", openClip = "open", givenClip = "given";
    /// <summary>What flies out when the lid does.</summary>
    public Particles? particles;
    /// <summary>Seconds of the opening animation before the contents are shown.</summary>
    public float length = 0.95f;
    public float outScale = 0.55f, enableWindowTime = 0.3f, disableWindowTime = 0.15f;

    public event Action? Clicked;

    protected override void OnCreated() => (bodyImage.Sprite, lidImage.Sprite) = (body, top);
    public void OnClick() => Clicked?.Invoke();

    public void Play(string clip)
    {
        foreach (var part in animation)
        {
            part.Play(clip);
            part.Object.Get<ClipMotion>()?.Apply();
        }
    }
}
