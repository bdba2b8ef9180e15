import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { Weather } from '../rows';

/** Side of the piece of air that is repeated. */
const TILE = 256;

interface Fall {
  picture: string;
  /** Units a second; sideways it blows. */
  speed: [x: number, y: number];
  /** 0–255 */
  dense: number;
}
const falls: Partial<Record<Weather, Fall>> = {
  SMALL_RAIN: { picture: 'map/rain', speed: [-110, -520], dense: 150 },
  BIG_RAIN: { picture: 'map/rain', speed: [-190, -760], dense: 255 },
  SMALL_SNOW: { picture: 'map/snow', speed: [-22, -60], dense: 170 },
  BIG_SNOW: { picture: 'map/snow', speed: [-40, -95], dense: 255 },
};

/** Rain and snow before the camera: one picture of falling things, repeated over the screen and always on its way down. */
export class Sky extends Node {
  private readonly near = this.addChild(new Node('near'));
  private readonly far = this.addChild(new Node('far'));
  private picture = '';
  private time = 0;

  constructor() {
    super('sky');
    this.opacity = 0;
    this.far.scale = 0.7;
  }

  /** The middle of the screen on the map, and what falls. It comes and goes slowly. */
  show(weather: Weather, x: number, y: number, dt: number): void {
    const fall = falls[weather];
    this.time += dt;
    this.opacity += Math.sign((fall?.dense ?? 0) - this.opacity) * Math.min(dt * 60, Math.abs((fall?.dense ?? 0) - this.opacity));
    this.active = this.opacity > 0;
    this.setPosition(x, y);
    if (!fall) return;
    for (const [layer, pace] of [
      [this.near, 1],
      [this.far, 0.6],
    ] as const) {
      if (this.picture !== fall.picture) this.fill(layer, fall.picture);
      const size = TILE * layer.scale;
      // The rain stays with the town when the camera moves.
      layer.setPosition((this.time * fall.speed[0] * pace - x) % size, (this.time * fall.speed[1] * pace - y) % size);
    }
    this.picture = fall.picture;
  }

  private fill(layer: Node, picture: string): void {
    const sprite = layer.needComponent(Sprite);
    sprite.type = 'tiled';
    sprite.sizeMode = 'custom';
    sprite.material = 'light';
    sprite.loadSpriteFrame(picture);
    layer.setContentSize((engine.width + 4 * TILE) / layer.scale, (engine.height + 4 * TILE) / layer.scale);
  }
}
