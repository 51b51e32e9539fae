/*
 * Keeps a task's state before and after the battle and shows the change: Init starts the row at
 * the old value, the caller moves the bar with ShowProgress between Before and Now, and ShowResult
 * then sets the final text.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>One daily task with its progress from the battle.</summary>
public sealed class DebriefingDailyTask : Component
{
    DailyTaskData oldData = null!, newData = null!;

    public required SceneObject panel;
    public required Image icon;
    public required Text descriptionText, valueText;
    public required Bar progressBar;

    /// <summary>
    /// Both shares use the new target. The cast avoids integer division: 3 of 5 gives 0.6, not 0.
    /// </summary>
    public float Before => (float)oldData.value / newData.TargetValue;
    public float Now => (float)newData.value / newData.TargetValue;

    public void Init(DailyTaskData oldData, DailyTaskData newData)
    {
        (this.oldData, this.newData) = (oldData, newData);
        descriptionText.Value = newData.GetDescription();
        valueText.Value = $"{oldData.value} / {newData.TargetValue}";
        ShowProgress(Before);
        ResourcesManager.ItemsIconsFactory.GetAchievementIconAsync(newData.template.iconName, sprite =>
        {
            // The icon may arrive after the row is gone.
            if (this.Exists()) icon.Sprite = sprite;
        });
    }

    public void ShowProgress(float share) => progressBar.Value = share;

    public void ShowResult()
    {
        var done = newData.value >= newData.TargetValue;
        valueText.Value = done ? Localization.Instance.Get("label_complete") : $"{newData.value} / {newData.TargetValue}";
        if (done) (panel.Rect!.Paint, progressBar.Rect.Paint) = ("task.ready", "bar.done");
    }
}
