out vec4 result;

#ifdef FADING
uniform float dissolved;

void main()
{
    if (isDissolved(dissolved, gl_FragCoord.xy)) discard;
    result = vec4(1.0);
}
#else
// Separate, since a shader that may leave out pixels is slower.
void main() { result = vec4(1.0); }
#endif
