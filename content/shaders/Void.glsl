// A plain sky that fills the view.
#vertex
#include "WholeView"

#fragment
uniform vec4 _Shade = vec4(1, 1, 1, 1);

in vec3 sight;
out vec4 pixel;

void main()
{
    // A trace of noise keeps the long gradient from showing bands.
    float noise = (fract(dot(gl_FragCoord.xy, vec2(0.7549, 0.5698))) - 0.5) / 255.0;
    pixel = vec4(skyColour(normalize(sight).y) * _Shade.rgb + noise, _Shade.a);
}
