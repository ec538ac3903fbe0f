// Squares of ten pixels.
#include "OnPicture"

void main()
{
    vec2 squares = vec2(textureSize(_MainTex, 0)) / 10.0;
    pixel = vec4(texture(_MainTex, (floor(at * squares) + 0.5) / squares).rgb, 1.0);
}
