import { Visual } from './visual';

/** A picture made of points of light. Places are counted from its middle. */
export interface LightDrawing {
  /** `color` is 0xrrggbb, `size` 1 for the largest. */
  dots: [x: number, y: number, color: number, size: number][];
  /** Seconds until the first lights begin to fall. All of them reach their places in less than two seconds. */
  stands: number;
}

/**
 * Hundreds of lights that fly apart, stand in the sky as a picture, and rain down. `AnimNode('sky_cat')` plays one. The graphics card computes each
 * place from the picture's age, so that thirty pictures cost half a millisecond.
 * @piece drawing
 */
export class Lights extends Visual {
  drawing: LightDrawing | null = null;
  /** Seconds since the lights flew apart. */
  age = 0;

  /** Starts anew each time that the node comes into the scene. */
  override onEnable(): void {
    this.age = 0;
  }
  override update(dt: number): void {
    this.age += dt;
    this.changed();
  }
}
