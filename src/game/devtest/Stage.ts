/*
 * Holds at most one pooled node on a root that the mouse can move. Showing another node first
 * gives the former one back to the pool.
 */
import type { Node } from '@/engine/node';
import { DebugMouseControlNode } from '@/zvframework/debug/DebugMouseControlNode';
import { game } from '@/zvframework/game';
import { LayerColor } from '@/zvframework/LayerColor';

const RED = 0xff0000;

/** Shows one node from the pools. It can be dragged, and zoomed with the mouse wheel. */
export class Stage<T extends Node> {
  readonly root = new DebugMouseControlNode();
  shown: T | null = null;

  constructor(into: Node) {
    into.addChild(this.root).setPosition(0, -game.mgrDirector.height / 4);
    // The red dot marks the root's origin, at z-index 2.
    this.root.addChild(new LayerColor(RED).setContentSize(4, 4), 2);
  }

  show(node: T | null): void {
    this.clear();
    if (node) this.root.addChild(node);
    this.shown = node;
  }
  clear(): void {
    // A node that is no longer valid is only forgotten, not put into the pool.
    if (this.shown?.isValid) {
      this.shown.removeFromParent();
      game.mgrPool.put(this.shown);
    }
    this.shown = null;
  }
}
