namespace Brinewake.Core.Profile;

/// <summary>What added experience did, for a bar that fills: experience and threshold before and after.</summary>
public readonly record struct AddExperienceInfo((int Experience, int Threshold) Before, (int Experience, int Threshold) After,
    bool IsLevelUp, bool IsMaxLevel);
