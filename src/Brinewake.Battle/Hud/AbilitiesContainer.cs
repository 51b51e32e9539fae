namespace Brinewake.Battle.Hud;

/// <summary>The ability icons of one side.</summary>
public sealed class AbilitiesContainer : Component
{
    /// <summary>Background of the glow around abilities that are ready.</summary>
    public PaintKey color = "ability.ready";
    /// <summary>Background that shows which side they belong to.</summary>
    public PaintKey facePaint = "ability";
    public bool areExplained = true;
    public required Template<CaptainAbilityView> captainAbilityPrefab;
    public required Template<BoosterAbilityView> boosterAbilityPrefab;

    public CaptainAbilityView CreateCaptainAbility(string iconId, string descriptionKey)
    {
        var view = Create(captainAbilityPrefab, iconId, descriptionKey);
        view.isExplained = areExplained;
        return view;
    }

    public BoosterAbilityView CreateBoosterAbility(string iconId, string descriptionText) => Create(boosterAbilityPrefab, iconId, descriptionText);

    T Create<T>(Template<T> template, string iconId, string description) where T : BaseAbilityView
    {
        var view = template.Copy(Object);
        view.face.Rect!.Paint = facePaint;
        view.Init(color, iconId, description);
        return view;
    }

    public void Clear() => Object.DestroyChildren();
}
