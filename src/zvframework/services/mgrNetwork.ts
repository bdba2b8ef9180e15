import { platform } from '@/engine/platform/platform';
import { Manager } from '../Manager';
import { MsgHandler } from '../MsgHandler';
import { NetworkAdapterHttp } from '../network/NetworkAdapterHttp';
import { NetworkManager } from '../network/NetworkManager';
import type { NetworkTask } from '../network/NetworkTask';

/** Queue for requests of the game. Those to the host go through `mgrSdk`. */
export class mgrNetwork extends Manager {
  static readonly manager = new NetworkManager(new NetworkAdapterHttp());

  static retryTask(task: NetworkTask): void {
    mgrNetwork.manager.retryTask(task);
  }
  static stopAllTasks(): void {
    const stopped = mgrNetwork.manager.getTasks().map((task) => task.getRequestData());
    mgrNetwork.manager.stopAllTasks();
    for (const requestData of stopped) MsgHandler.sendMsg('MSG_NETWORK_STOP_TASK', { requestData });
  }
  /** Checks the connection by reading one of the game's own files. */
  static tryCheckNetwork(success: () => void, fail: () => void): void {
    platform.read('assets.json').then(success, fail);
  }
}

declare module '../game' {
  interface Game {
    mgrNetwork: typeof mgrNetwork;
  }
}
