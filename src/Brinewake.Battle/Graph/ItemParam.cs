namespace Brinewake.Battle.Graph;

/// <summary>What a sailor does for a gun from one of its places.</summary>
public enum ItemParam { Accuracy, Reload }
