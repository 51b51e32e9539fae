/*
 * Moves, turns and stretches the foam each late frame according to the ship's position and roll.
 * Init must supply the ship and its hull first, since nothing happens without them and OnStarted
 * measures the ship's box only once. StartSinking widens the moving foam and sets a flag, after
 * which each frame also tilts the hull and shifts the ship.
 */
namespace Brinewake.Battle.Sea;

/// <summary>The foam around a hull. It follows the ship and plays an animation when she sinks.</summary>
public sealed class Decals : Component
{
    const float SinkingRotationSmooth = 800;

    SceneObject? parentTransform, rotationObject;
    Vector3 parentSize, initialPosition, initialScale, rotationObjectRotationValue;
    Vector3 hitVector = new(1, 0, 7), offsetAfterBattle = new(0, 0, -0.002f);
    readonly Vector3 finalSinkRotationValue = new(5, -2, 20);
    float hitVectorKoef = 0.019f;
    bool sinkingStarted;

    public void Init(SceneObject parentTransform, SceneObject rotationObject, SceneObject staticFoam)
    {
        (this.parentTransform, this.rotationObject) = (parentTransform, rotationObject);
        staticFoam.Scale *= 1.1f;
    }

    protected override void OnStarted()
    {
        (initialPosition, initialScale) = (Object.Position, Object.Scale);
        parentSize = parentTransform?.Get<BoxVolume>()?.Size ?? Vector3.Zero;
    }

    public void StartSinking(SceneObject moveFoam)
    {
        sinkingStarted = true;
        var width = moveFoam.Scale.X;
        void Set(float value) => moveFoam.Scale = moveFoam.Scale with { X = value };
        // The foam spreads quickly, then shrinks slowly: a width of 2 grows to 3 in 0.6 seconds
        // and falls to 1.5 over the next 8.
        Tween(width, 1.5f * width, 0.6f, Set).Ease(Ease.OutSine).Then(() => Tween(1.5f * width, 0.75f * width, 8, Set).Ease(Ease.OutSine));
    }

    protected override void OnLateFrame(float seconds)
    {
        if (parentTransform == null || rotationObject == null) return;
        var parentAngles = Turning.Angles(parentTransform.Rotation);
        Object.Rotation = Turning.FromYaw(parentAngles.X);
        Object.Position += (initialPosition + new Vector3(parentSize.X * 0.25f, -parentTransform.Position.Y, 0) - Object.Position) / 10;
        // Angles above 180 count as negative, so a slight roll of 359 degrees widens the foam by
        // about 1 and not by the maximum of 3.
        var roll = (parentAngles.Z > 180 ? parentAngles.Z - 360 : parentAngles.Z) + Turning.Angles(rotationObject.Rotation).Z / 100;
        var (wider, depth) = (Math.Min(MathF.Abs(roll), 3), MathF.Abs(Object.Position.Y));
        var wanted = initialScale + new Vector3(wider + 0.08f * depth, 0, 0.5f * wider + 0.1f * depth);
        Object.Scale += (wanted - Object.Scale) / SinkingRotationSmooth;
        if (sinkingStarted) KeelOver(parentTransform, rotationObject);
    }

    void KeelOver(SceneObject ship, SceneObject hull)
    {
        rotationObjectRotationValue += (finalSinkRotationValue - rotationObjectRotationValue) / SinkingRotationSmooth;
        // The factor grows for 17 frames, to 1.039, while the vector shrinks by 4% per frame.
        // Their product is a jolt that swells to about half of hitVector and then fades, leaving
        // only the slow final tilt.
        if (hitVectorKoef < 1) hitVectorKoef += 0.06f;
        hitVector *= 0.96f;
        hull.Angles = rotationObjectRotationValue + hitVector * hitVectorKoef;
        // The drift speeds up from 0.002 to about 0.018 per frame, then stays constant.
        if (MathF.Abs(offsetAfterBattle.Z) < 0.018f) offsetAfterBattle *= 1.001f;
        ship.Position += offsetAfterBattle;
    }
}
