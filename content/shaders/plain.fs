in vec3 point;
in vec3 inSun;
in vec3 inShade;
out vec4 result;
uniform sampler2D texture1;
uniform float opacity;
uniform vec3 look;

void main()
{
    if (isDissolved(look.z, gl_FragCoord.xy)) discard;
    result = vec4(mix(inShade, inSun, sunlight(texture1, point, 1.0)), opacity);
}
