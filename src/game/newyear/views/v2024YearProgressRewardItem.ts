/*
 * Fills one cell of a track of rewards for submitted dragon wood. `fillData` finds the config row
 * of an id, compares its need with the total submitted so far, and turns the result into flags for
 * the strip, texts and pictures. The id is kept so that a later tap can pass it to the `fOnClick`
 * of the context.
 */
import { cfg } from '@/cfg';
import { showStrip } from '@/kit/strip';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { stretchOf } from '../strip';
import type prefab from './v2024YearProgressRewardItem.prefab';

/** Number of different pictures of carriers. */
const CARRIERS = 8;

/** A piece of the dragon with its reward. A carrier appears below it when the reward is reached. */
export class v2024YearProgressRewardItem extends view<typeof prefab, { fOnClick?(id: number): void }>() {
  id = 0;

  override onResourceLoaded(): void {
    CustomTween.rotateForever(this.nodeCanTakeSpecial, 9);
  }
  @requireResourceLoaded
  fillData(id: number): void {
    this.id = id;
    const { mgrNewYear2024: feast } = game;
    const rows = cfg.get_year2024_personal_progress_reward_db_map();
    // The id must be in the table. The neighbours are looked up as id - 1 and id + 1, so a gap in
    // the ids would make the item before it count as the last one.
    const row = rows[id]!;
    const have = feast.calcSubmittedDragonWoodNum();
    const need = row.needDragonWoodNum;
    const [itemId, amount] = row.reward;
    const bLast = rows[id + 1] === undefined;
    const stretch = stretchOf(have, [rows[id - 1]?.needDragonWoodNum ?? 0, need, rows[id + 1]?.needDragonWoodNum ?? need], id === 1, bLast);
    const bReached = have >= need;
    const bTaken = feast.isReceivedPersonalProgressReward(id);
    const bReady = feast.checkIsCanReceivePersonalProgressReward(id);
    showStrip(this, { stretch, bFirst: id === 1, bLast, bReached, bTaken, bReady, bSpecial: Boolean(row.bLight) });
    this.labelAmount.string = String(need);
    this.labelItemAmount.string = `x${amount}`;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon ?? cfg.get_item_template_db(itemId)?.icon ?? '');
    // The pictures repeat after eight: id 8 gives carrier8, and id 9 gives 1 + 8 % 8, which is
    // carrier1 again.
    this.spriteCarrier.loadSpriteFrame(`game/newyear/carrier${1 + ((id - 1) % CARRIERS)}`);
    this.spriteCarrier.node.opacity = bReached ? 255 : 70;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.id);
  }
}
