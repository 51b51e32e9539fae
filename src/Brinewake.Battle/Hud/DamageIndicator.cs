/*
 * Animates one damage or repair number on the screen. Init resets its state and text, then Attach
 * ties it to a point of a ship; both must come before it is compared with other numbers. In each
 * frame Follow adds the movement of that point on the screen and ApplyUpdate adds the rise or a
 * quick shift, so the offset is a sum of independent steps. When its time is over the object
 * becomes inactive and can be used again through Init.
 */
namespace Brinewake.Battle.Hud;

/// <summary>A number that rises from what was hit. Numbers above it move up to make room.</summary>
public sealed class DamageIndicator : Component
{
    public required Image icon;
    public required Text value, absorptionValue;
    public required Group cg;
    public required SceneObject absorptionContainer;
    public SceneObject? criticalMark;
    public Sprite[] damageSprites = [];
    public Sprite? healSprite;
    public Colour healColor, criticalColor;
    public float disappearTime = 1.1f, movingDistance = 70, quickShiftTime = 0.2f;
    public Curve alphaCurve = new(new(0, 0), new(0.6f, 0), new(1, 1)), movingCurve = new(new(0, 0), new(0.4f, 0.7f), new(1, 1));

    /// <summary>Time and distance within which further hits are added.</summary>
    const float GatherTime = 0.5f, GatherRadius = 2.4f;

    float disappearTimer, shiftTimer, damage;
    Colour plainColor;
    bool isShifting, isCritical;
    Vector2 shiftOffset, seen;
    /// <summary>Null while the template is shown alone.</summary>
    Ship? ship;
    /// <summary>In the space of the ship.</summary>
    Vector3 place;

    /// <summary>
    /// Write returns to this colour at each call, because repairs and critical hits replace it.
    /// </summary>
    protected override void OnCreated() => plainColor = value.Colour;

    /// <summary>Also resets a reused indicator.</summary>
    public void Init(float inflictedDamage, float absorbedDamage, bool isCritical)
    {
        (disappearTimer, isShifting, damage, this.isCritical) = (0, false, inflictedDamage, isCritical);
        Object.Active = true;
        Write(inflictedDamage, absorbedDamage, isCritical);
    }

    /// <summary>Adds a hit that closely follows the others. The number does not start anew.</summary>
    public void Add(float inflictedDamage, bool isCritical) => Write(MathF.Round(damage += inflictedDamage), 0, this.isCritical |= isCritical);

    /// <summary>
    /// A negative amount is a repair, shown as its positive value with a plus sign. Colour and
    /// scale are reset first, or the factors below would pile up when a number is reused or added
    /// to.
    /// </summary>
    void Write(float inflictedDamage, float absorbedDamage, bool isCritical)
    {
        (value.Colour, Object.Scale) = (plainColor, Vector3.One);
        absorptionContainer.Active = false;
        if (criticalMark != null) criticalMark.Active = isCritical;
        if (inflictedDamage < 0)
        {
            value.Value = "+" + NumbersExtension.FormatNumber(-inflictedDamage);
            (value.Colour, icon.Sprite) = (healColor, healSprite);
            Object.Scale *= 0.8f;
        }
        if (inflictedDamage <= 0) return;
        value.Value = NumbersExtension.FormatNumber(inflictedDamage);
        if (isCritical)
        {
            value.Colour = criticalColor;
            Object.Scale *= 1.25f;
        }
        if (absorbedDamage > 0)
        {
            // The bracket opens in this text and closes in the absorption text, so the two only
            // make sense together.
            value.Value += " (";
            absorptionContainer.Active = true;
            absorptionValue.Value = NumbersExtension.FormatNumber(absorbedDamage) + ")";
        }
        icon.Sprite = damageSprites.FirstOrDefault();
    }

    // ---- position

    public bool CanAdd(Ship ship, Vector3 point) => Object.Active && damage > 0 && disappearTimer < GatherTime && ship == this.ship
        && Vector3.Distance(place, Local(point)) < GatherRadius;

    /// <summary>
    /// Relies on the ship field, which is why Attach sets it before calling this and CanAdd
    /// compares the ships first.
    /// </summary>
    Vector3 Local(Vector3 point) => ship!.shipObject!.Object.ToLocal(point);

    /// <summary>Places the number over a point of a ship, to which it stays attached.</summary>
    public void Attach(Ship ship, Vector3 point)
    {
        this.ship = ship;
        place = Local(point);
        Rect.Offset = seen = See();
    }

    Vector2 See() => WorldPoints.See(Rect, CameraManager.Instance.cam, Vector3.Transform(place, ship!.shipObject!.Object.ToWorld));

    /// <summary>Ships and camera move while the number rises.</summary>
    void Follow()
    {
        var now = See();
        // Adding only the difference keeps the rise and the shifts that are already part of the
        // offset.
        Rect.Offset += now - seen;
        seen = now;
    }

    protected override void OnFrame(float seconds)
    {
        if (ship != null) Follow();
        ApplyUpdate(seconds);
    }

    public void ApplyUpdate(float deltaTime)
    {
        // The curves give absolute shares, so each frame adds the difference between its end and
        // its start.
        var before = Share(disappearTimer);
        disappearTimer += deltaTime;
        // A shift replaces the normal rise while it lasts, but the lifetime runs on, so that part
        // of the rise is left out.
        if (isShifting)
        {
            var from = ShiftShare(shiftTimer);
            shiftTimer += deltaTime;
            Rect.Offset += shiftOffset * (ShiftShare(shiftTimer) - from);
            isShifting = shiftTimer < quickShiftTime;
        }
        else Rect.Offset += new Vector2(0, movingDistance * (movingCurve.At(Share(disappearTimer)) - movingCurve.At(before)));
        // The curve describes the fading, not the opacity. With the defaults it starts at 0.6 of
        // 1.1 seconds, after about 0.66 seconds.
        cg.Alpha = 1 - alphaCurve.At(Share(disappearTimer));
        if (disappearTimer > disappearTime) Object.Active = false;
    }

    float Share(float time) => Math.Min(time / disappearTime, 1);
    float ShiftShare(float time) => movingCurve.At(Math.Min(time / quickShiftTime, 1));
    /// <summary>
    /// Includes the scale, so a critical number claims more room than a plain one.
    /// </summary>
    float Height => Rect.Size.Y * Object.Scale.Y;

    /// <summary>The position after it has made room.</summary>
    public float GetBottomPosition() => Rect.Offset.Y + (isShifting ? shiftOffset.Y * (1 - ShiftShare(shiftTimer)) : 0);
    public float GetTopPosition() => GetBottomPosition() + Height;

    public float GetNextMoveOffset(float deltaTime)
    {
        var offset = 0f;
        if (isShifting)
        {
            // The time is split between the two movements. With 0.05 seconds of a shift left and
            // 0.2 asked for, the shift is completed and 0.15 seconds of normal rise are added.
            var step = Math.Min(deltaTime, quickShiftTime - shiftTimer);
            offset = shiftOffset.Y * (ShiftShare(shiftTimer + step) - ShiftShare(shiftTimer));
            deltaTime -= step;
        }
        return deltaTime <= 0
            ? offset : offset + movingDistance * (movingCurve.At(Share(disappearTimer + deltaTime)) - movingCurve.At(Share(disappearTimer)));
    }

    /// <summary>Both numbers keep rising, so their positions in the near future are compared.</summary>
    float NextBottom => Rect.Offset.Y + GetNextMoveOffset(quickShiftTime);

    public void CheckIntersection(DamageIndicator indicator)
    {
        var room = indicator.NextBottom + indicator.Height;
        // The shift is measured from the current offset, so it can replace a running one. If the
        // lower number will reach 90 and is 40 high, room is 130; a number now at 100 that would
        // only reach 110 is shifted by 30.
        if (NextBottom < room) EnableShift(new(0, room - Rect.Offset.Y));
    }

    public void EnableShift(Vector2 offset) => (isShifting, shiftTimer, shiftOffset) = (true, 0, offset);
}
