/*
 * Selects a layer's tone: AddStrike takes Noise from dice, others from an Oscillator.
 */
namespace Brinewake.Desktop.Audio;

enum Wave { Sine, Triangle, Saw, Square, Noise, Pluck, Voice }
