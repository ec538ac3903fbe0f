// Softens a picture over five pixels each way. Every look-up falls between pixels and so takes in four.
#include "OnPicture"

vec4 row(float y, vec2 apart)
{
    return texture(_MainTex, at + apart * vec2(-1.0, y)) * 0.35 + texture(_MainTex, at + apart * vec2(0.0, y)) * 0.3
        + texture(_MainTex, at + apart * vec2(1.0, y)) * 0.35;
}

void main()
{
    vec2 apart = 1.35 / vec2(textureSize(_MainTex, 0));
    pixel = row(-1.0, apart) * 0.35 + row(0.0, apart) * 0.3 + row(1.0, apart) * 0.35;
}
