import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';

/** Starts a timer when its node enters the scene, and stops it when the node is destroyed. */
class TimerLife extends Component {
  fOnLoad: (() => void) | null = null;
  fOnDestroy: (() => void) | null = null;
  override onLoad(): void {
    this.fOnLoad?.();
  }
  override onDestroy(): void {
    this.fOnDestroy?.();
  }
}

/** Calls a function after real seconds, whatever the game clock does. */
export class Timer {
  private _count = 0;
  private end: (() => void) | null = null;
  _bindingNode: Node | null = null;

  constructor(
    private readonly _span = 1,
    private readonly _repeatCount = -1,
    private readonly _callback?: (timer: Timer) => void,
  ) {}

  /** Calls `callback` once after `seconds`. */
  static callLater(seconds: number, callback: (timer: Timer) => void, node?: Node): Timer {
    const timer = new Timer(seconds > 0 ? seconds : 0.1, 1, callback);
    return node ? timer.startAndBindToNode(node) : timer.start();
  }

  /** Calls `callback` every `seconds` until the owner's node is destroyed. `true` as the owner marks a loop that is meant to run for ever. */
  static callLoop(seconds: number, callback: (timer: Timer) => void, owner?: Node | true): Timer {
    const timer = new Timer(seconds > 0 ? seconds : 0.1, -1, callback);
    return owner instanceof Node ? timer.startAndBindToNode(owner) : timer.start(owner === true);
  }

  get count(): number {
    return this._count;
  }
  get span(): number {
    return this._span;
  }
  isRunning(): boolean {
    return this.end !== null;
  }

  start(bound = false): this {
    this.stop();
    const callback = this._callback;
    if (!callback) {
      console.warn('警告] Timer.start callback未设置！');
      return this;
    }
    if (!bound && this._repeatCount < 0) {
      console.warn('警告] Timer.start, this timer will never stop!');
      console.warn('警告]     please use startAndBindToNode');
      console.warn('警告]     or your can stop timer in callback. use e:stop()');
    }
    this._count = 0;
    this.end = platform.every(this._span * 1000, () => {
      this._count++;
      // Stops before the last call, so that a callback that throws isn't called again and again.
      if (this._repeatCount >= 0 && this._count >= this._repeatCount) this.stop();
      callback(this);
      if (!this.end) this._bindingNode?.destroy();
    });
    return this;
  }

  startAndBindToNode(node: Node): this {
    const rider = new Node('timer');
    const life = rider.addComponent(TimerLife);
    life.fOnLoad = () => this.start(true);
    life.fOnDestroy = () => this.stop();
    this._bindingNode = rider;
    node.addChild(rider);
    return this;
  }

  stop(): void {
    this.end?.();
    this.end = null;
  }
}
