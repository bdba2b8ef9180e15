import { ZVTimer } from '../../ZVTimer';
import type { AdvError } from '../advConsts';
import { ZVAdvLoadCycle } from './adCycles';

const LOAD_TIMEOUT = 20;

/** Runs one load at a time. Requests that come meanwhile get the same answer. */
export class AdLoader<T = void> {
  isLoading = false;
  private waiting: Partial<ZVAdvLoadCycle<T>>[] = [];

  constructor(
    private readonly request: (cycle: ZVAdvLoadCycle<T>) => void,
    private readonly onLoaded: (data: T) => void,
    private readonly onFailed: (error: AdvError) => void,
  ) {}

  /** Returns whether the platform was really asked. */
  load(cycle: Partial<ZVAdvLoadCycle<T>>): boolean {
    this.waiting.push(cycle);
    if (this.isLoading) return false;
    this.isLoading = true;
    const platform = new ZVAdvLoadCycle<T>();
    // Only the first answer counts; later ones have no effect.
    const finish = (tell: () => void) => {
      Object.assign(platform, new ZVAdvLoadCycle<T>());
      timer.stop();
      this.isLoading = false;
      tell();
    };
    platform.onLoad = (data) =>
      finish(() => {
        this.onLoaded(data);
        for (let next = this.waiting.shift(); next; next = this.waiting.shift()) next.onLoad?.(data);
      });
    platform.onLoadFail = (error) =>
      finish(() => {
        this.onFailed(error);
        for (let next = this.waiting.shift(); next; next = this.waiting.shift()) next.onLoadFail?.(error);
      });
    const timer = new ZVTimer(LOAD_TIMEOUT, 1, () => platform.onLoadFail({ code: '0', msg: '加载超时' })).start();
    this.request(platform);
    return true;
  }
  /** Drops all requests that wait. The load itself goes on. */
  forget(): void {
    this.waiting = [];
  }
}
