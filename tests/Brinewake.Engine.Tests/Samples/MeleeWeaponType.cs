/*
 * Lists the melee weapons, with None as the default value.
 */
namespace Brinewake.Engine.Tests.Samples;

public enum MeleeWeaponType { None, Knife, Sabre, Rifle }
