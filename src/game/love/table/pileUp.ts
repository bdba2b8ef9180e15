import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';

/** Pieces of food, the lowest first: picture, x, angle and height. */
const pieces = [
  ['bun', 0, 0, 26],
  ['egg', -24, -10, 12],
  ['roll', 12, 8, 22],
  ['pleated', -8, -7, 26],
  ['egg', 20, 14, 14],
  ['leg', -10, 5, 20],
  ['bun', 8, 9, 28],
  ['pleated', -2, -8, 26],
] as const;
const BOWL = 12;
/** Degrees that each piece adds to the lean of the tower. */
const LEAN = 0.9;

/** Drops another piece onto the tower in the bowl, which sways. */
export function pileUp(tower: Node): void {
  // The first child is the bowl. With all pieces the tower stops growing.
  const n = tower.children.length - 1;
  const next = pieces[n];
  if (next) {
    const [what, x, angle] = next;
    const y = BOWL + pieces.slice(0, n).reduce((height, [, , , high]) => height + high, 0);
    const one = tower.addChild(picture(`game/dinner/${what}`), n + 1).setPosition(x, y + 130);
    one.angle = angle;
    tween(one).to(0.35, { y }, ease.backOut).start();
  }
  const lean = LEAN * n * (n % 2 ? 1 : -1);
  stopTweens(tower);
  tween(tower)
    .delay(0.3)
    .to(0.14, { angle: lean + 4 })
    .to(0.2, { angle: lean - 4 })
    .to(0.2, { angle: lean })
    .start();
}
