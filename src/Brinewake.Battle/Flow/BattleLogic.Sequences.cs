/*
 * Links the battles of a raid or armada and handles leaving one. LoadCarriedState runs as
 * CreateShips adds each ship, AfterInitLogic once the rules exist, and SaveRaid or SaveArmada
 * after the end. ExitBattle, after a possible question, goes through ForceExitBattle and
 * CloseCurtain to Leave, which either stores the next parameters and calls Reinit in the same
 * scene or loads the lobby. Both CloseCurtain and Leave consult IsRaidInProgress, so
 * isStopRaidOnLose has to be settled before them.
 */
namespace Brinewake.Battle.Flow;

/// <summary>Carries ships and their damage from battle to battle in raids and armadas.</summary>
public sealed partial class BattleLogic
{
    bool isStopRaidOnLose;

    static bool IsArmadaInProgress => UserProfile.currentBattleType == BattleType.Armada && UserProfile.ArmadaManager is { IsEnded: false };

    bool IsRaidInProgress
    {
        get
        {
            if (UserProfile.currentBattleType != BattleType.Raid || UserProfile.RaidManager is not { IsEnded: false }) return false;
            // After a victory the setting decides directly; after a defeat isStopRaidOnLose does,
            // as the player may have overridden the setting in ExitBattle.
            return UserProfile.isWinLastBattle ? !RaidSettings.Instance.isStopAfterVictory : !isStopRaidOnLose;
        }
    }

    static void LoadCarriedState(Ship ship)
    {
        if (UserProfile.currentBattleType == BattleType.Armada) UserProfile.ArmadaManager?.LoadData(ship);
        else if (UserProfile.currentBattleType != BattleType.Raid) return;
        else if (ship.IsEnemy) UserProfile.RaidManager?.LoadEnemyShip(ship);
        else UserProfile.RaidManager?.LoadPlayerShip(ship);
    }

    void AfterInitLogic()
    {
        // The winner of the last battle is the ship that SaveArmada stored, so only its damage
        // goes into the new rules.
        if (UserProfile.currentBattleType == BattleType.Armada)
            UserProfile.ArmadaManager?.ApplyShipDamageToLogic(UserProfile.isWinLastBattle ? MyShip : EnemyShip, battleLogic!);
        if (UserProfile.currentBattleType == BattleType.Raid)
        {
            UserProfile.RaidManager?.PreparePlayerShipToRaidBattle(MyShip, battleLogic!);
            UserProfile.RaidManager?.PrepareEnemyShipToRaidBattle(EnemyShip, battleLogic!);
            // Raid battles get no amulet or faction abilities here; an armada goes on and does.
            return;
        }
        var profile = UserProfile.Instance;
        var amulets = profile?.amuletsStorage?.GetShipAmulets(MyShip.Data.id, AmuletStorageType.Default) ?? [];
        foreach (var ability in AmuletsTemplateList.AbilitiesOf(amulets)) MyShip.AddBattleAbility(ability, null);
        if (profile?.factionData is not { IsFactionEventActive: true } faction) return;
        foreach (var ability in FactionsList.Get(faction.factionId).battleAbilities) MyShip.AddBattleFactionAbility(ability, null);
    }

    public void SaveRaid(bool isVictory)
    {
        if (UserProfile.currentBattleType != BattleType.Raid || UserProfile.RaidManager is not { } raid) return;
        // Has to come before saving, or a winner lost after the end would be stored as lost.
        winnerAtEnd?.RestoreIfLost();
        raid.SavePlayerShip(MyShip, battleLogic!.GetShipDamageInfo(true));
        // After a victory only my ship is stored; after a defeat the enemy is too.
        if (!isVictory) raid.SaveEnemyShip(EnemyShip, battleLogic.GetShipDamageInfo(false));
    }

    /// <summary>Saves the winner for the next battle, without damage received after the end.</summary>
    public void SaveArmada(bool isVictory)
    {
        winnerAtEnd?.RestoreIfLost();
        UserProfile.ArmadaManager!.SaveData(isVictory ? MyShip : EnemyShip, battleLogic!.GetShipDamageInfo(isVictory));
    }

    // ---- leaving

    static bool AsksBeforeExit =>
        UserProfile.currentBattleType == BattleType.Raid && !UserProfile.isWinLastBattle && UserProfile.RaidManager is { IsEnded: false }
            && RaidSettings.Instance.isContinueRequestAfterLose;
    /// <summary>Whether ExitBattle leaves without anything else being shown in this battle.</summary>
    public bool ExitsAtOnce => !IsExitDelayed && !AsksBeforeExit;

    public void ExitBattle()
    {
        if (IsExitDelayed) return;
        // The setting holds unless the player answers the question: going on sets this to false
        // even if the setting is true.
        isStopRaidOnLose = RaidSettings.Instance.isStopAfterLose;
        if (!AsksBeforeExit || UI is not { } ui) ForceExitBattle();
        else ui.AskToContinueRaid(goesOn =>
        {
            isStopRaidOnLose = !goesOn;
            ForceExitBattle();
        });
    }

    public void ForceExitBattle()
    {
        IsExitDelayed = false;
        CloseCurtain(Leave);
    }

    /// <summary>Hides this battle before the next one or the lobby is loaded.</summary>
    public void CloseCurtain(Action callback)
    {
        if (UI is not { } ui)
        {
            // Without a UI there is no fade to wait for.
            callback();
            return;
        }
        ui.ChangeCurtain(IsArmadaInProgress || IsRaidInProgress ? CurtainType.Simple : CurtainType.Default);
        ui.FadeIn(callback);
    }

    void Leave()
    {
        if (IsRaidInProgress) OnBattleReady(UserProfile.RaidManager!.NextBattleParameters);
        else if (IsArmadaInProgress) OnBattleReady(UserProfile.ArmadaManager!.NextBattleParameters);
        else
        {
            UserProfile.battleParameters = null;
            World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        }
    }

    void OnBattleReady(BattleParameters parameters)
    {
        // Set before Reinit, which would otherwise start again with the parameters of the finished
        // battle.
        UserProfile.battleParameters = parameters;
        Reinit();
    }
}
