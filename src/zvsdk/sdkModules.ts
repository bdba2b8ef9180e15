import type { ZVModuleBase } from './modules/ZVModuleBase';
import { ZVModuleCdk } from './modules/ZVModuleCdk';
import { ZVModuleClipboard } from './modules/ZVModuleClipboard';
import { ZVModuleDefault } from './modules/ZVModuleDefault';
import { ZVModuleUserData } from './modules/ZVModuleUserData';
import { ZVModuleVastlog } from './modules/ZVModuleVastlog';
import { ZVModuleDavirIvuv } from './simulator/ZVModuleDavirIvuv';

/** All modules, in the order in which they start. A host with services of its own adds its module here. */
export const sdkModules = (): ZVModuleBase[] => [
  new ZVModuleCdk(),
  new ZVModuleVastlog(),
  new ZVModuleUserData(),
  new ZVModuleClipboard(),
  new ZVModuleDefault(),
  new ZVModuleDavirIvuv(),
];
