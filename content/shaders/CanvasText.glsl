// Letters from an atlas of distances.
#vertex
#include "CanvasQuad"

#fragment
in vec2 fragTexCoord;
out vec4 pixel;

uniform sampler2D texture0;
uniform vec4 ink[2];

#define colour ink[0]
#define fieldInPixels ink[1].x
#define growInPixels ink[1].y

void main()
{
    float inside = (texture(texture0, fragTexCoord).a - 0.5) * fieldInPixels;
    pixel = vec4(colour.rgb, colour.a * clamp(inside + growInPixels + 0.5, 0.0, 1.0));
}
