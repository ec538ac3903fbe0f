// What AoCamera draws: how far below it a surface lies, and that there is one. Counting from eye level keeps the numbers fine.
#vertex
#include "Attributes"

out float height;

void main()
{
    vec3 position = worldPosition();
    height = position.y - _CameraPosition.y + 200.0;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}

#fragment
in float height;
out vec4 pixel;

void main()
{
    pixel = vec4(height, 1.0, 0.0, 1.0);
}
