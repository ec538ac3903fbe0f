// Flat water with rings that run out from two places, by the clocks of a BossWaveController. The lengths come as 1 / length.
#tag QzOverDraw 1
#tag QzDepthMap 1
#vertex
#include "Attributes"

out vec3 position;
out vec2 offset;

void main()
{
    position = worldPosition();
    offset = position.xz - inWorld[3].xz;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}

#fragment
#include "Liquid"

uniform float id_WaveTime;
uniform float id_WaveTime2;
uniform vec4 _Place;
uniform vec4 _Place2;
uniform float id_WaveLength = 1;
uniform float id_Amplitude;
uniform float id_AmbientTime;
uniform float id_AmbientWaveLength = 1;
uniform float id_AmbientAmplitude;

in vec3 position;
in vec2 offset;
out vec4 pixel;

float rangeOf(vec2 place)
{
    return length(offset - place) + 0.25 * sin(offset.x * 0.8) * sin(offset.y * 0.7);
}

// A few crests behind a front that has come "time" wave lengths.
float ring(vec2 place, float time)
{
    float range = rangeOf(place);
    float behind = max(time - range * id_WaveLength, 0.0);
    return id_Amplitude * sin(6.2832 * behind) * exp(-0.8 * behind);
}

void main()
{
    float ambient = id_AmbientAmplitude * sin(6.2832 * (rangeOf(vec2(0.0)) * id_AmbientWaveLength - id_AmbientTime));
    float lift = ambient + ring(_Place.xy, id_WaveTime) + ring(_Place2.xy, id_WaveTime2);
    pixel = hazed(vec4(liquid(position, vec3(0.0, 1.0, 0.0), lift), 1.0), position);
}
