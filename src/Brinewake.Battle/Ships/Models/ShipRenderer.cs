namespace Brinewake.Battle.Ships.Models;

/// <summary>Effects on all of the ship's models: sails that fade, and a hull that darkens with its damage and flashes when hit.</summary>
public sealed class ShipRenderer : Component
{
    public const string SHADER_SAILS_HIDE_HIGH = "Shader Graphs/Stylised_Sail_shader_withHide",
        SHADER_SAILS_HIDE_LOW = "Shader Graphs/ShipSailsWithHideLit";
    public const string SHADER_SHIP_HIDE = "Shader Graphs/ShipEquipmentWithHide", SHADER_SHIP = "Shader Graphs/BattleEquipmentShader";
    public const string PROPERTY_DISSOLVE = "Dissolve", PROPERTY_BRIGHTNESS = "_BaseColor", PROPERTY_HIT = "_HitValue";
    const float TIME_HIT = 0.2f;
    /// <summary>The hull is large, so it only brightens a little.</summary>
    const float HitFlash = 0.06f;
    /// <summary>Seconds from one flash to the next, so that a broadside does not make the ship flicker.</summary>
    const float HitPause = 1;
    /// <summary>The share of the time during which the low sail appears.</summary>
    const float ShortRigTime = 0.2f;

    public SceneObject? shipModelRoot;
    /// <summary>The low sail used in a fight, while the tall ones are hidden.</summary>
    public Model? shortRig;
    readonly List<Model> hideMaterials = [], shipMaterials = [];
    float lastDissolveValue = -1;
    double nextFlash;

    public void CollectMaterials()
    {
        hideMaterials.Clear();
        shipMaterials.Clear();
        foreach (var model in (shipModelRoot ?? Object).FindAll<Model>())
            if (!IsShown(model.Object)) continue;
            else if (model.Shader is SHADER_SAILS_HIDE_HIGH or SHADER_SAILS_HIDE_LOW or SHADER_SHIP_HIDE) hideMaterials.Add(model);
            else if (model.Shader == SHADER_SHIP) shipMaterials.Add(model);
    }

    /// <summary>Only checks objects below the ship, which may itself be in a scene that is not shown yet.</summary>
    bool IsShown(SceneObject part)
    {
        for (var at = part; at != Object; at = at.Parent!) if (!at.Active) return false;
        return true;
    }

    static void Set(List<Model> models, string name, float value)
    {
        foreach (var model in models) model.Values[name] = value;
    }

    public void ShowHideRenderers(bool value) => Dissolve(value ? 0 : 1);

    /// <summary>Hides everything above the deck.</summary>
    public void HideRig()
    {
        Dissolve(1);
        if (shortRig != null) shortRig.Values[PROPERTY_DISSOLVE] = 1;
    }

    /// <summary>The low sail appears before the tall ones fade. If both faded at once, they would hide it until the end.</summary>
    void Dissolve(float value)
    {
        Set(hideMaterials, PROPERTY_DISSOLVE, Math.Max(0, value - ShortRigTime) / (1 - ShortRigTime));
        if (shortRig != null) shortRig.Values[PROPERTY_DISSOLVE] = Math.Max(0, 1 - value / ShortRigTime);
    }

    public void SetDissloveValue(float value)
    {
        if (value == lastDissolveValue) return;
        lastDissolveValue = value;
        Dissolve(value);
        if (value >= 1) ShowHideRenderers(false);
    }

    public void ToggleHide() => SetDissloveValue(lastDissolveValue < 0.5f ? 1 : 0);
    public void SetShipBrightnessValue(float value) => Set(shipMaterials, PROPERTY_BRIGHTNESS, value);

    public void ShowShipHitting()
    {
        if (World.Time < nextFlash) return;
        nextFlash = World.Time + HitPause;
        Tween(0, HitFlash, TIME_HIT, UpdateHitValue).Ease(Ease.InOutBack).Loops(2, back: true).Sparing();
    }

    public void UpdateHitValue(float value) => Set(shipMaterials, PROPERTY_HIT, value);
}
