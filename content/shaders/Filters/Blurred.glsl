// The mean of 25 places around each pixel.
#include "OnPicture"

void main()
{
    vec2 apart = 2.5 / vec2(textureSize(_MainTex, 0));
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 25; i++)
    {
        sum += texture(_MainTex, at + apart * vec2(i % 5 - 2, i / 5 - 2)).rgb;
    }

    pixel = vec4(sum / 25.0, 1.0);
}
