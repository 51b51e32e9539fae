namespace Brinewake.Battle.Boosters;

public sealed class BattleBoosterController(SimpleBattleLogic battleLogic)
{
    readonly List<BattleBooster> activeBoosters = [];

    public void UseBooster(string? boosterId, bool isPlayer)
    {
        if (string.IsNullOrEmpty(boosterId)) return;
        var template = BoosterTemplateList.Get(boosterId);
        if (BoosterFactory.Create(template) is not BattleBooster booster || !booster.CanBeUsed()) return;
        booster.Init(battleLogic, isPlayer);
        booster.Use();
        if (isPlayer) ServerEventsManager.SendBoosterEvent(false, (int)template.type, template.id);
        activeBoosters.Add(booster);
    }
}
