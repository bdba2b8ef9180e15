interface Listener {
  call: (...payload: never[]) => void;
  target: unknown;
  once: boolean;
  capture: boolean;
  off: boolean;
}

/** Calls functions by event name. Listeners may come and go during a call; a new one waits for the next event. */
export class Emitter {
  private listeners: Map<string, Set<Listener>> | null = null;

  /** Adds a listener. Returns the function that removes it, which is quicker than `off` if there are thousands of listeners. */
  on(type: string, call: (...payload: never[]) => void, target?: unknown, capture = false): () => void {
    return this.add(type, { call, target, once: false, capture, off: false });
  }

  once(type: string, call: (...payload: never[]) => void, target?: unknown): () => void {
    return this.add(type, { call, target, once: true, capture: false, off: false });
  }

  /** Removes listeners. Without `call` all listeners of the type go; without `target` it doesn't matter whose they are. */
  off(type: string, call?: (...payload: never[]) => void, target?: unknown): void {
    for (const listener of this.listeners?.get(type) ?? [])
      if ((!call || listener.call === call) && (target === undefined || listener.target === target)) this.remove(type, listener);
  }

  offTarget(target: unknown): void {
    for (const [type, listeners] of this.listeners ?? [])
      for (const listener of listeners) if (listener.target === target) this.remove(type, listener);
  }

  offAll(): void {
    for (const listeners of this.listeners?.values() ?? []) for (const listener of listeners) listener.off = true;
    this.listeners = null;
  }

  hasListener(type: string, capture?: boolean): boolean {
    const listeners = this.listeners?.get(type);
    if (!listeners) return false;
    if (capture === undefined) return true;
    for (const listener of listeners) if (listener.capture === capture) return true;
    return false;
  }

  emit(type: string, ...payload: unknown[]): void {
    this.emitPhase(type, undefined, payload);
  }

  /** Calls a part of the listeners. `capture`: true for those that capture, false for the others, undefined for all. */
  emitPhase(type: string, capture: boolean | undefined, payload: unknown[]): void {
    const listeners = this.listeners?.get(type);
    if (!listeners) return;
    for (const listener of [...listeners]) {
      if (listener.off || (capture !== undefined && listener.capture !== capture)) continue;
      if (listener.once) this.remove(type, listener);
      (listener.call as (...payload: unknown[]) => void).apply(listener.target, payload);
    }
  }

  private add(type: string, listener: Listener): () => void {
    this.listeners ??= new Map();
    const there = this.listeners.get(type);
    if (there) there.add(listener);
    else this.listeners.set(type, new Set([listener]));
    return () => this.remove(type, listener);
  }

  private remove(type: string, listener: Listener): void {
    listener.off = true;
    const listeners = this.listeners?.get(type);
    listeners?.delete(listener);
    if (listeners?.size === 0) this.listeners!.delete(type);
  }
}
