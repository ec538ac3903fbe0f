// The negative.
#include "OnPicture"

void main()
{
    pixel = vec4(1.0 - texture(_MainTex, at).rgb, 1.0);
}
