import type { Database } from './Database';

export const BTResult = { Ended: 1, Running: 2 } as const;
export type BTResult = (typeof BTResult)[keyof typeof BTResult];

/** The condition under which a node may run. */
export interface Precondition {
  database: Database | null;
  check(): boolean;
}

/** A nested list: a list behind a node holds that node's children. */
export type TreeList = readonly (BTNode | TreeList)[];

/** A node of a behaviour tree. Each frame the tree is evaluated, which chooses the branch that may run, and then ticked. */
export class BTNode {
  children: BTNode[] = [];
  database: Database | null = null;
  activated = false;

  constructor(readonly precondition: Precondition | null = null) {}

  dispose(): void {}

  /** Hands the blackboard to this node and all below it, once. */
  activate(database: Database): void {
    if (this.activated) return;
    this.database = database;
    if (this.precondition) this.precondition.database = database;
    for (const child of this.children) child.activate(database);
    this.activated = true;
  }

  evaluate(): boolean {
    return this.activated && (this.precondition?.check() ?? true) && this.doEvaluate();
  }
  doEvaluate(): boolean {
    return true;
  }
  tick(_dt: number): BTResult {
    return BTResult.Ended;
  }
  /** Ends what is running. */
  clear(): void {}

  addChild(node: BTNode): this {
    this.children.push(node);
    return this;
  }
  removeChild(node: BTNode): this {
    this.children = this.children.filter((child) => child !== node);
    return this;
  }

  /** `[a, [a1, a2], b]` gives this node the children a and b, and a the children a1 and a2. */
  setTree(list: TreeList): void {
    let last: BTNode | null = null;
    for (const entry of list) {
      if (entry instanceof BTNode) {
        this.addChild(entry);
        last = entry;
      } else if (last) last.setTree(entry);
    }
  }
}
