in vec2 fragTexCoord;
out vec4 result;
uniform vec3 viewRight, viewUp;
uniform vec3 zenith, horizon, sunGlow;

void main()
{
    vec2 at = vec2(fragTexCoord.x, 1.0 - fragTexCoord.y) * 2.0 - 1.0;
    vec3 towards = normalize(viewDirection + viewRight * at.x + viewUp * at.y);
    float up = max(towards.y, 0.0);
    // Without a third, pale colour the transition from blue to peach would be grey.
    vec3 c = mix(horizon, mix(zenith, vec3(.72, .93, 1.0), .62), smoothstep(0.0, .13, up));
    c = mix(c, zenith, smoothstep(.06, .62, up));
    float sun = max(dot(towards, normalize(sunDirection)), 0.0);
    c += sunGlow * (pow(sun, 6.0) * .35 + pow(sun, 40.0) * .45 + smoothstep(.9985, .9990, sun));
    result = vec4(c, 1.0);
}
