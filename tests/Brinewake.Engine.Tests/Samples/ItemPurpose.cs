/*
 * Lists the purposes that an ItemType can have.
 */
namespace Brinewake.Engine.Tests.Samples;

public enum ItemPurpose { Cannon, Shooting, Boarding, Defense }
