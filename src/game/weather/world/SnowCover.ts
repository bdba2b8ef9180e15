import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import type { Weather } from '../rows';

/** How white the ground gets, 0–255. */
const deep: Partial<Record<Weather, number>> = { SMALL_SNOW: 115, BIG_SNOW: 155 };
/** Seconds until the ground is all white, or green again. */
const SLOWLY = 60;

/** Snow on the ground. It lies there at once while it snows, and melts slowly. */
export class SnowCover extends Node {
  private readonly white = this.addChild(picture('2d/ui/_common/singleColor', { width: 2 * engine.width, height: 2 * engine.height }, 'sliced'));
  private bSeen = false;

  /** The middle of the screen on the map, and what falls. */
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
