// What a vertex shader reads: the mesh, then one instance of it.
layout(location = 0) in vec3 inPosition;
layout(location = 1) in vec3 inNormal;
layout(location = 2) in vec4 inColour;
layout(location = 3) in vec2 inTexturePoint;
layout(location = 4) in vec2 inGlowAndSway;
layout(location = 5) in mat4 inWorld;
layout(location = 9) in vec4 inTint;

uniform vec4 _Colour = vec4(1, 1, 1, 1);

vec3 worldPosition()
{
    return (inWorld * vec4(inPosition, 1.0)).xyz;
}

// Dividing by the squared scale keeps normals upright on squashed and stretched things.
vec3 worldNormal()
{
    mat3 axes = mat3(inWorld);
    vec3 squares = vec3(dot(axes[0], axes[0]), dot(axes[1], axes[1]), dot(axes[2], axes[2]));
    return normalize(axes * (inNormal / max(squares, 1e-8)));
}

// A quad's corner turned towards the camera.
vec3 facingCamera()
{
    vec2 size = vec2(length(inWorld[0].xyz), length(inWorld[1].xyz));
    return inWorld[3].xyz + vec3(inPosition.xy * size, 0.0) * mat3(_View);
}
