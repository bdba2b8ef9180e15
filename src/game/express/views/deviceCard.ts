/*
 * Builds the card on which shelves or a scanner are offered, and keeps its price, state and news
 * mark current. A subclass passes a device to `fill` and answers the abstract questions about
 * ownership, level and purchase. `fill` keeps the id at once but draws after loading; later calls
 * of `refresh` and `refreshRedP` work from that id.
 */
import { show } from '@/kit/build';
import { area, card, group, icon, image, price, row, say, text, touchable } from '@/kit/words';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import type { ExpressTitleRow } from '../rows';
import { newsMark } from './newsMark';

export const deviceCard = touchable(
  'buttonItem',
  card(
    [
      image('spriteIcon', { width: 96, height: 78 }),
      text('labelName', 'note', { width: 120, textAlign: 'center', overflow: 'shrink' }),
      area({ width: 110, height: 28 }, [
        group('nodeCost', price('labelCost'), { x: 0, y: 0 }),
        group('nodeCur', say('正在用', 'label', { color: 0x2f7d28 }), { x: 0, y: 0 }),
        group('nodeLock', row([icon('locked', 20), image('spriteTitle', 28)], { gap: 5 }), { x: 0, y: 0 }),
      ]),
    ],
    { width: 136, height: 150, gap: 6, padding: 8, justify: 'center' },
  ),
);

export interface Device {
  id: number;
  name: string;
  spr: string;
  costUnlock: number;
}

/** A card for shelves or a scanner that the station can buy. */
export abstract class DeviceCard extends view<typeof deviceCard, { fOnClick: (id: number) => void }>() {
  id = 0;
  /** Id of the device in use; 0 for none. */
  protected abstract owned(): number;
  protected abstract isUnlocked(): boolean;
  /** The level at which this device can be bought. */
  protected abstract title(): ExpressTitleRow | undefined;
  /** Whether this device can be bought if the player has enough money. */
  protected abstract canBuy(): boolean;

  protected fill({ id, name, spr, costUnlock }: Device): void {
    this.id = id;
    this.waitLoadingFinished(() => {
      show(this.spriteIcon, spr);
      this.labelName.string = name;
      this.labelCost.string = formatNumToStr(costUnlock);
      show(this.spriteTitle, this.title()?.icon ?? '');
      this.refresh();
    });
  }
  refresh(): void {
    // Without loaded nodes there is nothing to switch. The callback in `fill` calls this again
    // once they exist.
    if (!this.isResourceLoaded()) return;
    const unlocked = this.isUnlocked();
    // Ids are compared as ranks. With device 2 in use, card 1 shows none of the three nodes, card
    // 2 shows `nodeCur`, and card 3 shows its price if unlocked, otherwise the lock.
    this.nodeCost.active = unlocked && this.id > this.owned();
    this.nodeCur.active = this.id === this.owned();
    this.nodeLock.active = !unlocked && this.id > this.owned();
  }
  refreshRedP(seen: readonly number[]): void {
    this.waitLoadingFinished(() => newsMark(this.buttonItem.node, this.canBuy() && !seen.includes(this.id) ? 1 : 0));
  }
  onTouchButtonItem(): void {
    this.context.fOnClick(this.id);
  }
}
