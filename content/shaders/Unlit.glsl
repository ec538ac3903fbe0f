// A mesh in its own colours, times a texture.
#tag QzOverDraw 1
#tag QzDepthMap 1
#vertex
#include "Attributes"

uniform vec2 _MainTexOffset;
uniform float _FaceCamera;

out vec3 position;
out vec4 colour;
out vec2 texturePoint;

void main()
{
    position = _FaceCamera > 0.0 ? facingCamera() : worldPosition();
    colour = inColour * inTint * _Colour;
    texturePoint = inTexturePoint + _MainTexOffset;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}

#fragment
#include "Lamp"

uniform sampler2D _MainTex;

// Within this distance of the camera it fades away, in place of filling the screen.
uniform float _NearFade;

// At 0 it shines through the haze, like a landmark.
uniform float _Hazy = 1;

// At 1 it is a shadow, which gives way to the light that he carries.
uniform float _Shady;

in vec3 position;
in vec4 colour;
in vec2 texturePoint;
out vec4 pixel;

void main()
{
    float range = distance(position, _CameraPosition);
    pixel = colour * texture(_MainTex, texturePoint);
    pixel.a *= (1.0 - hazeAt(range) * _Hazy) * smoothstep(_NearFade * 0.4, _NearFade + 0.001, range) * (1.0 - lampAt(position) * _Shady);
}
