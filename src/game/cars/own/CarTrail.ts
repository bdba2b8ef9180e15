import { MIN_Z, Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';

export interface Left {
  x: number;
  y: number;
  angle?: number;
  scale?: number;
  opacity?: number;
  color?: number;
  /** Seconds until the piece has faded. */
  seconds: number;
  /** `rises`: map units that the piece floats up meanwhile. `grows`: its scale at the end. */
  rises?: number;
  grows?: number;
}

/** Smoke, tyre marks and other traces of cars, drawn below people. Faded pieces are used again. */
export class CarTrail extends Node {
  private readonly idle = new Map<string, Node[]>();

  constructor(world: Node) {
    super('carTrail');
    world.addChild(this, MIN_Z + 2);
  }

  drop(path: string, { x, y, angle = 0, scale = 1, opacity = 255, color = 0xffffff, seconds, rises = 0, grows = scale }: Left): void {
    const idle = this.idle.get(path) ?? [];
    this.idle.set(path, idle);
    const piece = idle.pop() ?? this.addChild(picture(path));
    Object.assign(piece, { x, y, angle, scale, opacity, color, active: true });
    tween(piece)
      .to(seconds, { y: y + rises, scale: grows, opacity: 0 })
      .call(() => {
        piece.active = false;
        idle.push(piece);
      })
      .start();
  }
}
