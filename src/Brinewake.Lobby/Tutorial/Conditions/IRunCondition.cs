namespace Brinewake.Lobby.Tutorial.Conditions;

/// <summary>A condition for starting a step, a sequence or a hint. Checking it has no side effects.</summary>
public interface IRunCondition { bool Check(); }
