#vertex
#include "WholeView"

#fragment
uniform float _Horizon = -0.3;

// A narrow view needs more, and so smaller, stars.
uniform float _Cells = 38;

in vec3 sight;
out vec4 pixel;

void main()
{
    // Each cell of a grid around the camera holds one star; most are too faint to see.
    vec3 direction = normalize(sight);
    vec3 cell = floor(direction * _Cells);
    vec3 dice = fract(cell * vec3(0.1031, 0.1030, 0.0973));
    dice += dot(dice, dice.yxz + 33.33);
    dice = fract((dice.xxy + dice.yxx) * dice.zyx);

    float might = dice.z * dice.z * dice.z * dice.z;
    float star = 1.0 - smoothstep(0.0, 0.07 + 0.1 * might, length(cross(cell + 0.25 + 0.5 * dice.yxy, direction)));
    float twinkle = 0.7 + 0.6 * abs(fract(_Time * 0.4 + dice.x * 9.0) * 2.0 - 1.0);
    float aboveClouds = smoothstep(0.07, 0.18, direction.y - _Horizon);
    pixel = vec4(mix(vec3(0.7, 0.85, 1.0), vec3(1.0, 0.9, 0.7), dice.y), star * (0.15 + might) * twinkle * aboveClouds);
}
