/**
 * A pile on somebody's arms: it leans against the way he goes, and swings after each stop until it has come to rest.
 * @piece stage
 */
export class Sway {
  private lean = 0;
  private speed = 0;

  /** `pace` is how fast one goes to the right, in ordinary steps. Answers how far the pile leans, in degrees. */
  step(pace: number, dt: number): number {
    const time = Math.min(dt, 1 / 30);
    this.speed += ((pace * 6 - this.lean) * 90 - this.speed * 7) * time;
    this.lean = Math.max(-24, Math.min(24, this.lean + this.speed * time));
    return this.lean;
  }
  /** The pile gives a little under each new piece. */
  nudge(side: number): void {
    this.speed += 40 * side;
  }
}
