/*
 * Shows one section at a time, chosen by the argument at opening or later by OpenDailyTasks and
 * OpenAchievements. Init picks the type, then Activate opens its section and hands GoTo to the
 * section's mission list, which calls it to lead the player to a task's place. CurrentSectionType
 * and selectedMissionList are set together: the first decides whether a points container is
 * offered, the second which list Deactivate shuts down.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>Today's tasks and the achievements, on two tabs.</summary>
public sealed class MissionsDialog : WindowDialog, ITaskPointsCounter
{
    public sealed record Settings(TaskType type);

    public sealed class SectionInfo
    {
        public TaskType type;
        public required SceneObject container;
        public required IMissionList missionList;
        public required Rect buttonBackground;
    }

    IMissionList? selectedMissionList;

    public required SectionInfo[] sections;
    public required TopDataPanel.ResourceContainer dailyTaskPointsContainer;
    public TaskType defaultType = TaskType.DailyTask;
    public PaintKey bgButtonSelected = "tab.on", bgButtonNotSelected = "tab";

    public TaskType CurrentSectionType { get; private set; }
    /// <summary>
    /// Null while achievements are open, so callers must expect no container.
    /// </summary>
    public TopDataPanel.ResourceContainer? DailyTaskPointsContainer => CurrentSectionType == TaskType.DailyTask ? dailyTaskPointsContainer : null;

    public override void Init(object? obj, Action onInitComplete)
    {
        // Any argument other than Settings, null included, falls back to defaultType.
        CurrentSectionType = obj is Settings settings ? settings.type : defaultType;
        base.Init(obj, onInitComplete);
    }

    public override void Activate()
    {
        base.Activate();
        OpenTaskTypeContainer(CurrentSectionType);
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.HideNamePanel();
    }

    public void OpenDailyTasks() => OpenTaskTypeContainer(TaskType.DailyTask);
    public void OpenAchievements() => OpenTaskTypeContainer(TaskType.Achievement);

    void OpenTaskTypeContainer(TaskType type)
    {
        CurrentSectionType = type;
        foreach (var section in sections)
        {
            var isSelected = section.type == type;
            section.container.Active = isSelected;
            section.buttonBackground.Paint = isSelected ? bgButtonSelected : bgButtonNotSelected;
            if (isSelected) selectedMissionList = section.missionList;
        }
        // Runs after the loop, so the section's container is already active when its list starts.
        selectedMissionList?.Activate(GoTo);
    }

    /// <summary>If the place is locked, a message explains why and the dialog stays open.</summary>
    void GoTo(MissionTargetScreen screen, Dialog dialog)
    {
        // None means that the target is a dialog, so there is no screen to check.
        if (screen != MissionTargetScreen.None && !CanScreenBeChanged(screen)) return;
        TryToDeactivate();
        if (screen != MissionTargetScreen.None) LobbyUI.Instance.OpenMissionScreen(screen);
        else DialogController.OpenDialog(new(dialog));
    }

    public override void Deactivate()
    {
        selectedMissionList?.Deactivate();
        base.Deactivate();
        // Called last, once the list and the base class have shut down.
        onCloseAction?.Invoke();
    }
}
