/*
 * Calls a function after a span or again and again, through the platform's repeating call. `start`
 * registers the timer in `running`, `tick` counts and measures before each callback, and `stop`
 * undoes the registration. What still runs at the end of a run is stopped, so no callback reaches
 * into the next one.
 */
import { platform } from '@/engine/platform/platform';
import { atEndOfRun } from './perRun';

const running = new Set<ZVTimer>();
atEndOfRun(() => {
  // `stop` deletes from this same set, which a JavaScript set allows during a loop.
  for (const timer of running) timer.stop();
});

/** The SDK's timer, in real seconds. The callback can stop a loop through its argument. */
export class ZVTimer {
  /**
   * Ends the platform's repeating call. Null means that the timer isn't running.
   */
  private end: (() => void) | null = null;
  private _count = 0;
  private beginTime = -1;
  /**
   * Changes only at a tick, so between ticks it shows the time of the last one.
   */
  private _usedTime = 0;

  constructor(
    private readonly _span: number,
    private readonly repeatCount: number,
    private readonly callback: (timer: ZVTimer) => void,
  ) {}

  static callLater(span: number, callback: (timer: ZVTimer) => void): void {
    new ZVTimer(span, 1, callback).start();
  }
  static callLoop(span: number, callback: (timer: ZVTimer) => void): void {
    new ZVTimer(span, -1, callback).start();
  }

  start(): this {
    // A restart would otherwise leave the earlier repeating call going beside the new one.
    this.stop();
    if (!this.callback) {
      console.warn('警告] ZVTimer.start callback未设置！');
      return this;
    }
    this.beginTime = platform.ticks() / 1000;
    this._count = 0;
    this.end = platform.every(this._span * 1000, () => this.tick());
    running.add(this);
    return this;
  }
  stop(): void {
    this.end?.();
    this.end = null;
    running.delete(this);
  }
  isRunning(): boolean {
    return this.end !== null;
  }
  get count(): number {
    return this._count;
  }
  get span(): number {
    return this._span;
  }
  get usedTime(): number {
    return this._usedTime;
  }

  private tick(): void {
    this._count++;
    // Measured by the clock rather than as count times span, so late ticks don't falsify it.
    this._usedTime = platform.ticks() / 1000 - this.beginTime;
    try {
      this.callback(this);
    } catch (error) {
      console.warn('警告] ZVTimer._onSpan callback has error', error);
    }
    // A failed callback counts as well. With 1 the timer ends after the first tick; -1 never ends
    // it here, so a loop needs `stop`.
    if (this.repeatCount >= 0 && this._count >= this.repeatCount) this.stop();
  }
}
