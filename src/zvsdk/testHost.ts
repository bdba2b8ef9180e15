import { MemoryStorage, NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { cConfig } from './cConfig';
import type { ZVModuleBase } from './modules/ZVModuleBase';
import { sdkModules } from './sdkModules';
import { ZVSdkManager } from './ZVSdkManager';
import { ZVSdkMiddleware } from './ZVSdkMiddleware';

export interface Answer {
  cmd: string;
  // biome-ignore lint/suspicious/noExplicitAny: tests look into the fields of every command
  data: any;
}
interface HostOptions {
  now?: number;
  seed?: number;
  /** Laid over the built-in settings for this run. */
  settings?: Record<string, unknown>;
  storage?: MemoryStorage;
  modules?: () => ZVModuleBase[];
  answer?: NodePlatform['answer'];
}

const builtIn = { ...cConfig };

/** Starts the SDK as the game knows it, on a machine whose clock the test sets. */
export function startHost({ now, seed = 1, settings = {}, storage = new MemoryStorage(), modules = sdkModules, answer }: HostOptions = {}) {
  const machine = new NodePlatform({ files: {}, storage, seed, ...(now !== undefined && { now }) });
  if (answer) machine.answer = answer;
  usePlatform(machine);
  for (const key of Object.keys(cConfig)) delete cConfig[key];
  Object.assign(cConfig, builtIn, settings);
  const answers: Answer[] = [];
  ZVSdkMiddleware.registerOnResponseCallback((text) => answers.push(JSON.parse(text) as Answer));
  ZVSdkMiddleware.initZvsdk(modules);
  const send = (cmd: string, data: unknown = {}): void => void ZVSdkMiddleware.request(JSON.stringify({ cmd, data }));
  return {
    machine,
    answers,
    send,
    sdk: ZVSdkManager.getInstance(),
    /** Tells the host that the game is ready, so that answers come through. */
    begin(): void {
      send('setVersion');
      answers.length = 0;
    },
    /** Sends a command, waits as long as a real answer takes, and returns the fields of the first one. */
    ask(cmd: string, data: unknown = {}): Answer['data'] {
      answers.length = 0;
      send(cmd, data);
      machine.pass(2000);
      return answers[0]?.data;
    },
  };
}
