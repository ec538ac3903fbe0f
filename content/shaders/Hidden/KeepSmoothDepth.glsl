#include "OnPicture"
#include "Hidden/Nearness"

// The window puts it into the first slot itself.
uniform highp sampler2DMS kept;

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    pixel = nearness(vec4(texelFetch(kept, at, 0).r, texelFetch(kept, at, 1).r, texelFetch(kept, at, 2).r, texelFetch(kept, at, 3).r));
}
