type Listener = { type: string; call: (...payload: never[]) => void; target: unknown; once: boolean; capture: boolean; off: boolean };

/** Calls functions by event name. A walk over the listeners survives that they come and go meanwhile. */
export class Emitter {
  private listeners: Listener[] | null = null;

  on(type: string, call: (...payload: never[]) => void, target?: unknown, capture = false): void {
    this.listeners ??= [];
    this.listeners = [...this.listeners, { type, call, target, once: false, capture, off: false }];
  }

  once(type: string, call: (...payload: never[]) => void, target?: unknown): void {
    this.on(type, call, target);
    this.listeners!.at(-1)!.once = true;
  }

  /** Without `call` every listener of the type goes; without `target` the target does not matter. */
  off(type: string, call?: (...payload: never[]) => void, target?: unknown): void {
    if (!this.listeners) return;
    this.listeners = this.listeners.filter((listener) => {
      const matches = listener.type === type && (!call || listener.call === call) && (target === undefined || listener.target === target);
      if (matches) listener.off = true;
      return !matches;
    });
  }

  offTarget(target: unknown): void {
    for (const listener of this.listeners ?? []) if (listener.target === target) listener.off = true;
    this.listeners = this.listeners?.filter((listener) => !listener.off) ?? null;
  }

  offAll(): void {
    for (const listener of this.listeners ?? []) listener.off = true;
    this.listeners = null;
  }

  hasListener(type: string, capture?: boolean): boolean {
    return this.listeners?.some((listener) => listener.type === type && (capture === undefined || listener.capture === capture)) ?? false;
  }

  emit(type: string, ...payload: unknown[]): void {
    this.emitPhase(type, undefined, payload);
  }

  /** Only to listeners that capture, only to those that don't, or to all. */
  emitPhase(type: string, capture: boolean | undefined, payload: unknown[]): void {
    if (!this.listeners) return;
    for (const listener of this.listeners) {
      if (listener.off || listener.type !== type || (capture !== undefined && listener.capture !== capture)) continue;
      if (listener.once) this.off(type, listener.call, listener.target);
      (listener.call as (...payload: unknown[]) => void).apply(listener.target, payload);
    }
  }
}
