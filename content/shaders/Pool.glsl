// The surface of a BossWave2. Its mesh rests 10 high, and its red says where it ends.
#tag QzOverDraw 1
#tag QzDepthMap 1
#vertex
#include "Attributes"

out vec3 position;
out vec3 normal;
out float lift;
out float within;

void main()
{
    position = worldPosition();
    normal = worldNormal();
    lift = inPosition.y - 10.0;
    within = inColour.r;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}

#fragment
#include "Liquid"

in vec3 position;
in vec3 normal;
in float lift;
in float within;
out vec4 pixel;

void main()
{
    pixel = hazed(vec4(liquid(position, normalize(normal), lift), 1.0), position);
    if (within < 0.5)
    {
        discard;
    }
}
