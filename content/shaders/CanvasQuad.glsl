// The vertex stage of everything on a canvas. The names are those that raylib knows. The values of a shape go to its pixels from here,
// as the software driver copies all that it knows whenever a uniform of the pixels changes.
in vec3 vertexPosition;
in vec2 vertexTexCoord;
uniform mat4 mvp;
uniform vec4 values[VALUES];
out vec2 fragTexCoord;
flat out vec4 value[VALUES];

void main()
{
    fragTexCoord = vertexTexCoord;
    value = values;
    gl_Position = mvp * vec4(vertexPosition, 1.0);
}
