import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { Weather } from '../rows';

/** What falls: rain or snow, or on dry days in spring and autumn the petals and leaves of the trees. */
export type Air = Weather | 'PETALS' | 'LEAVES';

/** Size of the picture that is repeated over the screen. */
const TILE = 512;

interface Fall {
  picture: string;
  /** Map units a second, to the right and up. */
  speed: [x: number, y: number];
  /** Opacity, 0–255. */
  dense: number;
}
const falls: Partial<Record<Air, Fall>> = {
  SMALL_RAIN: { picture: 'map/rain', speed: [-110, -520], dense: 150 },
  BIG_RAIN: { picture: 'map/rain', speed: [-190, -760], dense: 255 },
  SMALL_SNOW: { picture: 'map/snow', speed: [-22, -60], dense: 170 },
  BIG_SNOW: { picture: 'map/snow', speed: [-40, -95], dense: 255 },
  PETALS: { picture: 'map/petals', speed: [-34, -38], dense: 230 },
  LEAVES: { picture: 'map/leaves', speed: [-46, -52], dense: 230 },
};

/** Rain, snow, petals and leaves in front of the camera: one picture that is repeated over the screen and always moves down. */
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

  /** `x`, `y`: the middle of the screen on the map. Whatever falls begins and ends slowly. */
  show(air: Air, x: number, y: number, dt: number): void {
    const fall = falls[air];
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
      // The rain stays in its place over the town when the camera moves.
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
    layer.setContentSize((engine.width + 2 * TILE) / layer.scale, (engine.height + 2 * TILE) / layer.scale);
  }
}
