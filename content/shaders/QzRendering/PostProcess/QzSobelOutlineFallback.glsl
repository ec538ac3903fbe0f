// A fine line just inside every silhouette, in a deeper shade of what is there. Each of a pixel's four depths is judged
// by itself, so the line is as smooth as the edge that it follows.
#include "OnPicture"

uniform sampler2D _CameraDepthTexture;
uniform vec2 _ViewSlope;

void main()
{
    ivec2 size = textureSize(_CameraDepthTexture, 0);
    ivec2 here = ivec2(at * vec2(size));
    int width = max(min(size.x, size.y) / 720, 1);
    ivec2 low = max(here - width, 0);
    ivec2 high = min(here + width, size - 1);

    // On a flat surface a pixel lies midway between its neighbours. Where it stands out, something drops away behind it.
    vec4 nearness = texelFetch(_CameraDepthTexture, here, 0);
    vec4 across = texelFetch(_CameraDepthTexture, ivec2(low.x, here.y), 0) + texelFetch(_CameraDepthTexture, ivec2(high.x, here.y), 0);
    vec4 upright = texelFetch(_CameraDepthTexture, ivec2(here.x, low.y), 0) + texelFetch(_CameraDepthTexture, ivec2(here.x, high.y), 0);
    float line = dot(smoothstep(0.012, 0.04, 2.0 - min(across, upright) / nearness), vec4(0.25));

    float nearest = max(max(nearness.x, nearness.y), max(nearness.z, nearness.w));
    float range = length(vec3((at * 2.0 - 1.0) * _ViewSlope, 1.0)) / nearest;
    float clear = (1.0 - hazeAt(range)) * saturate(1.15 - range / QzR_FogEnd);
    vec4 colour = texture(_MainTex, at);
    pixel = vec4(colour.rgb * mix(vec3(1.0), 0.3 + 0.42 * colour.rgb, line * clear * colour.a), 1.0);
}
