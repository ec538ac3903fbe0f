// One layer of a sprite, as the distance from its edge.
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
#define shape int(layer[3].x)
#define pointCount int(layer[3].y)
#define sweep layer[3].z
#define fillEdge layer[4].xyz
#define topColour layer[5]
#define bottomColour layer[6]
#define outlineColour layer[7]

const int BOX = 0, ELLIPSE = 1, POLYGON = 2;

float box(vec2 p)
{
    float corner = min(radius, min(halfSize.x, halfSize.y));
    vec2 q = abs(p) - halfSize + corner;
    return length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - corner;
}

float ellipse(vec2 p)
{
    p = abs(p) + 1e-4;
    vec2 along = vec2(0.7071), squares = halfSize * halfSize;

    // Closes in on the nearest point of the edge by taking the edge there for a circle.
    for (int i = 0; i < 2; i++)
    {
        vec2 middle = (squares - squares.yx) * along * along * along / halfSize;
        vec2 onCircle = middle + normalize(p - middle) * length(halfSize * along - middle);
        along = normalize(clamp(onCircle / halfSize, 1e-4, 1.0));
    }
    return length(p - halfSize * along) * sign(length(p / halfSize) - 1.0);
}

float path(vec2 p, bool closed)
{
    float nearest = 1e20, side = 1.0;
    for (int i = closed ? 0 : 1; i < pointCount; i++)
    {
        vec2 a = points[i], b = points[i == 0 ? pointCount - 1 : i - 1];
        vec2 edge = b - a, to = p - a;
        vec2 away = to - edge * clamp(dot(to, edge) / max(dot(edge, edge), 1e-8), 0.0, 1.0);
        nearest = min(nearest, dot(away, away));
        bvec3 crosses = bvec3(p.y >= a.y, p.y < b.y, edge.x * to.y > edge.y * to.x);
        if (closed && (all(crosses) || !any(crosses))) side = -side;
    }
    return side * sqrt(nearest) - radius;
}

void main()
{
    vec2 p = mat2(turn.x, -turn.y, turn.y, turn.x) * (fragTexCoord - offset);
    float d = shape == BOX ? box(p - centre) : shape == ELLIPSE ? ellipse(p - centre) : path(p, shape == POLYGON);

    vec4 body = mix(bottomColour, topColour, clamp(0.5 + 0.5 * (p.y - centre.y) / halfSize.y, 0.0, 1.0));
    float inBody = smoothstep(-softness, softness, -d);
    float inOutline = smoothstep(-softness, softness, outline - d) - inBody;
    float alpha = body.a * inBody + outlineColour.a * inOutline;
    vec3 colour = (body.rgb * body.a * inBody + outlineColour.rgb * outlineColour.a * inOutline) / max(alpha, 1e-5);

    alpha *= clamp(0.5 + (fillEdge.z - dot(fillEdge.xy, fragTexCoord)) / pixelSize, 0.0, 1.0);
    if (sweep < 6.283)
    {
        float angle = atan(-fragTexCoord.x, -fragTexCoord.y) + 3.14159265;
        alpha *= clamp(0.5 + (sweep - angle) * length(fragTexCoord) / pixelSize, 0.0, 1.0);
    }
    pixel = vec4(colour, alpha);
}
