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
    normal = mat3(matModel) * vertexNormal;
    paint = vertexColor;
    surface = vertexTexCoord;
    gl_Position = mvp * place;
}
