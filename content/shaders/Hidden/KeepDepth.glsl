#include "OnPicture"
#include "Hidden/Nearness"

// The window puts it into the first slot itself.
uniform highp sampler2D kept;

void main()
{
    pixel = nearness(texelFetch(kept, ivec2(gl_FragCoord.xy), 0).rrrr);
}
