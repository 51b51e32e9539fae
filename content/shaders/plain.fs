in vec3 point;
in vec3 inSun;
in vec3 inShade;
out vec4 result;
uniform sampler2D texture1;
uniform float opacity;
uniform vec3 look;

void main()
{
    if (look.z > 0.0 && fract(sin(dot(floor(point * 14.0), vec3(12.99, 78.23, 37.72))) * 43758.5) < look.z) discard;
    result = vec4(mix(inShade, inSun, sunlight(texture1, point, 1.0)), opacity);
}
