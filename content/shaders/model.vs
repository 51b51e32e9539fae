in vec3 vertexPosition;
in vec3 vertexNormal;
in vec2 vertexTexCoord;
in vec4 vertexColor;
uniform mat4 mvp, matModel;
out vec3 point;
out vec3 normal;
out vec4 paint;            // alpha 0: the side's colour
out vec2 surface;          // glow, gloss

void main()
{
    vec4 place = vec4(vertexPosition, 1.0);
    point = (matModel * place).xyz;
    // Corrects the normals of stretched models.
    mat3 turn = mat3(matModel);
    normal = turn * (vertexNormal / vec3(dot(turn[0], turn[0]), dot(turn[1], turn[1]), dot(turn[2], turn[2])));
    paint = vertexColor;
    surface = vertexTexCoord;
    gl_Position = mvp * place;
}
