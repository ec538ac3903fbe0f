// Squares of ten pixels.
#vertex
#include "WholePicture"

#fragment
uniform sampler2D _MainTex;

in vec2 at;
out vec4 pixel;

void main()
{
    vec2 squares = vec2(textureSize(_MainTex, 0)) / 10.0;
    pixel = vec4(texture(_MainTex, (floor(at * squares) + 0.5) / squares).rgb, 1.0);
}
