in vec3 point;
in vec3 normal;
in vec4 paint;
in vec2 surface;
out vec4 result;
uniform sampler2D texture1;    // the sun's depth map
uniform sampler2D texture2;    // height map, seen from above
uniform vec4 colDiffuse;       // colour of the side
uniform float opacity;
uniform vec2 look;             // brightness, flash

void main()
{
    vec3 n = normalize(normal), toEye = towardsEye(point);
    vec3 own = toLinear(paint.rgb);
    own = mix(own * toLinear(colDiffuse.rgb), own, paint.a) * look.x;

    float facing = dot(n, sunDirection);
    float light = sunlight(texture1, point + n * 0.03, max(facing, 0.0)) * smoothstep(-0.02, 0.12, facing);
    float open = openness(texture2, point, n, 0.42);
    // Half-wrapped lighting makes round shapes look soft.
    float soft = mix(smoothstep(-0.08, 1.0, facing), max(facing, 0.0), 0.5);
    vec3 c = own * (sunColour * soft * light + mix(bounceColour, skyColour, n.y * 0.5 + 0.5) * open + lamplight(point, n));

    float glow = surface.x, gloss = surface.y;
    float shine = pow(max(dot(n, normalize(toEye + sunDirection)), 0.0), mix(10.0, 70.0, gloss));
    c += sunColour * light * shine * gloss * mix(0.25, 0.9, gloss) * mix(vec3(1.0), own * 2.5, 0.4);
    // Clamped, since rounding can take the product of two unit vectors above 1, and a power of a negative number is undefined: it left black pixels.
    c += skyColour * pow(clamp(1.0 - dot(n, toEye), 0.0, 1.0), 3.0) * (0.10 + 0.5 * gloss) * open;
    // A sharp reflection of the sky makes the surface look like metal.
    float mirrored = reflect(-toEye, n).y;
    c += (skyColour * .9 + own * .8) * smoothstep(.30, .42, mirrored) * falling(.62, .80, mirrored) * max(gloss - .3, 0.0) * .55 * open;
    c = mix(c, own * 1.75 + 0.03, glow);
    // Hits brighten their own colours, so that both crews can be told apart in a melee.
    c = mix(c, own * 2.4 + 0.35, min(look.y * 1.6, 1.0));
    result = vec4(toScreen(inFog(c, point)), opacity);
}
