import type { NetworkTask } from './NetworkTask';

/** Sends a task to its server. Exactly one of the two callbacks is called, later. */
export interface NetworkAdapterBase {
  request(task: NetworkTask, answered: (response: unknown) => void, failed: () => void): void;
}
