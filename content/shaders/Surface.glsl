// The vertex stage of everything that has a surface. The wind bends it as far as its shape allows.
#tag QzOverDraw 1
#tag QzDepthMap 1
#include "Attributes"

uniform float _Sway;
uniform float QzR_WindMod;
uniform float QzR_InversePhaseDistance;
uniform vec3 QzR_PhaseDirection;
uniform vec3 QzR_WindStrengthVector;
uniform float QzR_WindBouncePhaseOffset;
uniform float QzR_WindStrengthBounce;

out vec3 position;
out vec3 normal;
out vec4 colour;
out float glow;

// Gusts run across the land as waves. Behind each the plants spring back, nodding a little across the wind.
vec3 windAt(vec3 point)
{
    float cycle = QzR_WindMod - dot(point, QzR_PhaseDirection) * QzR_InversePhaseDistance;
    float gust = 0.5 + 0.5 * sin(6.2832 * cycle);
    float bounce = sin(18.8496 * (cycle - QzR_WindBouncePhaseOffset)) * QzR_WindStrengthBounce;
    return QzR_WindStrengthVector * (gust * gust * 1.3 - 0.3) + (QzR_PhaseDirection + QzR_PhaseDirection.zyx * vec3(0.6, 0.0, -0.6)) * bounce;
}

void main()
{
    position = worldPosition();
    if (_Sway > 0.0)
    {
        position += windAt(position) * _Sway * inGlowAndSway.y * length(inWorld[1].xyz);
    }

    normal = worldNormal();
    colour = inColour * inTint * _Colour;
    glow = inGlowAndSway.x;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}
