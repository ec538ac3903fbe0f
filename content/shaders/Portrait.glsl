// A picture of a planet, whose colours are mixed with black where it is see-through.
#include "InSky"

uniform sampler2D _MainTex;
uniform float _Veil;

void main()
{
    // Four looks within each pixel: on a small screen the picture has many more pixels than are shown.
    vec2 at = point * 0.25 + 0.5;
    vec2 apart = vec2(dFdx(at.x), dFdy(at.y)) * 0.25;
    vec2 across = vec2(apart.x, -apart.y);
    vec4 seen = (texture(_MainTex, at + apart) + texture(_MainTex, at - apart) + texture(_MainTex, at + across) + texture(_MainTex, at - across)) * 0.25;
    pixel = vec4(mix(seen.rgb / max(seen.a, 1e-4), skyColour(normalize(sight).y), _Veil), seen.a);
}
