in vec2 fragTexCoord;      // twice the kind and the seed, plus the position from 0.5 to 1.5
in vec4 fragColor;
out vec4 result;
uniform sampler2D noise;
uniform vec3 sunInView;

void main()
{
    // With several samples per pixel, coordinates at the edges lie slightly outside.
    vec2 cell = floor(fragTexCoord / 2.0), at = clamp(fragTexCoord - 2.0 * cell - .5, 0.0, 1.0);
    float kind = cell.x, seed = cell.y * .137;
    vec2 p = at * 2.0 - 1.0;
    float r = length(p), alpha = 0.0, added = 0.0;
    vec4 n = texture(noise, at * .35 + seed);
    vec3 c = fragColor.rgb;

    if (kind < 0.5)        // a puff, shaded like a rough sphere
    {
        alpha = 1.0 - smoothstep(.74, .86, r + (n.r - .5) * .55);
        vec3 normal = vec3(p * .95 + (n.yz - .5) * .9, sqrt(max(0.0, 1.0 - r * r)));
        float light = dot(normalize(normal), sunInView) * .5 + .5;
        light = mix(smoothstep(.42, .52, light) * .45 + smoothstep(.74, .82, light) * .45 + .05, light, .35);
        c = mix(c * vec3(.56, .60, .76), min(c * 1.04, vec3(1)), light);
    }
    else if (kind < 1.5)   // a glow
    {
        alpha = pow(max(0.0, 1.0 - r), 2.2);
        added = 1.0;
    }
    else if (kind < 2.5)   // a flash with spikes
    {
        float turn = atan(p.y, p.x) + seed * 9.0;
        float point = .40 + .52 * pow(abs(cos(turn * 3.5)), 3.0) * (.7 + .3 * sin(turn * 2.0));
        alpha = 1.0 - smoothstep(point * .94, point, r);
        c = mix(vec3(1.0, .98, .82), c, smoothstep(point * .28, point * .75, r));
        added = .25;
    }
    else if (kind < 3.5)   // a drop or a spark
    {
        alpha = 1.0 - smoothstep(.82, .95, r);
        c = mix(c, vec3(1.0), smoothstep(.1, .7, dot(vec3(p, sqrt(max(0.0, 1.0 - r * r))), sunInView)) * .8);
    }
    else if (kind < 4.5)   // a jet of water
    {
        // It becomes thinner towards its tip and tears instead of fading evenly.
        float torn = mix(.25, .86, fragColor.a);
        r = length(vec2(p.x * p.x, p.y * mix(1.0, 1.9, at.x)));
        alpha = (1.0 - smoothstep(torn - .16, torn, r + (n.r - .5) * .75 + (n.g - .5) * .3)) * mix(.72, .95, at.x);
        c = mix(vec3(.50, .82, .93), mix(c, vec3(1.0), .6), smoothstep(.15, .75, at.x + (n.g - .5) * 1.1));
    }
    else if (kind < 5.5) alpha = 1.0 - smoothstep(.86, 1.0, abs(p.y));   // a segment of a line or a trail
    else if (kind < 6.5)   // a flame, round at the bottom, with a moving tip
    {
        float side = abs(p.y - sin(at.x * 4.0 + seed * 23.0) * .3 * at.x) / (1.95 * sqrt(at.x) * (1.0 - at.x) + .001);
        alpha = 1.0 - smoothstep(.9, 1.0, side + (n.r - .5) * .3);
        float heart = side + at.x * 1.1;
        c = mix(vec3(1.0, .97, .72), mix(vec3(1.0, .80, .27), c, smoothstep(.85, .95, heart)), smoothstep(.45, .55, heart));
        added = .25;
    }
    else if (kind < 7.5) alpha = 1.0 - smoothstep(.35, 1.0, abs(p.y) / (1.001 - p.x * p.x));   // a gust of wind, thin at both ends
    else alpha = pow(max(0.0, 1.0 - r), 1.5);   // mist, which never gets brighter than its colour where it overlaps

    alpha *= fragColor.a;
    result = vec4(c * alpha, alpha * (1.0 - added));
}
