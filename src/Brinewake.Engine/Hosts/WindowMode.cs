/*
 * Three window modes in one byte; Window is the default value.
 */
namespace Brinewake.Engine.Hosts;

public enum WindowMode : byte { Window, Borderless, Fullscreen }
