in vec2 fragTexCoord;
out vec4 result;
uniform sampler2D texture0;
uniform vec2 along;

vec3 pair(float away) { return texture(texture0, fragTexCoord + along * away).rgb + texture(texture0, fragTexCoord - along * away).rgb; }

void main()
{
    result = vec4(texture(texture0, fragTexCoord).rgb * .19648 + pair(1.41176) * .29691 + pair(3.29412) * .09447 + pair(5.17647) * .01038, 1.0);
}
