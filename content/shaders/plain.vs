// A simplified version of the lighting in model.fs, calculated per vertex instead of per pixel.
in vec3 vertexPosition;
in vec3 vertexNormal;
in vec2 vertexTexCoord;
in vec4 vertexColor;
uniform mat4 mvp, matModel;
uniform vec4 colDiffuse;
uniform vec2 look;
out vec3 point;
out vec3 inSun;
out vec3 inShade;

void main()
{
    vec4 place = vec4(vertexPosition, 1.0);
    point = (matModel * place).xyz;
    gl_Position = mvp * place;

    mat3 turn = mat3(matModel);
    vec3 n = normalize(turn * (vertexNormal / vec3(dot(turn[0], turn[0]), dot(turn[1], turn[1]), dot(turn[2], turn[2]))));
    vec3 own = toLinear(vertexColor.rgb);
    own = mix(own * toLinear(colDiffuse.rgb), own, vertexColor.a) * look.x;
    float facing = dot(n, sunDirection);
    vec3 shade = own * mix(bounceColour, skyColour, n.y * 0.5 + 0.5) * 0.92 + own * lamplight(point, n);
    vec3 sun = shade + own * sunColour * mix(smoothstep(-0.08, 1.0, facing), max(facing, 0.0), 0.5) * smoothstep(-0.02, 0.12, facing);
    vec3 glowing = own * 1.75 + 0.03;
    vec3 hit = own * 2.4 + 0.35;
    float flash = min(look.y * 1.6, 1.0);
    inSun = toScreen(inFog(mix(mix(sun, glowing, vertexTexCoord.x), hit, flash), point));
    inShade = toScreen(inFog(mix(mix(shade, glowing, vertexTexCoord.x), hit, flash), point));
}
