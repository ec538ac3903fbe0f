// Shows the small picture that SkyRender takes.
#vertex
#include "Attributes"

out vec2 at;

void main()
{
    at = inTexturePoint;
    gl_Position = _ViewProjection * vec4(worldPosition(), 1.0);
}

#fragment
uniform sampler2D GLOBAL_FOG_TEXTURE;

in vec2 at;
out vec4 pixel;

void main()
{
    pixel = vec4(texture(GLOBAL_FOG_TEXTURE, at).rgb, 1.0);
}
