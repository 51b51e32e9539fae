in vec3 point;
in vec3 inSun;
in vec3 inShade;
out vec4 result;
uniform sampler2D texture1;
uniform float opacity;

void main()
{
    result = vec4(mix(inShade, inSun, sunlight(texture1, point, 1.0)), opacity);
}
