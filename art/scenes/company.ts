import { beastParts, beasts, drawBeast, joints, standing } from '../animals/beasts';
import { type Face, type Pose, person } from '../gen/person';
import { dark, g, light, line, oval } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';

interface Stands {
  pose?: Pose;
  face?: Face;
  left?: boolean;
}
const turned = (scale: number, left = false): string => `${left ? -scale : scale} ${scale}`;

/**
 * Draws a person of the cast in a picture, with the feet at x, y, looking to the right. `beast` draws an animal. @piece drawing
 * @piece drawing
 */
export const somebody = (name: string, x: number, y: number, scale: number, { pose = {}, face = 'smile', left }: Stands = {}): string => {
  const { size = 1, ...look } = cast[name]!;
  return g(x, y, oval(6, 0, 44, 10, C.shade, 'opacity=".2"') + person(look, pose, face), 0, turned(scale * size, left));
};
/** Draws an animal on its legs. */
export const beast = (name: string, x: number, y: number, scale: number, { left, head = 0 }: { left?: boolean; head?: number } = {}): string => {
  const one = beasts[name]!;
  const [parts, at] = [drawBeast(one), joints(one)];
  const body = beastParts.map((part) => g(at[part][0], at[part][1], parts[part], part === 'head' ? head : 0)).join('');
  return g(x, y, oval(0, 0, 50, 9, C.shade, 'opacity=".18"') + g(0, -standing(one), body), 0, turned(scale * (one.size ?? 1), left));
};
/** Draws a sleeping animal that has curled up. */
export const curled = (name: string, x: number, y: number, scale: number): string => {
  const { color, other = light(color), spots } = beasts[name]!;
  return g(
    x,
    y,
    oval(4, 0, 62, 10, C.shade, 'opacity=".2"') +
      oval(0, -24, 56, 26, dark(color, 0.16)) +
      oval(0, -27, 55, 25, color) +
      (spots ? line('M-26-48q-4 10 0 18M-8-51q-4 10 0 18M10-51q-3 10 0 18', spots, 5) : '') +
      g(30, -18, drawBeast(beasts[name]!).headShut, 10, 0.82) +
      line('M-46-12C-30 4 4 4 24-4', color, 13) +
      line('M12-1L24-4', other, 12),
    0,
    scale,
  );
};
