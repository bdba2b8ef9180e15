import type { Point } from '@/engine/geometry';
import { steeringKey } from './steeringKey';

const pairs = { x: ['d', 'a'], y: ['w', 's'] } as const;
const ways: readonly string[] = [...pairs.x, ...pairs.y];

/** The steering keys that are held down now. Of two opposite ones the last pressed counts. */
export class SteeringKeys {
  private readonly held = new Set<string>();

  /** Returns the new direction, of length 1 or 0; undefined if the key doesn't steer. */
  turn(key: string, down: boolean): Point | undefined {
    const way = steeringKey(key);
    if (!ways.includes(way)) return undefined;
    if (down) this.held.add(way);
    else this.held.delete(way);
    const [x, y] = [this.pull(pairs.x), this.pull(pairs.y)];
    const length = Math.hypot(x, y) || 1;
    return { x: x / length, y: y / length };
  }
  private pull(pair: readonly string[]): number {
    const last = [...this.held].findLast((one) => pair.includes(one));
    return last === undefined ? 0 : last === pair[0] ? 1 : -1;
  }
}
