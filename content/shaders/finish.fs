in vec2 fragTexCoord;
out vec4 result;
uniform sampler2D texture0;
uniform sampler2D blurred;
uniform float bloom, vignette;

void main()
{
    vec3 c = texture(texture0, fragTexCoord).rgb, soft = texture(blurred, fragTexCoord).rgb;
    float bright = smoothstep(.72, 1.0, max(soft.r, max(soft.g, soft.b)));
    c = 1.0 - (1.0 - c) * (1.0 - soft * bright * bloom);
    c = mix(vec3(dot(c, vec3(.3, .59, .11))), c, 1.08);
    vec2 q = fragTexCoord - .5;
    c *= 1.0 - vignette * smoothstep(.25, .95, dot(q, q) * 2.2);
    result = vec4(c, 1.0);
}
