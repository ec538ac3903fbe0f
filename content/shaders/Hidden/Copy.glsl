#include "OnPicture"

void main()
{
    pixel = texture(_MainTex, at);
}
