// The beginning of a shader for a quad in the sky, 4 units wide. What follows it is the fragment stage.
// Its object's position is only a direction: it never comes nearer, unless it is _InPlace.
#vertex
#include "Attributes"

uniform float _InPlace;

out vec2 point;
out vec3 sight;

void main()
{
    point = inPosition.xy * 4.0;
    sight = facingCamera() - _CameraPosition * _InPlace;
    gl_Position = _ViewProjection * vec4(_CameraPosition + sight, 1.0);
}

#fragment
in vec2 point;
in vec3 sight;
out vec4 pixel;
