import { platform } from '@/engine/platform/platform';
import type { Payload } from '../ZVEventDispatcher';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVTimer } from '../ZVTimer';
import { ZVTools } from '../ZVTools';

/** By command: what the simulated service does with its fields. */
export type Answers = Record<string, (data: Payload) => void>;

export const SUCCESS = { code: 1, msg: '模拟成功' } as const;
export const FAILURE = { code: 0, msg: '模拟失败' } as const;

/** Seconds between the first and the second answer to one command. */
export const SECOND = 0.4;

/** Functions that all simulated services share. */
export class Simulation {
  get sdk(): ZVSdkManager {
    return ZVSdkManager.getInstance();
  }

  /** Asks a tester. For players nobody is asked, and `usual` is the answer. */
  _confirm(question: string, usual = true): boolean {
    return platform.confirm(question, usual);
  }

  /** Sends an answer after a moment, because a real service never answers at once. `force`: even before the channel information. */
  answer(command: string, data: object, delay = ZVTools.random(50, 300) / 1000, force = false): void {
    ZVTimer.callLater(delay, () => this.sdk.response(command, data, force));
  }

  /** Asks one question and sends one answer. `echo` goes back either way, so that the game can match it to its request. */
  ask(question: string, command: string, echo: object, more: { usual?: boolean; yes?: () => object; no?: object } = {}): boolean {
    const yes = this._confirm(`${question} 确定（成功） 取消（失败）`, more.usual);
    this.answer(command, yes ? { ...SUCCESS, ...echo, ...more.yes?.() } : { ...FAILURE, ...echo, ...more.no });
    return yes;
  }
}
