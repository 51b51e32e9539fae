/*
 * Selects how Rect arranges children; Box, the default, uses their anchors.
 */
namespace Brinewake.Engine.Interface;

public enum Stack : byte { Box, Row, Column, Grid }
