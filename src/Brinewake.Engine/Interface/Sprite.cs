/*
 * Identifies a sprite by Key; records with equal keys compare equal.
 */
namespace Brinewake.Engine.Interface;

public sealed record Sprite(string Key);
