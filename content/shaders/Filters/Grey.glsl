// Brightness alone.
#include "OnPicture"

void main()
{
    pixel = vec4(vec3(dot(texture(_MainTex, at).rgb, vec3(0.299, 0.587, 0.114))), 1.0);
}
