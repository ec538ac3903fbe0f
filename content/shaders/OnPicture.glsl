// The beginning of an image effect. What follows it is the fragment stage.
#vertex
#include "Attributes"

out vec2 at;

void main()
{
    at = inTexturePoint;
    gl_Position = vec4(inPosition.xy * 2.0, 0.0, 1.0);
}

#fragment
uniform sampler2D _MainTex;

in vec2 at;
out vec4 pixel;
