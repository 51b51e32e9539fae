/*
 * Turns a template into the object that applies its effect. UseBooster looks up the id, creates
 * the booster, gives it the battle's outcome through Init, and calls Use if CanBeUsed agrees.
 */
namespace Brinewake.Core.Boosters;

public static class ServerBoosterController
{
    /// <summary>Null for boosters that act in battle.</summary>
    public static ServerBooster? Create(BoosterTemplate template) => template.type switch
    {
        BoosterType.ExtraDrop => new ServerBoosterExtraDrop(template),
        BoosterType.IronShell => new ServerBoosterIronShell(template),
        _ => null,
    };

    public static void UseBooster(string? boosterId, SkirmishBattleEndedResponse response, ServerProfileData profileData, bool isVictory)
    {
        // Nothing happens without an id, with an unknown one, or with a type such as Fog, for
        // which Create returns null.
        if (string.IsNullOrEmpty(boosterId) || !BoosterTemplateList.TryGetValue(boosterId, out var template) || Create(template) is not { } booster)
            return;
        booster.Init(response, isVictory, profileData);
        if (booster.CanBeUsed()) booster.Use();
    }
}
