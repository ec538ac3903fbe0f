// The beginning of a shader for the layers of sprites that have one kind of shape. What follows it measures the distance from that
// shape's edge. One shader for all would cost the sum of them: without a graphics card every branch is walked.
#vertex
#include "CanvasQuad"

#fragment
in vec2 fragTexCoord; // the place in the sprite, from its middle
out vec4 pixel;

uniform vec4 layer[8];
uniform vec2 points[24];

#define centre layer[0].xy
#define halfSize layer[0].zw
#define offset layer[1].xy
#define turn layer[1].zw
#define radius layer[2].x
#define outline layer[2].y
#define softness layer[2].z
#define pixelSize layer[2].w
#define closed (layer[3].x > 0.0)
#define pointCount int(layer[3].y)
#define sweepEnd layer[3].zw
#define fillEdge layer[4].xyz
#define sweepHalf layer[4].w
#define topColour layer[5]
#define bottomColour layer[6]
#define outlineColour layer[7]

float fromEdge(vec2 p);

void main()
{
    vec2 p = mat2(turn.x, -turn.y, turn.y, turn.x) * (fragTexCoord - offset);
    float d = fromEdge(p);

    vec4 body = mix(bottomColour, topColour, clamp(0.5 + 0.5 * (p.y - centre.y) / halfSize.y, 0.0, 1.0));
    float inBody = smoothstep(-softness, softness, -d);
    float inOutline = smoothstep(-softness, softness, outline - d) - inBody;
    float alpha = body.a * inBody + outlineColour.a * inOutline;
    vec3 colour = (body.rgb * body.a * inBody + outlineColour.rgb * outlineColour.a * inOutline) / max(alpha, 1e-5);

    alpha *= clamp(0.5 + (fillEdge.z - dot(fillEdge.xy, fragTexCoord)) / pixelSize, 0.0, 1.0);

    // Clockwise from the top to the sweep's end, which lies in the first half of the turn or in the second; 0 is all of it.
    float afterStart = fragTexCoord.x;
    float beforeEnd = dot(fragTexCoord.yx, vec2(sweepEnd.x, -sweepEnd.y));
    float swept = sweepHalf > 1.0 ? max(afterStart, beforeEnd) : min(afterStart, beforeEnd);
    alpha *= sweepHalf > 0.0 ? clamp(0.5 + swept / pixelSize, 0.0, 1.0) : 1.0;
    pixel = vec4(colour, alpha);
}
