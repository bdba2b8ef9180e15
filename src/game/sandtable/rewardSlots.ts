/*
 * Builds a fixed row of reward cards once and refills it whenever other rewards are to be shown.
 * The builder hands its cards to the component, which finds their parts by node name, so the names
 * set while building must match those looked up while filling. `use` has to run before `show`,
 * which otherwise has no cards to fill.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { ItemAmount } from '@/game/bag/rows';
import { fill, name, type Place, picture, settle, skin, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { bubble, say } from '@/kit/words';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';

/** The rewards of a battle, side by side. A tap on one opens its details. */
export class RewardSlots extends Component {
  private rewards: readonly ItemAmount[] = [];
  private slots: Node[] = [];

  use(slots: Node[]): void {
    this.slots = slots;
    for (const [i, slot] of slots.entries())
      slot.addComponent(ScleableButton).registerOnTouchCallback(() => {
        // Looked up at the tap, so a callback registered once serves whatever rewards were shown
        // last.
        const itemId = this.rewards[i]?.[0];
        if (itemId !== undefined && cfg.get_item_template_db(itemId)) game.mgrDirector.openDialog('vBagDetailDialog', { itemId });
      });
  }
  /** The first `first` rewards come only once. Rewards without a free slot aren't shown. */
  show(rewards: readonly ItemAmount[], first = 0): void {
    this.rewards = rewards;
    for (const [i, slot] of this.slots.entries()) {
      const reward = rewards[i];
      // With 5 cards and 3 rewards, the cards at 3 and 4 are hidden; a later call with more
      // rewards shows them again.
      slot.active = reward !== undefined;
      if (!reward) continue;
      slot
        .find('spriteReward')!
        .getComponent(Sprite)!
        .loadSpriteFrameAdaptDouble(cfg.get_item_template_db(reward[0])?.icon ?? '');
      slot.find('labelRewardNum')!.getComponent(Label)!.string = `x${reward[1]}`;
      // With `first` = 2, the cards at 0 and 1 get the tag, so rewards for the first win must lead
      // the list, as `payWin` returns them.
      slot.find('firstTag')!.active = i < first;
    }
  }
}

export const rewardSlots = <const N extends string>(field: N, count: number, size: number, place: Place = {}): Piece<{ [K in N]: RewardSlots }> =>
  piece(() => {
    const node = fill(picture(''), 'row', [], { gap: 8 });
    const slots = Array.from({ length: count }, (_, i) => {
      const slot = node.addChild(skin('card', size, size));
      slot.name = `nodeReward${i + 1}`;
      const icon = slot.addChild(picture('', { width: size * 0.58, height: size * 0.58 }));
      icon.name = 'spriteReward';
      icon.y = size * 0.09;
      const { node: amount } = words('', 'note', { color: color.ink });
      amount.name = 'labelRewardNum';
      amount.y = -size * 0.31;
      slot.addChild(amount);
      const padding = { left: 6, right: 6, top: 2, bottom: 2 };
      // Text size and padding are fixed, while the position scales: at size 100 the tag sits at x
      // -28, y 42.
      const tag = bubble('badge', [say('首次', 'note', { color: color.white, size: 14 })], { padding, x: -size * 0.28, y: size * 0.42 }).build();
      tag.name = 'firstTag';
      slot.addChild(tag);
      return slot;
    });
    const rewards = node.addComponent(RewardSlots);
    rewards.use(slots);
    return name(settle(node, place), field, rewards, place);
  });
