// Layers of see-through things: green as far as they show, red where they are drawn for nothing. Solid things are a faint blue.
#vertex
#include "Hidden/QzRendering/Debug/Replaced"

#fragment
uniform sampler2D _MainTex;
uniform float _SeeThrough;

in vec2 texturePoint;
in float alpha;
out vec4 pixel;

void main()
{
    float shown = alpha * texture(_MainTex, texturePoint).a;
    pixel = vec4(_SeeThrough > 0.0 ? mix(vec3(0.25, 0.02, 0.0), vec3(0.05, 0.5, 0.1), shown) : vec3(0.015, 0.025, 0.06), 1.0);
}
