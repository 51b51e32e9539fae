namespace Brinewake.Core.Rating;

/// <summary>The prompts that a "rate me" row can show.</summary>
public enum DialogType
{
    [Name("rate_me")] rate_me,
    [Name("social")] social,
}
