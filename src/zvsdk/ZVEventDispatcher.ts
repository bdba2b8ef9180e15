import { atEndOfRun } from './perRun';
import { PRIORITY } from './ZVConsts';
import { ZVLog } from './ZVLog';

// biome-ignore lint/suspicious/noExplicitAny: each command has a payload of its own
export type Payload = Record<string, any>;
type Callback = (event: ZVEvent) => void;

/** One command on its way through its listeners. */
export class ZVEvent {
  bPropagationStoped = false;
  returnValue: unknown = null;
  constructor(
    readonly type: string,
    readonly data: Payload = {},
  ) {}

  stopImmediatePropagation(): void {
    this.bPropagationStoped = true;
  }
  /** Sets the answer. No other listener is called then, unless `keepPropagating` lets them add to it. */
  setReturnValue(value: unknown, keepPropagating = false): void {
    if (value === null || value === undefined) return;
    this.returnValue = value;
    if (!keepPropagating) this.stopImmediatePropagation();
  }
  getReturnValue(): unknown {
    return this.returnValue;
  }
  isPropagationStoped(): boolean {
    return this.bPropagationStoped;
  }
}

interface Listener {
  type: string;
  priority: number;
  callback: Callback;
  once: boolean;
  removed: boolean;
}

/** The SDK's own event bus: calls the listeners of a command in the order of their priority. */
export class ZVEventDispatcher {
  private static readonly instance = new ZVEventDispatcher();
  private readonly listeners = new Map<string, Listener[]>();

  static getInstance(): ZVEventDispatcher {
    return ZVEventDispatcher.instance;
  }

  addListener(type: string, priority: number, callback: Callback): boolean | undefined {
    return this.add(type, priority, callback, false);
  }
  once(type: string, priority: number, callback: Callback): boolean | undefined {
    return this.add(type, priority, callback, true);
  }

  removeListenerByCallback(type: string, callback: Callback): void {
    this.remove(type, (listener) => listener.callback === callback);
  }
  removeListenersByType(type: string): void {
    this.remove(type, () => true);
  }

  /** Returns whether a listener handled it. */
  dispatch(type: string | ZVEvent, data?: Payload): boolean {
    return this.walk(type, data).handled;
  }
  dispatchWithReturn(type: string | ZVEvent, data?: Payload): unknown {
    return this.walk(type, data).value;
  }

  removeAll(): void {
    this.listeners.clear();
  }

  private add(type: string, priority: number, callback: Callback, once: boolean): boolean | undefined {
    if (priority < PRIORITY.NONE) {
      this.removeListenerByCallback(type, callback);
      return undefined;
    }
    const list = this.listeners.get(type) ?? [];
    if (list.some((listener) => listener.callback === callback)) {
      console.warn('ZVEventDispatcher._addListener callback already exists:', type);
      return false;
    }
    const at = list.findIndex((listener) => listener.priority < priority);
    const listener = { type, priority, callback, once, removed: false };
    this.listeners.set(type, at < 0 ? [...list, listener] : [...list.slice(0, at), listener, ...list.slice(at)]);
    return true;
  }

  private remove(type: string, which: (listener: Listener) => boolean): void {
    const list = this.listeners.get(type) ?? [];
    for (const listener of list) if (which(listener)) listener.removed = true;
    this.listeners.set(
      type,
      list.filter((listener) => !listener.removed),
    );
  }

  /**
   * Calls the listeners one by one. Their list is replaced and never changed, so listeners can be added and removed meanwhile, also inside another
   * dispatch.
   */
  private walk(type: string | ZVEvent, data?: Payload): { handled: boolean; value: unknown } {
    const event = typeof type === 'string' ? new ZVEvent(type, data) : type;
    ZVLog.inner('ZVEventDispatcher.dispatch', event.type);
    let handled = false;
    for (const listener of this.listeners.get(event.type) ?? []) {
      if (listener.removed) continue;
      if (listener.once) this.remove(event.type, (other) => other === listener);
      try {
        listener.callback(event);
        handled = true;
      } catch (error) {
        console.error('ZVEventListener.triggerCallback has exception!', error);
      }
      if (event.bPropagationStoped) break;
    }
    return { handled, value: event.returnValue };
  }
}
export const sdkBus = ZVEventDispatcher.getInstance();
atEndOfRun(() => sdkBus.removeAll());
