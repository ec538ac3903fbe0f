// Letters from an atlas of distances.
#vertex
#define VALUES 2
#include "CanvasQuad"

#fragment
in vec2 fragTexCoord;
flat in vec4 value[2];
out vec4 pixel;

uniform sampler2D texture0;

#define colour value[0]
#define fieldInPixels value[1].x
#define growInPixels value[1].y

void main()
{
    float inside = (texture(texture0, fragTexCoord).a - 0.5) * fieldInPixels;
    pixel = vec4(colour.rgb, colour.a * clamp(inside + growInPixels + 0.5, 0.0, 1.0));
}
