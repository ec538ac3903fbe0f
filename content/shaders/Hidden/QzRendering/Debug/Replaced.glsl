// The vertex stage of the debug views, which stand in for lit and unlit shaders alike.
#include "Attributes"

uniform float _FaceCamera;

out vec3 position;
out vec3 normal;
out vec2 texturePoint;
out float alpha;

void main()
{
    position = _FaceCamera > 0.0 ? facingCamera() : worldPosition();
    normal = worldNormal();
    texturePoint = inTexturePoint;
    alpha = inColour.a * inTint.a * _Colour.a;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}
