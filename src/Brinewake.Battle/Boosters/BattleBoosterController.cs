/*
 * Creates a booster from its id, initialises it, uses it and keeps it in a list; an empty id or an
 * unsuitable booster is skipped silently.
 */
namespace Brinewake.Battle.Boosters;

public sealed class BattleBoosterController(SimpleBattleLogic battleLogic)
{
    readonly List<BattleBooster> activeBoosters = [];

    public void UseBooster(string? boosterId, bool isPlayer)
    {
        if (string.IsNullOrEmpty(boosterId)) return;
        if (BoosterFactory.Create(BoosterTemplateList.Get(boosterId)) is not BattleBooster booster || !booster.CanBeUsed()) return;
        booster.Init(battleLogic, isPlayer);
        booster.Use();
        activeBoosters.Add(booster);
    }
}
