import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import type { Place } from './build';
import type { Piece } from './piece';
import { area, deco, group, image, touchable } from './words';

const PLACES = [1, 2, 3, 4] as const;
type N = (typeof PLACES)[number];
type Parts = { [K in N as `buttonMaterial${K}`]: ScleableButton } & { [K in N as `icon${K}`]: Sprite } & { [K in N as `delete${K}`]: Node };

/** Draws one of the four places of a `Tray`. `ground`: what lies below the item, in the size of the place. */
export const trayPlace = <const K extends N>(n: K, ground: Piece, { width, height }: { width: number; height: number }, place: Place) =>
  touchable(
    `buttonMaterial${n}`,
    area({ width, height }, [
      ground,
      image(`icon${n}`, 48, { x: 0, y: 0 }),
      group(`delete${n}`, deco('close', { width: 20, height: 20 }), { x: width / 2 - 9, y: height / 2 - 9, hidden: true }),
    ]),
    place,
  );

/**
 * Four places in which items are put together to make something new, such as a hair dye.
 * `trayPlace` draws one of the places. A tap on an item takes it back.
 * @piece screens
 */
export class Tray {
  /** `itemIds`: item at each place, 0 for none. `takeOut`: called with the place that was tapped, counted from 0. */
  constructor(
    private readonly parts: Parts,
    private readonly itemIds: number[],
    takeOut: (index: number) => void,
  ) {
    for (const n of PLACES) parts[`buttonMaterial${n}`].registerOnTouchCallback(() => takeOut(n - 1));
  }
  /** Number of things in the tray. */
  get count(): number {
    return this.itemIds.filter((id) => id > 0).length;
  }
  /** Adds a thing. Returns whether there was room for it. */
  lay(itemId: number): boolean {
    const free = this.itemIds.indexOf(0);
    if (free < 0) game.mgrTip.showMsgTip(`最多添加${PLACES.length}份制作材料!`);
    else this.itemIds[free] = itemId;
    return free >= 0;
  }
  /** Replaces all things by these. */
  fill(itemIds: readonly number[] = []): void {
    for (const n of PLACES) this.itemIds[n - 1] = itemIds[n - 1] ?? 0;
  }
  refresh(): void {
    for (const n of PLACES) {
      const icon = cfg.get_item_template_db(this.itemIds[n - 1]!)?.icon;
      this.parts[`icon${n}`].node.active = icon !== undefined;
      this.parts[`delete${n}`].active = icon !== undefined;
      if (icon) this.parts[`icon${n}`].loadSpriteFrameAdaptDouble(icon);
    }
  }
  /** Hides all things, because they are on their way into the machine. */
  hide(): void {
    for (const n of PLACES) {
      this.parts[`icon${n}`].node.active = false;
      this.parts[`delete${n}`].active = false;
    }
  }
}
