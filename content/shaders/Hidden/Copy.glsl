#vertex
#include "WholePicture"

#fragment
uniform sampler2D _MainTex;

in vec2 at;
out vec4 pixel;

void main()
{
    pixel = texture(_MainTex, at);
}
