/*
 * Holds the discount in percent that shop cards show.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class SalesController { public int Discount = 20; }
