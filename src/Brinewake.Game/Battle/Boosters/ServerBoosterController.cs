/*
 * Applies a profile's booster to the response of a finished skirmish.
 */
namespace Brinewake.Battle.Boosters;

public static class ServerBoosterController
{
    public static void UseBooster(string? boosterId, SkirmishBattleEndedResponse response, ServerProfileData profileData, bool isVictory)
    {
        // No id, an unknown id and a booster of another kind all end here quietly.
        if (string.IsNullOrEmpty(boosterId) || !BoosterTemplateList.TryGetValue(boosterId, out var template) || BoosterFactory.Create(template) is not ServerBooster booster) return;
        // Init comes first, so CanBeUsed can judge by this battle.
        booster.Init(response, isVictory, profileData);
        if (!booster.CanBeUsed()) return;
        booster.Use();
        if (!profileData.isEnemy) ServerEventsManager.SendBoosterEvent(true, (int)template.type, template.id);
    }
}
