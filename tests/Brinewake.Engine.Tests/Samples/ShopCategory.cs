/*
 * Lists the shop categories; their numbers index the containers of ShopDialog.
 */
namespace Brinewake.Engine.Tests.Samples;

public enum ShopCategory { Soft, Hard, Everyday }
