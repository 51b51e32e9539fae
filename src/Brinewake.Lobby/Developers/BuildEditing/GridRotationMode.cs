/*
 * Defines a three-way choice between no rotation, left and right, with None as the default value.
 */
namespace Brinewake.Lobby.Developers.BuildEditing;

public enum GridRotationMode { None, Left, Right }
