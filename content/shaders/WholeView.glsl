// The vertex stage of a quad that is pinned to the corners of the view, wherever its object stands.
#include "Attributes"

// Half the width and height of the view, one unit from the camera.
uniform vec2 _ViewSlope;

out vec3 sight;

void main()
{
    sight = vec3(inPosition.xy * 2.0 * _ViewSlope, 1.0) * mat3(_View);
    gl_Position = vec4(inPosition.xy * 2.0, 0.0, 1.0);
}
