import { Visual } from './visual';

/** A picture made of lights, round its middle. */
export interface LightDrawing {
  /** `color` is 0xrrggbb, `size` 1 for the largest. */
  dots: [x: number, y: number, color: number, size: number][];
  /** Seconds until the first of them begin to fall. They need less than two for it. */
  stands: number;
}

/**
 * Hundreds of lights that fly apart from one point, stand in the sky as a picture, and rain down: `AnimNode('sky_cat')` plays one. The graphics
 * card works out each place from the picture's age, so that thirty pictures cost half a millisecond.
 * @piece drawing
 */
export class Lights extends Visual {
  drawing: LightDrawing | null = null;
  /** Seconds since it burst. */
  age = 0;

  /** Each time that it comes into the sky it bursts anew. */
  override onEnable(): void {
    this.age = 0;
  }
  override update(dt: number): void {
    this.age += dt;
    this.changed();
  }
}
