import { ZVTimer } from '../../ZVTimer';
import type { AdvError } from '../advConsts';
import { ZVAdvLoadCycle } from './adCycles';

/** Seconds after which a platform that says nothing has failed. */
const PATIENCE = 20;

/** One load at a time; requests that come meanwhile get the same answer. */
export class AdLoader<T = void> {
  isLoading = false;
  private waiting: Partial<ZVAdvLoadCycle<T>>[] = [];

  constructor(
    private readonly request: (cycle: ZVAdvLoadCycle<T>) => void,
    private readonly onLoaded: (data: T) => void,
    private readonly onFailed: (error: AdvError) => void,
  ) {}

  /** True when it really asked. */
  load(cycle: Partial<ZVAdvLoadCycle<T>>): boolean {
    this.waiting.push(cycle);
    if (this.isLoading) return false;
    this.isLoading = true;
    const platform = new ZVAdvLoadCycle<T>();
    // The first answer counts; what comes after it reaches nobody.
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
    const timer = new ZVTimer(PATIENCE, 1, () => platform.onLoadFail({ code: '0', msg: '加载超时' })).start();
    this.request(platform);
    return true;
  }
  /** Nobody waits any more; the load itself goes on. */
  forget(): void {
    this.waiting = [];
  }
}
