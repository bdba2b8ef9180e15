import { figure } from '@/kit/figure';
import type { Piece } from '@/kit/piece';
import { area, group, picture, say } from '@/kit/words';

/** The truck with a load between its boards. It is drawn driving to the right; the node is at the bottom of the wheels. */
export const truckWith = <const L>(load: Piece<L>) =>
  area({ width: 380, height: 176 }, [
    picture('game/pigs/truckBack', { x: 0, y: 76 }),
    load,
    picture('game/pigs/truckFront', { x: 0, y: 76 }),
    group('nodeLettering', say('肥仔专车', 'title', { size: 14, color: 0xffe08a }), { x: 108, y: 71 }),
    group('nodeWheel1', picture('game/pigs/wheel'), { x: -126, y: 21 }),
    group('nodeWheel2', picture('game/pigs/wheel'), { x: 96, y: 21 }),
  ]);
/** The truck with a sow on it. */
export const truck = truckWith(figure('figurePig', 0.56, { x: -76, y: 58, right: true }));

interface Wheels {
  readonly nodeWheel1: { readonly width: number; angle: number };
  readonly nodeWheel2: { angle: number };
}
/** Turns the wheels for a `speed` in units per second. */
export function rollWheels({ nodeWheel1, nodeWheel2 }: Wheels, speed: number, dt: number): void {
  const seconds = (nodeWheel1.width * Math.PI) / speed;
  for (const wheel of [nodeWheel1, nodeWheel2]) wheel.angle -= (360 / seconds) * dt;
}
