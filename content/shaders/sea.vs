in vec3 vertexPosition;
uniform mat4 mvp;
uniform vec2 centre;       // the mesh follows the camera
uniform float swell;
uniform vec4 ships[16];    // as in sea.fs
uniform float shipHeights[16];
uniform int shipCount;
out vec3 point;
out float height;

float wave(vec2 p)
{
    return sin(dot(p, vec2(-.62, .38)) + time * .9) * .5 + sin(dot(p, vec2(.35, .83)) * 1.3 + time * 1.1) * .3 + sin(dot(p, vec2(-.95, -.5)) * 1.9 + time * 1.5) * .2;
}

void main()
{
    point = vertexPosition + vec3(centre.x, 0.0, centre.y);
    height = wave(point.xz);
    point.y += height * swell;
    // The ships move with longer waves. The sea follows them, as otherwise their keels would rise out of it.
    if (flatView < 0.5)
        for (int i = 0; i < shipCount; i++) point.y += shipHeights[i] * falling(10.0, 25.0, distance(point.xz, ships[i].xy));
    gl_Position = mvp * vec4(point, 1.0);
}
