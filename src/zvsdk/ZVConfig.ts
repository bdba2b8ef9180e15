import { platform } from '@/engine/platform/platform';
import { cConfig, testerConfig } from './cConfig';
import { atEndOfRun } from './perRun';
import { ZVLog } from './ZVLog';

/** Keys that would change all objects instead of setting a value. */
const UNSAFE = new Set(['__proto__', 'constructor', 'prototype']);

/** Debug level from which on the SDK logs everything that it does. */
const CONSOLE_OUTPUT_LEVEL_INNER_DEBUG = 3;

type Settings = Record<string, unknown>;
const defaults = (): Settings => structuredClone(platform.bAsks ? { ...cConfig, ...testerConfig } : cConfig);

export class ZVConfig {
  private static currConfig: Settings | null = null;
  /** Debug level that a tester has chosen; new online parameters don't change it. */
  private static debugMode: number | null = null;

  /** Ask again each time instead of keeping the result, because an update replaces it. */
  static getConfig(): Settings {
    ZVConfig.currConfig ??= defaults();
    return ZVConfig.currConfig;
  }
  static get<T = unknown>(key: string): T {
    return ZVConfig.getConfig()[key] as T;
  }
  static getText(key: string): string {
    return String(ZVConfig.get(key) ?? '');
  }
  static getNumber(key: string, otherwise = 0): number {
    const value = Number(ZVConfig.get(key) ?? otherwise);
    return Number.isNaN(value) ? otherwise : value;
  }
  /** The entries of a text like "3;7;12". */
  static getList(key: string): string[] {
    return ZVConfig.getText(key).split(';').filter(Boolean);
  }

  /** Lays the online parameters over the defaults. "nil" stands for an empty text. */
  static updateValueByCop(parameters: Settings): void {
    const config = defaults();
    for (const [key, value] of Object.entries(parameters)) if (!UNSAFE.has(key)) config[key] = value === 'nil' ? '' : value;
    if (ZVConfig.debugMode !== null) config.i_sdk_debug_mode = ZVConfig.debugMode;
    ZVConfig.currConfig = config;
    ZVConfig.refreshInnerDebug();
  }
  static setDebugMode(level: number): void {
    ZVConfig.debugMode = level;
    ZVConfig.getConfig().i_sdk_debug_mode = level;
    ZVConfig.refreshInnerDebug();
  }

  private static refreshInnerDebug(): void {
    ZVLog.B_INNER_DEBUG = ZVConfig.getNumber('i_sdk_debug_mode') >= CONSOLE_OUTPUT_LEVEL_INNER_DEBUG;
  }
  static {
    atEndOfRun(() => {
      ZVConfig.currConfig = null;
      ZVConfig.debugMode = null;
    });
  }
}
