/*
 * Copies log entries to the developer console and passes the first line of warnings and errors to
 * the console controller. OnCreated hooks the log and the start of battles; each start subscribes
 * OnBattleEnded, which announces the winner and runs ReturnSoon to leave the battle after a delay.
 * OnFrame checks the open scenes to switch the back button and battle lines, and to add the
 * cheats.
 */
using Brinewake.Lobby.Developers.Logging;
using Console = Brinewake.Core.Developers.Logging.Console;

namespace Brinewake.Lobby.Developers;

/// <summary>A bar above all tools with a back button, the latest log entry and the frame rate.</summary>
public sealed class WorkshopBar : Component
{
    const float SecondsAfterBattle = 4;
    Workshop? workshop;
    /// <summary>
    /// OnFrame makes a new copy whenever this one is null or no longer exists.
    /// </summary>
    SceneObject? cheats;

    public required SceneObject back, profiler, battleLines;
    public required ConsoleController console;

    void Construct(Workshop? workshop) => this.workshop = workshop;

    protected override void OnCreated()
    {
        profiler.Active = false;
        World.Log.Written += OnLog;
        UndoLater(() => World.Log.Written -= OnLog);
        this.Listen(GlobalEvents.BattleStarted, () => BattleEventManager.Subscribe(BattleEvents.BattleEnded, OnBattleEnded));
    }

    void OnLog(LogKind kind, string text)
    {
        if (kind == LogKind.Error) Console.Error(text);
        else if (kind == LogKind.Warning) Console.Warning(text);
        else Console.Info(text);
        if (kind != LogKind.Info) Tell(text.Split('\n')[0]);
    }

    public void Tell(string text) => console.OnConsoleLogEventHandler(new() { Text = text });

    /// <summary>
    /// Goes on only if battleParameters is set and its breakOnBattleEnd is false; null also stops
    /// here.
    /// </summary>
    void OnBattleEnded(object? victory)
    {
        // Normal battles of the player continue by themselves.
        if (UserProfile.battleParameters is not { breakOnBattleEnd: false }) return;
        Tell($"{(victory is true ? "The player's" : "The enemy's")} ship has won: {BattleLogic.Instance.EndType}");
        Run(ReturnSoon(World.Scenes.Open[0]));
    }

    IEnumerator<Wait> ReturnSoon(SceneObject battle)
    {
        yield return Wait.Seconds(SecondsAfterBattle);
        // The battle may have been left during the wait; returning then would clear the parameters
        // and leave whatever scene is open now.
        if (battle.Destroyed) yield break;
        UserProfile.battleParameters = null;
        if (workshop is { IsGame: true }) World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        else Return();
    }

    protected override void OnFrame(float seconds)
    {
        // With no scene open the pattern fails, so the button is hidden.
        back.Active = World.Scenes.Open is [var scene, ..] && scene.Get<ToolPage>() == null;
        battleLines.Active = BattleLogic.DoesInstanceExist();
        // The cheats need services of the lobby scene.
        if (workshop is { IsGame: true } && World.Scenes.Open is [var lobby, ..] && lobby.Name == "LobbyScene" && !cheats.Exists())
            cheats = World.Templates.Copy("developers/cheats", lobby);
    }

    public void Return() => workshop?.Return();
    public void ToggleProfiler() => profiler.Active = !profiler.Active;
}
