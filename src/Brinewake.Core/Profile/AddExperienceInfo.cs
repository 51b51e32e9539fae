namespace Brinewake.Core.Profile;

/// <summary>The effect of added experience, for animating a bar: experience and threshold before and after.</summary>
public readonly record struct AddExperienceInfo((int Experience, int Threshold) Before, (int Experience, int Threshold) After,
    bool IsLevelUp, bool IsMaxLevel);
