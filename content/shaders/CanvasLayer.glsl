// The beginning of a shader for the layers of sprites that have one kind of shape. What follows it measures the distance from that
// shape's edge. One shader for all would cost the sum of them: without a graphics card every branch is walked.
#vertex
#define VALUES 8
#include "CanvasQuad"

#fragment
in vec2 fragTexCoord; // the place in the sprite, from its middle
flat in vec4 value[8];
out vec4 pixel;

uniform vec2 points[24];

#define centre value[0].xy
#define halfSize value[0].zw
#define offset value[1].xy
#define turn value[1].zw
#define radius value[2].x
#define outline value[2].y
#define softness value[2].z
#define pixelSize value[2].w
#define closed (value[3].x > 0.0)
#define pointCount int(value[3].y)
#define sweepEnd value[3].zw
#define fillEdge value[4].xyz
#define sweepHalf value[4].w
#define topColour value[5]
#define bottomColour value[6]
#define outlineColour value[7]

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
