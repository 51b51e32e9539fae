/*
 * Replaces each eligible sailor once, some time after his death, by a new unit made from undeadId.
 * OnInit enters the crew in resurrectInfo, a ShipSectionDestroyed event starts the timer of the
 * sailor concerned, and the battle update counts it down and calls Raise. The entry is his one
 * chance: it is removed when used, and the new unit gets none. CrewCanBeResurrected answers from
 * the same dictionary.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Dead sailors are resurrected once, as a different unit.</summary>
public sealed class UndeadCrewAbility : AbstractShipBattleAbility
{
    sealed class CrewInfo
    {
        /// <summary>Negative while the sailor lives.</summary>
        public float resurrectTimer = -1;
        public AbilityEffect? fx;
    }

    readonly string undeadId, skullFXName;
    readonly string[] undeadDebufsId;
    readonly float resurrectionTime, skullSpawnMinTime;
    /// <summary>
    /// Ordered, so that OnBattleUpdate can walk it by index and remove entries on the way.
    /// </summary>
    readonly OrderedDictionary<Crew, CrewInfo> resurrectInfo = [];

    public UndeadCrewAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (undeadId, undeadDebufsId) = (values.Text("undead_id"), values.List("undead_debuffs", '/', true));
        (resurrectionTime, skullFXName, skullSpawnMinTime) =
            (values.Float("resurrection_time"), values.Text("skull_fx_name"), values.Float("skull_spawn_min_time"));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;
    protected override void OnBattleEnded() => StopListening();

    /// <summary>Whether a dead sailor is going to be resurrected.</summary>
    public bool CrewCanBeResurrected(Crew crew) => resurrectInfo.ContainsKey(crew);

    protected override void OnInit()
    {
        resurrectInfo.Clear();
        foreach (var crew in OwnShip.Crew)
        {
            // Sailors with a resurrection of their own are left to that ability, so that nobody is
            // raised by both.
            if (crew.IsDestroyed || crew.HasAbility(CrewAbilityType.Resurection)) continue;
            // No bones while he may still return; OnBattleUpdate switches them on again after he
            // has been replaced.
            crew.SpawnBonesOnDeath = false;
            resurrectInfo[crew] = new();
        }
        Listen(BattleEvents.ShipSectionDestroyed, OnItemDestroyed);
    }

    void OnItemDestroyed(object? item)
    {
        // Other destroyed items are ignored, and so are sailors without an entry, such as those of
        // the enemy.
        if (item is not Crew crew || !resurrectInfo.TryGetValue(crew, out var info)) return;
        info.resurrectTimer = resurrectionTime;
        // The timer is already running, so this skips only the skull. With a resurrection time of
        // 2 and a minimum of 3, the sailor rises without one.
        if (resurrectionTime < skullSpawnMinTime) return;
        info.fx = new(skullFXName);
        var node = crew.GraphNode.CurrentNode;
        info.fx.Attach(node.Anchor, node.Position);
        info.fx.Show();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        // Backwards, so that RemoveAt does not shift entries still to be visited.
        for (var i = resurrectInfo.Count - 1; i >= 0; i--)
        {
            var (crew, info) = resurrectInfo.GetAt(i);
            if (info.resurrectTimer < 0) continue;
            info.resurrectTimer -= deltaTime;
            // A timer that has run out leads to removal in the same pass, so its value cannot be
            // mistaken for the negative mark of a living sailor.
            if (info.resurrectTimer > 0) continue;
            resurrectInfo.RemoveAt(i);
            Raise(crew);
            crew.SpawnBonesOnDeath = true;
            info.fx?.Remove();
        }
    }

    void Raise(Crew dead)
    {
        var undead = (Crew)ItemFactory.CreateItem(Utils.CreateEquipment(CrewTemplateList.Get(undeadId)), null);
        Summoning.Join(undead, dead.BaseSlot!, OwnShip, dead.GraphNode.CurrentNode, BattleLogic, () =>
        {
            foreach (var id in undeadDebufsId)
                if (undead.CreateAbilityFromTemplate(id) is ParamModAbility debuff && debuff.CanBeAppliedTo(undead)) debuff.ApplyTo(undead);
            // Uses up a resurrection that the new unit may itself have, so that it does not rise
            // again.
            undead.ResurrectionAbility?.MarkAsFullyUsed();
        });
    }

    public override string[] GetValuesForLocalization() => [];
}
