import type { Node } from '@/engine/node';

export enum PathGridType {
  normal = 0,
  obstacle = 1,
}

/** A cell of the grid in which `PathAStar` searches. */
export class PathGrid {
  static curUUID = 0;
  static getUUID(): number {
    return ++PathGrid.curUUID;
  }

  readonly UUID = PathGrid.getUUID();
  row = 0;
  col = 0;
  type = PathGridType.normal;
  /** Nodes that stand on the cell, by their ids. */
  readonly effectNodes = new Map<number, Node>();

  G = 0;
  H = 0;
  parent: PathGrid | null = null;
  get F(): number {
    return this.G + this.H;
  }

  addEffectNodes(node: Node): void {
    this.effectNodes.set(node.uuid, node);
    this.type = PathGridType.obstacle;
  }
  /** Removes a node. The cell is free again when none stands on it any more. */
  removeEffectNodes(node: Node): void {
    this.effectNodes.delete(node.uuid);
    if (this.effectNodes.size === 0) this.type = PathGridType.normal;
  }
}
