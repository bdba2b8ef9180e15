import { type Easing, ease } from './easing';
import { engine } from './engine';
import { Node } from './node';

/** A step of a tween. `run` gets the time that has passed, and returns what it didn't need of it, or −1 while it still runs. */
interface Step {
  begin(): void;
  run(dt: number): number;
}

type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

const running = new Set<Tween<object>>();
const sleeps = (target: object): boolean => target instanceof Node && !target.activeInHierarchy;

/**
 * Moves the numbers of any object: `tween(node).to(0.2, { scale: 1 }, ease.backOut).call(done).start()`. A tween on a node waits while the node isn't
 * in the scene, and ends with the node.
 */
export class Tween<T extends object> {
  tag = 0;
  private steps: Step[] = [];
  private at = 0;
  private begun = false;

  constructor(readonly target: T) {}

  to(seconds: number, goal: Numbers<T>, easing: Easing = ease.linear): this {
    return this.change(seconds, goal, easing, false);
  }
  by(seconds: number, change: Numbers<T>, easing: Easing = ease.linear): this {
    return this.change(seconds, change, easing, true);
  }
  /** Sets values at once, such as `active: false` after the node has faded. */
  set(goal: Partial<T>): this {
    return this.call(() => Object.assign(this.target, goal));
  }
  delay(seconds: number): this {
    return this.over(seconds, () => {});
  }
  call(what: () => void): this {
    this.steps.push({ begin: what, run: (dt) => dt });
    return this;
  }
  /** Calls `show` with 0–1 during this time. The last call gets exactly 1. */
  over(seconds: number, show: (part: number) => void, easing: Easing = ease.linear): this {
    let spent = 0;
    this.steps.push({
      begin: () => {
        spent = 0;
      },
      run: (dt) => {
        spent += dt;
        const done = spent >= seconds;
        show(done ? 1 : easing(spent / seconds));
        return done ? spent - seconds : -1;
      },
    });
    return this;
  }
  /** Runs tweens of this or other objects side by side, and goes on when the last one has ended. */
  parallel(...tweens: Tween<object>[]): this {
    let open: Tween<object>[] = [];
    this.steps.push({
      begin: () => {
        for (const tween of tweens) tween.rewind();
        open = tweens;
      },
      run: (dt) => {
        let rest = dt;
        open = open.filter((tween) => {
          const left = tween.advance(dt);
          if (left >= 0) rest = Math.min(rest, left);
          return left < 0;
        });
        return open.length ? -1 : rest;
      },
    });
    return this;
  }
  /** Jumps to a point on the map, once or in several jumps. `height`: how high the middle of each jump is. */
  jump(seconds: number, goal: { x: number; y: number }, height: number, jumps = 1): this {
    const target = this.target as unknown as { x: number; y: number };
    let from = { x: 0, y: 0 };
    return this.call(() => {
      from = { x: target.x, y: target.y };
    }).over(seconds, (part) => {
      const hop = (part * jumps) % 1;
      target.x = from.x + (goal.x - from.x) * part;
      target.y = from.y + (goal.y - from.y) * part + (part === 1 ? 0 : height * 4 * hop * (1 - hop));
    });
  }
  /** Repeats all steps so far, `times` in all; without a number for ever. */
  repeat(times = Number.POSITIVE_INFINITY): this {
    const inner = new Tween(this.target);
    inner.steps = this.steps;
    let left = times;
    this.steps = [
      {
        begin: () => {
          left = times;
          inner.rewind();
        },
        run: (dt) => {
          let rest = dt;
          while (left > 0) {
            const before = rest;
            rest = inner.advance(rest);
            if (rest < 0) return -1;
            left--;
            inner.rewind();
            // An endless repetition of steps that take no time would never return.
            if (rest === before && left === Number.POSITIVE_INFINITY) return -1;
          }
          return rest;
        },
      },
    ];
    return this;
  }
  /** Destroys the node at the end. */
  removeSelf(): this {
    return this.call(() => {
      if (this.target instanceof Node) this.target.destroy();
    });
  }
  withTag(tag: number): this {
    this.tag = tag;
    return this;
  }

  start(): this {
    this.rewind();
    running.add(this as unknown as Tween<object>);
    return this;
  }
  stop(): void {
    running.delete(this as unknown as Tween<object>);
  }
  get isRunning(): boolean {
    return running.has(this as unknown as Tween<object>);
  }

  /** Moves the tween on. Returns the time that is left over at its end, or −1 if it still runs. */
  advance(dt: number): number {
    let rest = dt;
    while (this.at < this.steps.length) {
      const step = this.steps[this.at]!;
      if (!this.begun) {
        this.begun = true;
        step.begin();
        if (this.target instanceof Node && !this.target.isValid) return rest;
      }
      rest = step.run(rest);
      if (rest < 0) return -1;
      this.at++;
      this.begun = false;
    }
    return rest;
  }

  private rewind(): void {
    this.at = 0;
    this.begun = false;
  }

  private change(seconds: number, numbers: Numbers<T>, easing: Easing, relative: boolean): this {
    const target = this.target as Record<string, number>;
    const names = Object.keys(numbers);
    const goals = Object.values(numbers as Record<string, number>);
    let from: number[] = [];
    this.call(() => {
      from = names.map((name) => target[name] ?? 0);
    });
    return this.over(
      seconds,
      (part) => {
        // A plain loop, because hundreds of tweens may run at once.
        for (let i = 0; i < names.length; i++) {
          const [start, value] = [from[i]!, goals[i]!];
          target[names[i]!] = part === 1 ? (relative ? start + value : value) : start + (relative ? value : value - start) * part;
        }
      },
      easing,
    );
  }
}

export const tween = <T extends object>(target: T): Tween<T> => new Tween(target);

export const tweensOf = (target: object, tag?: number): Tween<object>[] =>
  [...running].filter((one) => one.target === target && (tag === undefined || one.tag === tag));

export function stopTweens(target: object, tag?: number): void {
  for (const one of tweensOf(target, tag)) one.stop();
}

/** Moves tweens on by `dt` seconds. `tweens`: only these, for those that move while everything else stands still. */
export function moveTweens(dt: number, tweens: Iterable<Tween<object>> = running): void {
  for (const one of tweens) {
    if (one.target instanceof Node && !one.target.isValid) running.delete(one);
    else if (!sleeps(one.target) && one.advance(dt) >= 0) running.delete(one);
  }
}
engine.addMover('tweens', (dt) => moveTweens(dt));
