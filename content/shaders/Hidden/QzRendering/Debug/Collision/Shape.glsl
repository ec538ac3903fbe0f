// The vertex stage of a collider. It comes a little nearer, so that it wins against the mesh that it stands for.
#include "Attributes"

out vec3 normal;
out vec3 colour;

void place(float nearer)
{
    normal = worldNormal();
    colour = inTint.rgb;
    gl_Position = _ViewProjection * vec4(mix(worldPosition(), _CameraPosition, nearer), 1.0);
}
