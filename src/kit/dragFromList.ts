import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { TOUCH, type Touch } from '@/engine/touch';
import type { ReuseCell, ReuseList } from '@/zvframework/list/ReuseList';

/** Distance that a finger has to move before it drags or scrolls. */
const MIN_DRAG = 5;
const ON_TOP = 1000;

/** How things are dragged out of a list. Points are in world space. */
export interface Pull<T, V extends Node> {
  /** Whether the finger drags the thing out. If missing, it does so when it moves across the direction in which the list scrolls. */
  means?(touch: Touch): boolean;
  /** Returns the node that follows the finger; null if this thing can't be dragged. */
  take(data: T, cell: ReuseCell<T, V>): Node | null;
  /** Called each time the finger moves with the thing. */
  over?(at: Point, data: T): void;
  /** Called when the finger is lifted, wherever that is. */
  drop(at: Point, data: T): void;
}

/**
 * Lets the player drag things out of the lists of a screen, one at a time.
 * A finger that moves along the list scrolls it. A finger that moves across the list drags the thing below it: up or down out of a row, to the side
 * out of a column.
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
    /** Whether the list scrolls by touch. If not, its things can be dragged out in every direction. */
    let bScrolls = true;
    const began = (touch: Touch): void => {
      if (this.finger !== null) return;
      cell = list.getActiveCellsByFilter((one) => one.active && one.hitTest(touch.getLocation()))[0];
      if (!cell) return;
      this.finger = touch.getID();
      bScrolls = list.scrollView.touchEnabled;
      // Remembered now, because the cell may show another thing once the finger has moved far enough.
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
        // Buttons in the cell no longer react to this finger.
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

/** Whether a finger has moved far enough, and across the list. Both are measured from where it came down, so a curved way counts too. */
function isPull(touch: Touch, scrolls: 'column' | 'row' | false): boolean {
  const start = touch.getStartLocation();
  const at = touch.getLocation();
  const [across, up] = [Math.abs(at.x - start.x), Math.abs(at.y - start.y)];
  return Math.hypot(across, up) >= MIN_DRAG && (!scrolls || (scrolls === 'column' ? across > up : up >= across));
}
