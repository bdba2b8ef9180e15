import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { TOUCH, type Touch } from '@/engine/touch';
import type { ReuseCell, ReuseList } from '@/zvframework/list/ReuseList';

/** A finger that has gone so far means something. */
const MEANT = 5;
const ON_TOP = 1000;

/** What can be done with the things of a list. Points are in world space. */
export interface Pull<T, V extends Node> {
  /** Whether the finger means to take something, in place of the usual: across the direction in which the list scrolls. */
  means?(touch: Touch): boolean;
  /** What follows the finger; none, when this one stays where it is. */
  take(data: T, cell: ReuseCell<T, V>): Node | null;
  /** Each step of the way. */
  over?(at: Point, data: T): void;
  /** The finger was lifted, wherever that is. */
  drop(at: Point, data: T): void;
}

/**
 * Things that are pulled out of the lists of a screen and carried over everything on it, one at a time. Along the list a finger scrolls, across it
 * it takes what lies under it: out of a row that is up or down, out of a column to the side.
 * @piece screens
 */
export class DragFromList {
  private finger: number | null = null;
  private copy: Node | null = null;

  constructor(private readonly screen: Node) {}

  get isCarrying(): boolean {
    return this.copy !== null;
  }

  from<T, V extends Node>(list: ReuseList<T, V>, { means, take, over, drop }: Pull<T, V>): void {
    let data: T;
    let cell: ReuseCell<T, V> | undefined;
    /** A list that is moved by buttons alone gives its things in every direction. */
    let bScrolls = true;
    const began = (touch: Touch): void => {
      if (this.finger !== null) return;
      cell = list.getActiveCellsByFilter((one) => one.active && one.hitTest(touch.getLocation()))[0];
      if (!cell) return;
      this.finger = touch.getID();
      bScrolls = list.scrollView.touchEnabled;
      // The cell may show something else by the time it is clear what the finger wants.
      data = cell.data;
    };
    const moved = (touch: Touch): void => {
      if (this.finger !== touch.getID() || !cell) return;
      if (!this.copy && (means ?? ((one) => isPull(one, bScrolls && (list.layouter.vertical ? 'column' : 'row'))))(touch)) {
        this.copy = take(data, cell);
        if (!this.copy) {
          this.forget();
          return;
        }
        this.screen.addChild(this.copy, ON_TOP);
        list.setTouchScrollEnabled(false);
        // Buttons in the cell don't mean this finger any more.
        engine.touches.claim(touch.getID(), list);
      }
      if (!this.copy) return;
      this.copy.position = this.screen.toLocal(touch.getLocation());
      over?.(touch.getLocation(), data);
    };
    const lifted = (touch: Touch): void => {
      if (this.finger !== touch.getID() || !cell) return;
      const bCarried = this.isCarrying;
      cell = undefined;
      this.forget();
      if (!bCarried) return;
      list.setTouchScrollEnabled(bScrolls);
      if (this.screen.activeInHierarchy) drop(touch.getLocation(), data);
    };
    list.on(TOUCH.start, began, this, true);
    list.on(TOUCH.move, moved, this);
    list.on(TOUCH.end, lifted, this);
    list.on(TOUCH.cancel, lifted, this);
  }

  private forget(): void {
    this.finger = null;
    this.copy?.destroy();
    this.copy = null;
  }
}

/** Measured from where the finger came down, so that an arc may still become one. */
function isPull(touch: Touch, scrolls: 'column' | 'row' | false): boolean {
  const start = touch.getStartLocation();
  const at = touch.getLocation();
  const [across, up] = [Math.abs(at.x - start.x), Math.abs(at.y - start.y)];
  return Math.hypot(across, up) >= MEANT && (!scrolls || (scrolls === 'column' ? across > up : up >= across));
}
