import type { BTNode } from './BTNode';
import { Database } from './Database';

/**
 * Lets an actor do more than stand and talk, by a tree of steps and conditions. `setTree([new BTSequence(when), [step, step], …])`: in each frame the
 * first branch that may run wins. Steps to walk, wait, fade and speak are in `actions/`.
 * @piece street
 */
export class BTTree {
  static readonly RESET = 'Reset';
  root: BTNode | null = null;
  database: Database | null = null;
  /** Whether the tree runs; undefined counts as true. */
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
