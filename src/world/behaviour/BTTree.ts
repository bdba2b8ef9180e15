import type { BTNode } from './BTNode';
import { Database } from './Database';

/**
 * Runs a tree of behaviour, a frame at a time, for those who do more than stand and talk: `setTree([new BTSequence(when), [step, step], …])`, and
 * the first branch that may run wins. Steps to walk, wait, fade and speak lie in `actions/`.
 * @piece street
 */
export class BTTree {
  static readonly RESET = 'Reset';
  root: BTNode | null = null;
  database: Database | null = null;
  /** Unset counts as running. */
  bRunning: boolean | undefined;

  init(): void {}

  initDatabase(): void {
    if (!this.root) return;
    this.database ??= new Database();
    this.database.setData(BTTree.RESET, false);
    this.root.activate(this.database);
  }

  /** Ends what runs and drops the tree. */
  reset(): void {
    this.root?.clear();
    this.root = null;
  }

  dispose(): void {
    this.root?.dispose();
  }

  update(dt: number): void {
    if (!this.root || this.bRunning === false) return;
    if (this.database?.getData(BTTree.RESET) === true) {
      this.reset();
      this.database.setData(BTTree.RESET, false);
      return;
    }
    if (this.root.evaluate()) this.root.tick(dt);
  }
}
