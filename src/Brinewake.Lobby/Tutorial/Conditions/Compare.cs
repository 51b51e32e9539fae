/*
 * Names the relation that Comparing.Holds tests, read from its first number to its second.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public enum Compare { Less, Equals, More }
