// The light that he carries: where it is, and how far it reaches.
uniform vec4 _Lamp;

float lampAt(vec3 point)
{
    vec3 away = (point - _Lamp.xyz) / max(_Lamp.w, 0.001);
    return saturate(1.0 - dot(away, away));
}
