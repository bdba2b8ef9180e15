import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import type { Weather } from '../rows';

/** Opacity of the snow on the ground, 0–255. */
const deep: Partial<Record<Weather, number>> = { SMALL_SNOW: 115, BIG_SNOW: 155 };
/** Seconds in which the ground would turn from green to fully white, or back. */
const SLOWLY = 60;

/** Snow on the ground. In a town that opens it lies there at once; after that it comes and melts slowly. */
export class SnowCover extends Node {
  private readonly white = this.addChild(picture('2d/ui/_common/singleColor', { width: 2 * engine.width, height: 2 * engine.height }, 'sliced'));
  private bSeen = false;

  /** `x`, `y`: the middle of the screen on the map. */
  show(weather: Weather, x: number, y: number, dt: number): void {
    const { white } = this;
    const most = deep[weather] ?? 0;
    const step = this.bSeen ? (255 * dt) / SLOWLY : 255;
    this.bSeen = true;
    white.opacity += Math.max(-step, Math.min(step, most - white.opacity));
    white.active = white.opacity > 0;
    this.setPosition(x, y);
  }
}
