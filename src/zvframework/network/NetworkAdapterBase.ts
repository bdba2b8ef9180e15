import type { NetworkTask } from './NetworkTask';

/** Carries a task to its server. Exactly one of the two is called, later. */
export interface NetworkAdapterBase {
  request(task: NetworkTask, answered: (response: unknown) => void, failed: () => void): void;
}
