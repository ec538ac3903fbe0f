// The negative.
#vertex
#include "WholePicture"

#fragment
uniform sampler2D _MainTex;

in vec2 at;
out vec4 pixel;

void main()
{
    pixel = vec4(1.0 - texture(_MainTex, at).rgb, 1.0);
}
