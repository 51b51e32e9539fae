uniform vec3 sunDirection, sunColour, skyColour, bounceColour;
uniform vec3 eye, viewDirection;
uniform vec4 fog;          // colour, density
uniform float flatView;    // 1 for an orthographic view
uniform float time;
uniform mat4 sunView;
uniform vec4 heightBox;    // x, z, size, upper limit of the height map

const float heightRange = 12.0;

// From 1 at the low edge to 0 at the high one. smoothstep must not be called with its edges reversed.
float falling(float low, float high, float x) { return 1.0 - smoothstep(low, high, x); }

vec3 toLinear(vec3 c) { return c * c * (c * 0.305306011 + 0.682171111) + c * 0.012522878; }

// Compresses bright light slightly, then converts to sRGB.
vec3 toScreen(vec3 c)
{
    c = max(c, 0.0);
    c = c * (1.0 + c * 0.18) / (1.0 + c * 0.62) * 1.12;
#ifdef PLAIN
    // An approximation that avoids a power function for each pixel.
    c = sqrt(c);
    return c * (1.138 - 0.138 * c);
#else
    return pow(c, vec3(1.0 / 2.2));
#endif
}

// Whether a model that is partly dissolved leaves out this pixel in the depth maps, so that its shadow fades.
bool isDissolved(float share, vec2 pixel)
{
    return share > 0.0 && fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715)))) < share;
}

uniform vec4 lampPlaces[16];      // position, range
uniform vec4 lampColours[16];
uniform int lampsNear;            // a bit for each lamp that reaches the object

// Light from lamps, fires and flashes. Half of it also reaches surfaces that face away.
vec3 lamplight(vec3 point, vec3 normal)
{
    vec3 light = vec3(0);
    for (int i = 0; (lampsNear >> i) != 0; i++)
    {
        if ((lampsNear >> i & 1) == 0) continue;
        vec3 way = lampPlaces[i].xyz - point;
        float far = length(way), near = max(1.0 - far / lampPlaces[i].w, 0.0);
        light += lampColours[i].rgb * near * near * (0.5 + 0.5 * dot(normal, way) / max(far, 0.001));
    }
    return light;
}

vec3 towardsEye(vec3 point) { return flatView > 0.5 ? -viewDirection : normalize(eye - point); }

vec3 inFog(vec3 c, vec3 point)
{
    float far = length(point - eye);
    return mix(c, fog.rgb, (1.0 - exp(-pow(far * fog.w, 1.5))) * (1.0 - flatView));
}

float sunlight(sampler2D map, vec3 point, float facing)
{
#ifdef SHADOWS
    vec3 at = (sunView * vec4(point, 1.0)).xyz * 0.5 + 0.5;
    if (any(lessThan(at, vec3(0.001))) || any(greaterThan(at, vec3(0.999)))) return 1.0;
    vec2 texel = 1.0 / vec2(textureSize(map, 0));
    float bias = 0.0008 + 0.0016 * (1.0 - facing);
#ifdef SOFT_SHADOWS
    float light = 0.0;
    for (int i = -1; i <= 1; i++)
        for (int j = -1; j <= 1; j++) light += step(at.z - bias, texture(map, at.xy + vec2(i, j) * texel * 1.2).r);
    return light / 9.0;
#else
    return step(at.z - bias * 2.0, texture(map, at.xy).r);
#endif
#else
    return 1.0;
#endif
}

// Ambient shading from the height map: surrounding objects block part of the light.
float openness(sampler2D heights, vec3 point, vec3 normal, float reach)
{
#ifdef CONTACT_SHADE
    vec2 at = (point.xz + normal.xz * 0.10 - heightBox.xy) / heightBox.z;
    if (any(lessThan(at, vec2(0.01))) || any(greaterThan(at, vec2(0.99)))) return 1.0;
    const vec2 around[8] = vec2[8](vec2(1, 0), vec2(.7, .7), vec2(0, 1), vec2(-.7, .7), vec2(-1, 0), vec2(-.7, -.7), vec2(0, -1), vec2(.7, -.7));
    float closed = 0.0;
    for (int i = 0; i < 8; i++)
    {
        float radius = reach * ((i & 1) == 0 ? 1.0 : 0.5);
        float above = heightBox.w - heightRange * texture(heights, at + around[i] * radius / heightBox.z).r - point.y - 0.03;
        closed += clamp(above * 2.2, 0.0, 1.0) * (1.0 - smoothstep(1.0, 3.2, above) * 0.65);
    }
    return 1.0 - closed / 8.0 * 0.72;
#else
    return 1.0;
#endif
}
