// Turns what the card keeps as depth into one divided by the depth, which changes evenly across any flat surface.
// The near plane, the far plane, and 1 for an orthographic camera.
uniform vec3 _DepthRange;

vec4 nearness(vec4 kept)
{
    vec4 near = vec4(_DepthRange.x);
    vec4 far = vec4(_DepthRange.y);
    return _DepthRange.z > 0.0 ? 1.0 / mix(near, far, kept) : mix(1.0 / near, 1.0 / far, kept);
}
