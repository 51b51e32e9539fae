namespace Brinewake.Lobby.Tutorial.Conditions;

/// <summary>Something that must hold before a step, a sequence or a hint begins. Asking changes nothing.</summary>
public interface IRunCondition { bool Check(); }
