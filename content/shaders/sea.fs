in vec3 point;
in float height;
out vec4 result;
uniform sampler2D texture0;            // noise: cloud, two slopes, cells
uniform sampler2D texture1;            // the sun's depth map
uniform sampler2D texture2;            // height map, seen from above
uniform sampler2D hulls;               // distances to the waterlines of all kinds of hulls, 8 x 4 fields
uniform vec4 ships[16];                // x, z, cosine and sine of the heading
uniform vec4 shipBoxes[16];            // half size of the hull's field, the ship's speed, index of the field plus the share of foam that is gone
uniform int shipCount;
uniform vec3 deep, middle, shoal;
uniform vec4 rings[4];                 // splashes: x, z, radius, strength
uniform float wake;
uniform vec4 course;                   // turns the patterns of the water: cosine, sine, shift
uniform vec2 drift, smallDrift;        // of the two larger patterns of waves

// A position relative to a ship: to starboard and ahead.
vec2 seenFrom(vec4 ship)
{
    vec2 at = point.xz - ship.xy;
    return vec2(at.x * ship.z - at.y * ship.w, at.x * ship.w + at.y * ship.z);
}

float distanceTo(vec2 at, vec4 box)
{
    if (any(greaterThan(abs(at), box.xy + 2.0))) return 9.0;
    float index = floor(box.w);
    vec2 field = vec2(mod(index, 8.0), floor(index / 8.0));
    return textureLod(hulls, (field + clamp(at / box.xy * 0.5 + 0.5, 0.006, 0.994)) / vec2(8.0, 4.0), 0.0).r + length(max(abs(at) - box.xy, 0.0));
}

// The wake of a ship: two crests that spread behind it, froth between them, and a bow wave.
float wakeOf(vec2 at, vec4 box, float noise)
{
    if (box.z <= 0.0) return 0.0;
    vec2 hull = box.xy - 3.0;
    float behind = -at.y - hull.y * .82, side = abs(at.x), width = hull.x * .62 + max(behind, 0.0) * .15;
    float age = clamp(behind / 12.0, 0.0, 1.0), fade = (1.0 - age) * (1.0 - age) * smoothstep(-1.0, .8, behind);
    float arms = falling(0.0, .30 + age * .9, abs(side - width + noise * .5));
    float froth = falling(0.0, width, side) * (1.0 - age);
    float bow = hull.y * .74 - at.y, thrown = falling(0.0, .30, abs(side - hull.x * .18 - bow * .46 + noise * .5)) * smoothstep(-.2, .5, bow) * falling(1.0, 5.5, bow);
    return max(max(arms * .8, froth * .7) * fade, thrown * .8) * box.z;
}

float ringsAt(float noise, vec4 fine)
{
    float foam = 0.0;
    for (int i = 0; i < 4; i++)
    {
        vec4 ring = rings[i];
        if (ring.w <= 0.0) continue;
        // The wave breaks up while it spreads, and its froth dissolves, or it would look like a target.
        float at = length(point.xz - ring.xy) + noise * .45, torn = smoothstep(.3, 1.3, ring.z);
        float lines = falling(.02, .15, abs(at - ring.z)) * smoothstep(torn * .62 - .2, torn * .62, fine.r);
        float froth = falling(ring.z * .2, ring.z * .75, at) * smoothstep(torn * .75 - .25, torn * .75, fine.r);
        foam = max(foam, max(lines, froth * .9) * ring.w);
    }
    return foam;
}

void main()
{
    vec3 toEye = towardsEye(point);
    float far = flatView > 0.5 ? 0.0 : length(eye - point);
    float detail = 1.0 / (1.0 + far * 0.012);
    vec2 at = vec2(-point.x * course.x - point.z * course.y, point.z * course.x - point.x * course.y) + course.zw;

    vec4 slow = texture(texture0, at * 0.055 - drift * time);
    vec4 quick = texture(texture0, (at * 0.115 - smallDrift * time).yx);
#ifndef PLAIN
    vec4 fine = texture(texture0, at * 0.31 + vec2(-.02, .03) * time);
#else
    vec4 fine = quick;
#endif
    vec2 slope = ((slow.yz - .5) * 1.5 + (quick.yz - .5) * 1.1 + (fine.yz - .5) * .55) * detail * vec2(-1.0, 1.0);
    vec3 n = normalize(vec3(slope.x, 1.0, slope.y));
    float crest = (slow.r * .5 + quick.r * .35 + fine.r * .15) * 0.8 + height * .16 + .1;
    float light = sunlight(texture1, vec3(point.x + slope.x * .35, 0.0, point.z + slope.y * .35), 1.0);
    float open = openness(texture2, vec3(point.x, 0.0, point.z), vec3(0), 1.1);
    float noise = (slow.r + fine.r + quick.r) / 1.5 - 1.0, shore = 9.0, wakes = 0.0, foamy = 1.0;
    for (int i = 0; i < shipCount; i++)
    {
        vec2 from = seenFrom(ships[i]);
        // A sinking ship gives way to the foam of others.
        float gone = fract(shipBoxes[i].w), own = distanceTo(from, shipBoxes[i]) + gone * 1.5;
        if (own < shore)
        {
            shore = own;
            foamy = 1.0 - gone;
        }
        wakes = max(wakes, wakeOf(from, shipBoxes[i], noise) * (1.0 - gone));
    }

    vec3 c = mix(deep, middle, smoothstep(.22, .50, crest));
    c = mix(c, shoal, smoothstep(.46, .78, crest) * .75);
    c = mix(c, shoal, max(exp(-max(shore, 0.0) * 1.1) * .45 * foamy, wakes * .6));
    float facing = max(dot(n, sunDirection), 0.0);
    c *= skyColour * .75 * mix(.55, 1.0, open) + sunColour * .62 * mix(.22, 1.0, light) * (.35 + .65 * facing)
#ifndef PLAIN
        + lamplight(point, n) * .6
#endif
        ;

#ifndef PLAIN
    // The sky, reflected at low angles.
    vec3 calm = normalize(vec3(n.x * .45, 1.0, n.z * .45));
    float mirror = .02 + .62 * pow(clamp(1.0 - dot(calm, toEye), 0.0, 1.0), 4.0);
    vec3 sky = mix(skyColour * 1.25 + fog.rgb * .10, skyColour * .95, smoothstep(0.0, .35, reflect(-toEye, calm).y));
    c = mix(c, sky, min(mirror, .34) * mix(.6, 1.0, open));
#endif

    // Thin bright lines that drift and are broken up by noise.
    vec2 lines = vec2(at.x * .060 + at.y * .018, at.y * .150 - at.x * .020) + (slope * vec2(-1.0, 1.0)) * .045;
    float line = falling(.02, .075, texture(texture0, lines + vec2(.004, -.010) * time).a) * smoothstep(.50, .66, slow.r + height * .14) * detail * detail;
    c = mix(c, vec3(.70, .95, .97) * (skyColour * .5 + sunColour * .5 * mix(.3, 1.0, light)), line * .55);

    // Foam: a solid edge at the hull, then bands that move outwards and dissolve.
    float foam = 0.0;
    if (shore < 3.0)
    {
        float edge = shore + noise * .55;
        float phase = fract(shore * 1.7 - time * .35 + noise * .9);
        float band = smoothstep(.0, .06, phase) * (1.0 - smoothstep(.14, .30, phase));
        foam = 1.0 - smoothstep(.12 + wake * .30, .19 + wake * .34, edge);
        foam = max(foam, band * falling(.25, 1.35, edge) * smoothstep(.51, .59, fine.r * .5 + quick.r * .5) * .85);
        // There is no foam above a flooded deck.
        foam *= smoothstep(-.9, -.4, shore) * foamy;
    }
    float cap = smoothstep(.60, .84, crest + (fine.r - .5) * .35) * detail * wake;
#ifndef PLAIN
    foam = max(foam, cap * (.25 + .75 * falling(0.0, .30, fine.a)) * smoothstep(.42, .62, fine.r));
#else
    foam = max(foam, cap * .2);    // without fine noise the crests would look like large white patches
#endif
    foam = max(foam, ringsAt(noise, fine));
    // Fresh wakes are solid. Older ones become thin and drift apart.
    float lace = falling(0.0, .30, fine.a) * smoothstep(.40, .62, quick.r) * .5 + smoothstep(.35, .75, fine.r) * .45;
    foam = max(foam, wakes * mix(lace, 1.0, wakes * wakes));
    c = mix(c, vec3(.93, .98, 1.0) * (skyColour * .55 + sunColour * .52 * mix(.25, 1.0, light)), clamp(foam, 0.0, 1.0) * .94);

#ifdef FINE_SEA
    // The glitter uses its own light direction, since in an orthographic view the sun is never reflected.
    // It is smoother than its texture: single bright pixels would look like faults in the picture.
    vec4 one = texture(texture0, at * .24 + vec2(.02, .015) * time, 1.6), two = texture(texture0, at.yx * .21 - vec2(.02, .022) * time, 1.6);
    vec3 facet = normalize(vec3(slope.x * .8 - (one.y - .5) * 1.1 - (two.y - .5) * 1.1, 1.0, slope.y * .8 + (one.z - .5) * 1.1 + (two.z - .5) * 1.1));
    vec3 lamp = flatView > 0.5 ? normalize(mix(reflect(-toEye, vec3(0, 1, 0)), sunDirection, .30)) : normalize(vec3(-sunDirection.x * .55, .42, -sunDirection.z * 1.3));
    float spark = pow(max(dot(reflect(-toEye, facet), lamp), 0.0), 70.0);
    float where = flatView > 0.5 ? smoothstep(.56, .66, quick.r) * smoothstep(.50, .60, slow.r) : smoothstep(.45, .6, quick.r);
    c += sunColour * smoothstep(.70, .98, spark) * light * .35 * (1.0 - foam) * where;
#endif
    result = vec4(toScreen(inFog(c, point)), 1.0);
}
