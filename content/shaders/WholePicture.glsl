// The vertex stage of an image effect.
#include "Attributes"

out vec2 at;

void main()
{
    at = inTexturePoint;
    gl_Position = vec4(inPosition.xy * 2.0, 0.0, 1.0);
}
