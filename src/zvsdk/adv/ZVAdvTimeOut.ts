import { ZVConfig } from '../ZVConfig';
import { ZVTimer } from '../ZVTimer';
import { ZV_ADV_DEFAULT_TIMEOUT_TIME } from './advConsts';

/** Ends the wait for an ad platform that doesn't answer. */
export class ZVAdvTimeOut {
  private timer: ZVTimer | null = null;

  /** `timeOut`: in seconds; 0 for that of the settings. */
  constructor(
    private readonly onTimeOut: () => void,
    private readonly timeOut = 0,
  ) {}

  /** Replaces the timer that is running. */
  createTimeOutTask(): void {
    this.destroyTimeOutTask();
    const seconds = this.timeOut || ZVConfig.getNumber('i_sdk_adv_request_timeout') || ZV_ADV_DEFAULT_TIMEOUT_TIME;
    this.timer = new ZVTimer(seconds, 1, () => this.onTimeOut()).start();
  }
  destroyTimeOutTask(): void {
    this.timer?.stop();
    this.timer = null;
  }
}
