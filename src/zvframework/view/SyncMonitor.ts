/*
 * Keeps the latest value per name and a list of calls that wait for one. Each call runs once: at
 * once if the present value suits it, otherwise when a suitable value is registered. Removing a
 * value leaves the waiting calls in place.
 */
import { Component } from '@/engine/component';
import { Node } from '@/engine/node';

type Call = (value: unknown, extra?: unknown) => void;
const isLive = (value: unknown): boolean =>
  value !== undefined && value !== null && (!(value instanceof Node || value instanceof Component) || value.isValid);

/** Named values that may be set later. A function that asks too early is called when its value is set. */
export class SyncMonitor {
  private readonly values = new Map<string, unknown>();
  private readonly waiting = new Map<string, { call: Call; wants: (value: unknown) => boolean; extra: unknown }[]>();

  registerAsyncValue(name: string, value: unknown): void {
    this.values.set(name, value);
    const waiting = this.waiting.get(name) ?? [];
    // The served calls leave the list before any of them runs, so one that starts waiting again
    // under the same name is neither lost nor called twice.
    this.waiting.set(
      name,
      waiting.filter(({ wants }) => !wants(value)),
    );
    for (const { call, wants, extra } of waiting) if (wants(value)) call(value, extra);
  }
  unregisterAsyncValue(name: string): void {
    this.values.delete(name);
  }
  getCurrentAsyncValue(name: string): unknown {
    return this.values.get(name);
  }
  monitorAsyncValue(name: string, call: Call, extra?: unknown): void {
    this.wait(name, call, () => true, extra);
  }
  monitorAsyncValueExists(name: string, call: Call): void {
    this.wait(name, call, (value) => value !== undefined && value !== null);
  }
  monitorAsyncValueValid(name: string, call: Call): void {
    this.wait(name, call, isLive);
  }

  private wait(name: string, call: Call, wants: (value: unknown) => boolean, extra?: unknown): void {
    // `has` lets a registered `undefined` count as set for `monitorAsyncValue`, which accepts any
    // value.
    if (this.values.has(name) && wants(this.values.get(name))) call(this.values.get(name), extra);
    else this.waiting.set(name, [...(this.waiting.get(name) ?? []), { call, wants, extra }]);
  }
}
