/** A flap carries so fast and slows down; then one falls. */
const LIFT = { speedY: 260, accY: -700, upTime: 0.25, directY: 1 } as const;
const FALL = { speedY: 0, accY: 900, upTime: 0, directY: -1 } as const;
const STILL = { speedY: 0, accY: 0, upTime: 0, directY: 0 } as const;
const STEER = 250;

/** Up with each flap and down after it, or as the stick says. Map units and seconds. */
export class Flight {
  private speedY = 0;
  private accY = 0;
  private upTime = 0;
  private directY = 0;

  flap(): void {
    Object.assign(this, LIFT);
  }
  fall(): void {
    Object.assign(this, FALL);
  }
  stop(): void {
    Object.assign(this, STILL);
  }
  /** −1 to 1. */
  steer(y: number): void {
    this.speedY = Math.abs(y) * STEER;
    this.directY = Math.sign(y);
  }

  /** Upwards, in a second. */
  get speed(): number {
    return this.speedY * this.directY;
  }
  /** Whether a flap has just lost its strength. */
  step(dt: number): boolean {
    this.speedY += dt * this.accY;
    if (this.directY <= 0) return false;
    this.upTime -= dt;
    return this.upTime <= 0;
  }
  /** Degrees. */
  get lean(): number {
    return this.directY > 0 ? 10 : this.directY < 0 ? -Math.min(26, this.speedY / 16) : 0;
  }
}
