namespace Brinewake.Battle.Graph;

/// <summary>How a sailor at one of a gun's places contributes.</summary>
public enum ItemParam { Accuracy, Reload }
