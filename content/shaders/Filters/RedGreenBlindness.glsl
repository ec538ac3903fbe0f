// As an eye without the cones for green sees it: red and green become one.
#include "OnPicture"

void main()
{
    vec3 light = pow(texture(_MainTex, at).rgb, vec3(2.2));
    float both = dot(light.rg, vec2(0.293, 0.707));
    pixel = vec4(pow(vec3(both, both, saturate(light.b + 0.022 * (light.g - light.r))), vec3(1.0 / 2.2)), 1.0);
}
