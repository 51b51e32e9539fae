namespace Brinewake.Battle.Spare;

/// <summary>Sets the material of models by picture quality. Without one for the current quality, they keep theirs.</summary>
public sealed class MaterialsSwapper : Component
{
    public string lowQualityMaterial = "", mediumQualityMaterial = "", highQualityMaterial = "";
    public Model[] renderers = [];

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.QualityChanged, Apply);
        Apply();
    }

    void Apply()
    {
        var material = (QualityLevel)World.Display.Quality switch
        {
            QualityLevel.Medium => mediumQualityMaterial,
            QualityLevel.High or QualityLevel.Ultra => highQualityMaterial,
            _ => lowQualityMaterial,
        };
        if (material.Length == 0) return;
        foreach (var model in renderers) model.Shader = material;
    }
}
