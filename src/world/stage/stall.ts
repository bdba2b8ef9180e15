import type { Point } from '@/engine/geometry';
import { Layout } from '@/engine/layout';
import type { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import type { Place } from '@/kit/build';
import { bar } from '@/kit/controls';
import { type All, type Piece, type Pieces, piece } from '@/kit/piece';
import { speech } from '@/kit/speech';
import { color } from '@/kit/style';
import { column, group, picture, row } from '@/kit/words';
import { registerTouchHandler } from '@/zvframework/touchHandler';

/** The places in front of a stall, counted from 1. */
export class StallPlaces {
  private readonly taken = new Set<number>();

  constructor(private readonly spots: readonly Node[]) {}

  free(): number[] {
    return this.spots.map((_, i) => i + 1).filter((place) => !this.taken.has(place));
  }
  hold(place: number): void {
    this.taken.add(place);
  }
  clear(place: number): void {
    this.taken.delete(place);
  }
  at(place: number): Point {
    return this.spots[place - 1]!.position;
  }
}

/** A card over a customer's head: what they want, and below it how much longer they will wait. Its node stands at the tip. */
export const wishCard = <const N extends string, const B extends string, const P extends Pieces>(
  field: N,
  patience: B,
  wants: P,
  place: Place = {},
): Piece<All<P> & { [K in N]: Node } & { [K in B]: ProgressBar }> =>
  group(
    field,
    piece(() => {
      const card = speech(column([row(wants, { gap: 4 }), bar(patience, { width: 84, height: 10 })], { gap: 4 }));
      // If there is more on the card, it grows upward.
      const box = card.children[1]!;
      box.y -= box.height / 2;
      box.anchorY = 0;
      box.getComponent(Layout)!.updateLayout();
      return card;
    }),
    place,
  ) as Piece<All<P> & { [K in N]: Node } & { [K in B]: ProgressBar }>;

/** Shows patience from 1 to 0: green, yellow, red. */
export function showPatience(patience: ProgressBar, left: number): void {
  patience.progress = left;
  if (patience.bar) patience.bar.color = left > 0.66 ? color.leaf : left > 0.33 ? color.sun : color.tomato;
}

export const trashCan = <const N extends string>(field: N, place: Place = {}): Piece<{ [K in N]: Node }> =>
  group(field, picture('game/stall/bin'), place);

/** Whether something is held over a target. The target then grows a little. */
export function isHeldOver(target: Node, at: Point): boolean {
  const bOver = target.hitTest(at);
  target.scale = bOver ? 1.1 : 1;
  return bOver;
}

const ON_TOP = 1000;

/** What a finger has picked up. Points are in world space. */
export interface Held {
  /** Shown from the first movement until the finger is lifted. */
  copy: Node;
  over?(at: Point): void;
  /** Called when the finger lets go after it has moved, and not for a tap. */
  drop(at: Point): void;
}

/**
 * Handles touches on an area. `tap`: called for a tap. `pickUp`: returns what follows a finger that moves, above everything else in the area; null
 * for nothing.
 */
export function tapOrDrag(area: Node, tap: (at: Point) => void, pickUp: (at: Point) => Held | null): void {
  let held: Held | null = null;
  registerTouchHandler(area, (touch) => {
    const at = touch.getLocation();
    if (touch.bBegin) {
      held = pickUp(at);
      if (held) area.addChild(held.copy, ON_TOP).active = false;
    } else if (touch.bMove) {
      if (!held) return;
      held.copy.active = true;
      held.copy.position = area.toLocal(at);
      held.over?.(at);
    } else {
      const dropped = held;
      held = null;
      dropped?.copy.destroy();
      if (touch.isClick()) tap(at);
      else dropped?.drop(at);
    }
  });
}
