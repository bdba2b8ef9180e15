import { cConfig } from './cConfig';

/** Names that would reach into every object instead of setting a value. */
const UNSAFE = new Set(['__proto__', 'constructor', 'prototype']);

export class ZVConfig {
  private static currConfig: Record<string, unknown> | null = null;

  /** Read it anew each time: an update replaces it. */
  static getConfig(): Record<string, unknown> {
    ZVConfig.currConfig ??= structuredClone(cConfig);
    return ZVConfig.currConfig;
  }
  static get<T = unknown>(key: string): T {
    return ZVConfig.getConfig()[key] as T;
  }
  static getNumber(key: string, otherwise = 0): number {
    const value = Number(ZVConfig.get(key) ?? otherwise);
    return Number.isNaN(value) ? otherwise : value;
  }
  /** The defaults with the online parameters over them. "nil" empties a text. */
  static updateValueByCop(parameters: Record<string, unknown>): void {
    const config = structuredClone(cConfig);
    for (const [key, value] of Object.entries(parameters)) if (!UNSAFE.has(key)) config[key] = value === 'nil' ? '' : value;
    ZVConfig.currConfig = config;
  }
}
