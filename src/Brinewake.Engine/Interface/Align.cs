/*
 * Four alignments in one byte; Stretch is the default value.
 */
namespace Brinewake.Engine.Interface;

public enum Align : byte { Stretch, Start, Center, End }
