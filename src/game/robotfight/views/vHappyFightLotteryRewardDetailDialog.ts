/*
 * Lists the configured props by falling grade. The creator puts one wide card into a cell, and the
 * setter fills that card, the cell's first child, with a prop id.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import { capsuleCard, fillCapsule } from './capsuleCard';
import type prefab from './vHappyFightLotteryRewardDetailDialog.prefab';

/** All props that a capsule may hold, the rarest first. */
export class vHappyFightLotteryRewardDetailDialog extends dialog<typeof prefab, { level?: number }>() {
  override onResourceLoaded(): void {
    this.nodeItems.setCreator((cell) => cell.addChild(capsuleCard(346, true).build()));
    this.nodeItems.setSetter((cell, propId) => fillCapsule(cell.children[0]!, propId as number));
    // Object.values makes a new array, so sorting leaves the config map untouched.
    const all = Object.values(cfg.get_happy_fight_prop_db_map()).sort((a, b) => b.grade - a.grade);
    this.nodeItems.setDatas(all.map(({ id }) => id));
  }
}
