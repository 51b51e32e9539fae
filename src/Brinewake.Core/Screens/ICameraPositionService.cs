namespace Brinewake.Core.Screens;

/// <summary>Moves the home screen's camera along the row of ships.</summary>
public interface ICameraPositionService
{
    void Initialize(SceneObject cameraContainer, Vector3 startPosition, Vector3 direction);
    void SetupAnimation(float cameraMoveTime, Curve animationCurve);
    void SetDistance(float distance);
    void SetDistanceInstantly(float distance);
}
