import type { Point } from '@/engine/geometry';
import { ZVPointLight } from './ZVPointLight';

/** A beam of light. Its node is drawn to the right, and turned into the direction in which it shines. */
export class ZVSpotLight extends ZVPointLight {
  override startHour = 19;

  get dir(): Point {
    const angle = (this.node.angle * Math.PI) / 180;
    return { x: Math.cos(angle), y: Math.sin(angle) };
  }
  set dir({ x, y }: Readonly<Point>) {
    if (x !== 0 || y !== 0) this.node.angle = (Math.atan2(y, x) * 180) / Math.PI;
  }
}
