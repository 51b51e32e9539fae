namespace Brinewake.Battle.Boosters;

public sealed class BattleBoosterController(SimpleBattleLogic battleLogic)
{
    readonly List<BattleBooster> activeBoosters = [];

    /// <param name="isWeather">Whether it belongs to an event and not to the player.</param>
    public void UseBooster(string? boosterId, bool isPlayer, bool isWeather = false)
    {
        if (string.IsNullOrEmpty(boosterId)) return;
        var template = BoosterTemplateList.Get(boosterId);
        if (BoosterFactory.Create(template) is not BattleBooster booster || !booster.CanBeUsed()) return;
        booster.Init(battleLogic, isPlayer);
        booster.Use();
        if (isPlayer && !isWeather) ServerEventsManager.SendBoosterEvent(false, (int)template.type, template.id);
        activeBoosters.Add(booster);
    }
}
