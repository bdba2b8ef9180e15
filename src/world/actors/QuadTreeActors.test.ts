/*
 * Checks the quadtree with a minimal actor whose turns are counted and can run a callback. Each
 * test plants actors in a fresh root, runs a dynamic or lazy pass over a rectangle, then reads
 * turn counts, nodes or active flags. The list of removed actors is shared by the tests, so an
 * actor that ends in one test would show in the others.
 */
import { expect, it } from 'vitest';
import type { Rect } from '@/engine/geometry';
import { Entry, QuadTreeActors, type TreeActor } from './QuadTreeActors';

let uuid = 0;
class Walker implements TreeActor<Walker> {
  readonly entry: Entry<Walker> = new Entry<Walker>(this, ++uuid);
  turns = 0;
  private filedAt = '';

  constructor(
    x: number,
    y: number,
    readonly bGlobalUpdate = false,
    size = 10,
    public onTurn: () => void = () => {},
  ) {
    Object.assign(this.entry._rect, { x, y, width: size, height: size });
  }
  get active() {
    return this.entry._active;
  }
  set active(active) {
    this.entry._active = active;
  }
  get quadTreeNode() {
    return this.entry.node;
  }
  /**
   * Remembers the rectangle at the moment of filing. `remap` leaves the actor where it is until
   * `isRectChanged` finds a difference from this copy.
   */
  set quadTreeNode(node) {
    this.entry.node = node;
    this.filedAt = JSON.stringify(this.runTimeRect);
  }
  get runTimeRect() {
    return this.entry._rect;
  }
  isRectChanged = () => this.filedAt !== JSON.stringify(this.runTimeRect);
  tryLoadRes(): void {}
  tryUpdateZIndex(): void {}
  tryUpdate(): boolean {
    this.turns++;
    this.onTurn();
    return true;
  }
  /**
   * Counts in the same `turns` as a full update, so a test must know which pass it ran.
   */
  tryUpdateLazy = () => this.tryUpdate();
}

const gone: Walker[] = [];
const world = { upCount: 0, upLazyCount: 0, removeActor: (actor: Walker) => gone.push(actor) };
const plant = (...actors: Walker[]) => {
  const tree = new QuadTreeActors<Walker>(null, { x: -800, y: -800, width: 1600, height: 1600 }, world);
  for (const actor of actors) tree.insert(actor);
  return tree;
};
const everywhere: Rect = { x: -800, y: -800, width: 1600, height: 1600 };
const look = (tree: QuadTreeActors<Walker>, rect: Rect, seen = new Map<number, boolean>()) => tree.tryUpdateDynamic(rect, true, 0, 0, 20, seen);

it('the tree splits at the fifth actor; an actor across the middle and one that is updated everywhere stay at the root', () => {
  // Spans x from -5 to 5, across the root's middle at 0, so no quarter holds it whole.
  const across = new Walker(-5, 100);
  const called = new Walker(500, 500, true);
  const corners = [new Walker(300, 300), new Walker(-300, 300), new Walker(-300, -300)];
  const tree = plant(across, called, ...corners);
  expect(tree.objects).toEqual([across, called]);
  expect(corners.map((actor) => tree.children.indexOf(actor.quadTreeNode!))).toEqual([0, 1, 2]);
  // Lazy updates reach the called actor far outside the rectangle, and no other.
  tree.tryUpdateLazy({ x: -700, y: -700, width: 10, height: 10 }, true, 0, 0, 20);
  expect({ called: called.turns, across: across.turns, corner: corners[0]!.turns }).toEqual({ called: 1, across: 0, corner: 0 });
});

it('each moving actor is updated once and can be found again, even if others come and go meanwhile', () => {
  const runner = new Walker(10, 10);
  const victim = new Walker(400, 400);
  const others = [new Walker(-300, -300), new Walker(-300, 300), new Walker(300, -300)];
  const tree = plant(runner, victim, ...others);
  runner.onTurn = () => {
    Object.assign(runner.runTimeRect, { x: -700, y: -700 });
    // The runner's turn comes before the victim's, so the victim is already in the list of this
    // pass and must be skipped and removed there.
    victim.entry._destoryed = true;
    if (runner.turns === 1) tree.insert(new Walker(0, 0));
  };
  look(tree, everywhere);
  expect([runner, ...others].map(({ turns }) => turns)).toEqual([1, 1, 1, 1]);
  const met: Walker[] = [];
  tree.retrieve({ x: -710, y: -710, width: 30, height: 30 }, met);
  expect(met).toEqual([runner]);
  look(tree, everywhere);
  expect(gone).toEqual([victim]);
});

it('takes many actors without a size in one spot', () => {
  // All nine fall into the same quarter at each split. Halving 1600 ends at about 0.78, below the
  // least node size, and that leaf keeps them all.
  const crowd = Array.from({ length: 9 }, () => new Walker(77, 77, false, 0));
  const tree = plant(...crowd);
  look(tree, { x: 70, y: 70, width: 10, height: 10 });
  expect(crowd.every(({ active }) => active)).toBe(true);
});
