import { platform } from '@/engine/platform/platform';
import type { Payload } from '../ZVEventDispatcher';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVStorageManager } from '../ZVStorageManager';
import { ZVTimer } from '../ZVTimer';

/** Command → what the simulated service does with its fields. */
export type Answers = Record<string, (data: Payload) => void>;

export const SUCCESS = { code: 1, msg: '模拟成功' } as const;
export const FAILURE = { code: 0, msg: '模拟失败' } as const;

interface Store {
  _hook_getStorage(key: string): string | null;
}

/** What all simulated services share. */
export class Simulation {
  constructor(private readonly host: Store) {}

  /** Asks the tester; players' pages and the headless game answer by themselves. */
  confirm(question: string): boolean {
    return platform.confirm(question);
  }

  /** Answers never come inside the call that asked, nor at once: a real host is farther away. */
  answer(command: string, data: object, force = false, delay = 0.05 + platform.random() * 0.1): void {
    ZVTimer.callLater(delay, () => ZVSdkManager.getInstance().response(command, data, force));
  }

  /** Asks, and answers yes or no with the fields that let the game match it to its request. */
  ask(question: string, command: string, yes: () => object, no: () => object): void {
    this.answer(command, this.confirm(question) ? yes() : no());
  }

  readLocal(key: string): string | null {
    return this.host._hook_getStorage(key);
  }
  read<T>(key: string, otherwise: T): T {
    try {
      return (JSON.parse(ZVStorageManager.getInstance().getStorage(key) ?? 'null') as T | null) ?? otherwise;
    } catch {
      return otherwise;
    }
  }
  write(key: string, value: unknown): void {
    ZVStorageManager.getInstance().setStorage(key, JSON.stringify(value));
  }
}
