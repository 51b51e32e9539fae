namespace Brinewake.Lobby.Campaign.Story;

/// <summary>The portrait on one side of a story dialog: large and bright while speaking, pale while listening.</summary>
public sealed class DialogCharacterContainer : Component
{
    const float SlideSeconds = 0.22f, Slide = 40, Nod = 6, NodSeconds = 0.3f;

    Vector2 place;

    public required Image portraitImage;
    /// <summary>Behind a listener's portrait, so that it looks pale instead of transparent.</summary>
    public required Image listenerImage;
    public required SceneObject glowEffect;
    public required Group fading;
    public Colour activeCharacterColor, inactiveCharacterColor = new(255, 255, 255, 170);
    public Vector3 activeScale = new(1.05f, 1.05f, 1);
    /// <summary>The side from which it slides in: -1 is left.</summary>
    public float direction = 1;

    protected override void OnCreated()
    {
        place = Rect.Offset;
        Disable();
    }

    public void SetPortrait(Sprite portrait)
    {
        if (!portraitImage.Object.Active) Tween(0, 1, SlideSeconds, alpha => fading.Alpha = alpha);
        portraitImage.Sprite = listenerImage.Sprite = portrait;
        portraitImage.Object.Active = true;
        Tween(Slide, 0, SlideSeconds, away => Rect.Offset = place + new Vector2(away * direction, 0)).Ease(Ease.OutCubic).Sparing();
    }

    public void SetActive(bool value)
    {
        if (value && !glowEffect.Active)
            Tween(0, 1, NodSeconds, at => Rect.Offset = Rect.Offset with { Y = place.Y - Nod * MathF.Sin(MathF.PI * at) }).Sparing();
        glowEffect.Active = value;
        listenerImage.Object.Active = !value;
        portraitImage.Colour = value ? activeCharacterColor : inactiveCharacterColor;
        Object.Scale = value ? activeScale : Vector3.One;
    }

    public void Disable() => portraitImage.Object.Active = listenerImage.Object.Active = glowEffect.Active = false;
}
