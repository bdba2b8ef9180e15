/**
 * The sway of a pile on somebody's arms: it leans against the walk, and swings after each stop.
 * @piece stage
 */
export class Sway {
  private lean = 0;
  private speed = 0;

  /** `pace`: speed to the right, as a part of the ordinary speed. Returns how far the pile leans, in degrees. */
  step(pace: number, dt: number): number {
    const time = Math.min(dt, 1 / 30);
    this.speed += ((pace * 6 - this.lean) * 90 - this.speed * 7) * time;
    this.lean = Math.max(-24, Math.min(24, this.lean + this.speed * time));
    return this.lean;
  }
  /** Called for each new piece, under which the pile gives way a little. */
  nudge(side: number): void {
    this.speed += 40 * side;
  }
}
