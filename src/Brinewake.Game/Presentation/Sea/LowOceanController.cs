namespace Brinewake.Presentation.Sea;

/// <summary>Keeps the sea under whatever the camera follows.</summary>
public sealed class LowOceanController : Component
{
    public void Init(SceneObject target) { }
    public void SetupDirectionForFort(bool isPlayer) { }
}
