/*
 * Shows one parcel of the list: what it is, when it is due and how far it has come. The cell keeps
 * no parcel; each fill looks it up by index and works out its state from the game clock, so the
 * text stays as it is until the next fill.
 */
import { cfg } from '@/cfg';
import { stopTweens, tween } from '@/engine/tween';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { deliveryOf, type ParcelState } from '../parcels';
import type prefab from './vNodeExpressInfoItem.prefab';

const states: Record<ParcelState, [says: string, color: number]> = {
  confirmed: ['订单已确认,正在出库', color.ink2],
  transit: ['商品正在配送中', color.plate],
  again: ['昨天没人取,今天再送', color.plate],
  delivered: ['已送达', color.leafDark],
};
const BREATH = 0.8;

/** A parcel and its state. */
export class vNodeExpressInfoItem extends view<typeof prefab>() {
  fOnTake: (() => void) | null = null;

  @requireResourceLoaded
  fillData(index: number, bAtStation: boolean): void {
    const parcel = game.mgrStall.getExpressInfos()[index];
    const item = parcel && cfg.get_stall_item_db(parcel.itemId);
    // Without a parcel or a row for its item, the cell keeps what it showed before.
    if (!item) return;
    const { expected, state } = deliveryOf(parcel);
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item.name;
    this.labelExpected.string = `预计${expected}送达`;
    const [says, ink] = states[state];
    this.labelState.string = says;
    this.labelState.node.color = ink;
    this.labelTake.string = bAtStation ? '取件' : '带我去';
    const { node } = this.buttonTake;
    node.active = state === 'delivered';
    // A cell may be filled again while its button still pulses: the old tween must end and the
    // scale go back to 1 before a new one starts.
    stopTweens(node);
    node.scale = 1;
    if (node.active) tween(node).to(BREATH, { scale: 1.1 }).to(BREATH, { scale: 0.9 }).repeat().start();
  }
  onTouchButtonTake(): void {
    this.fOnTake?.();
  }
}
