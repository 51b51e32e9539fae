namespace Brinewake.Presentation.Sailors;

/// <summary>The captain at the wheel.</summary>
public sealed class CaptainBattleModel : Component
{
    public enum CaptainAnimationState { Idle, WheelToLeft, WheelToRight, Win, Surrender }

    /// <summary>Called once a change of tactics has been shouted; only then does the ship obey.</summary>
    public Action? onChangeTacticCommandExecuted;
    public string TemplateId { get; set; } = "";

    public void SetAnimatorSpeed(float value) { }
    public void ShowCaptainModel(bool value) { }
    public void UpdateClothColor(bool isAlly) { }
}
