// Every layer that is drawn adds heat: red, then yellow, then white.
#vertex
#include "Hidden/QzRendering/Debug/Replaced"

#fragment
out vec4 pixel;

void main()
{
    pixel = vec4(0.14, 0.05, 0.02, 1.0);
}
