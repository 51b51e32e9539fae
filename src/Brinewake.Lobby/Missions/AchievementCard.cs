/*
 * Reads its values from the stage that Data.templateId names, so a record with another id turns
 * the same card into another stage. SetData lets the base class update the card first and then
 * lights the stars.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>The current stage of an achievement, with a star for each completed stage.</summary>
public sealed class AchievementCard : AbstractMissionCard
{
    public required SceneObject levelContainer;
    public required Template<AchievementLevelMarker> levelTemplate;

    AchievementTemplate Stage => AchievementTemplateList.Get(Data.templateId);
    public string BaseTemplateId => Stage.BaseId;

    protected override TaskType TaskType => TaskType.Achievement;
    protected override AbstractMissionTemplate Template => Stage;
    /// <summary>
    /// A yes-or-no condition counts to 1, the others to the argument of the stage.
    /// </summary>
    protected override int TargetValue => MissionBaseConditionTemplateList.Get(Stage.baseConditionId).isBool ? 1 : Stage.baseConditionArg;
    protected override string Description => Stage.GetDescription();
    protected override (MissionTargetScreen, Dialog) Place => (Stage.targetScreen, Stage.targetDialog);
    protected override RewardSummary GetReward() => new(Stage.rewardTag);

    public override void SetData(MissionData data)
    {
        base.SetData(data);
        var stages = AchievementTemplateList.GetAchievementWithStages(BaseTemplateId);
        while (levelContainer.Children.Length < stages.Count) levelTemplate.Copy(levelContainer);
        // Needs the State that base.SetData has just worked out. On the third of four stages the
        // index is 2, so two stars are lit; once State is Complete, all four are.
        var behind = State == MissionCardState.Complete ? stages.Count : stages.FindIndex(stage => stage.id == data.templateId);
        for (var i = 0; i < stages.Count; i++) levelContainer.Children[i].Get<AchievementLevelMarker>()!.completed.Active = i < behind;
    }
}
