import { cfg } from '@/cfg';
import { bar } from '@/kit/controls';
import { partsOf } from '@/kit/partsOf';
import type { Bound } from '@/kit/piece';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { ladderLength, ladderProgress } from '../ladder';
import type { rung } from './rung';

interface Prize {
  id: number;
  need: number;
  reward: readonly [itemId: number, amount: number];
}
const [BAR_Y, BAR] = [-146, 18];

/** Lays prizes along a bar that is filled as far as the player has come. `cellName`: the view that shows a prize. */
export function layLadder(list: ReuseList, cellName: string, prizes: readonly Prize[], count: number): void {
  list
    // A cell isn't used again for another prize, because its view is built for one prize.
    .setReuseEnabled(false)
    .setSetter((cell, prize) => {
      cell.item ??= cell.addChild(game.mgrDirector.createView(cellName, { rewardId: (prize as Prize).id }));
    })
    .setDatas(prizes);
  const needs = prizes.map(({ need }) => need);
  const { node, bar: progress } = partsOf(bar('bar', { width: ladderLength(prizes.length), height: BAR }));
  list.scrollView.content.addChild(node, -1);
  node.setPosition(ladderLength(prizes.length) / 2, BAR_Y);
  progress.progress = ladderProgress(needs, count);
}

/** Shows whether a prize can't be taken yet, can be taken, or has been taken. */
export function fillRung(view: Bound<typeof rung>, { need, reward: [itemId, amount] }: Prize, bReceived: boolean, bCanTake: boolean): void {
  view.labelCondition.string = String(need);
  view.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
  view.labelRewardAmount.string = `x${amount}`;
  view.nodeGeted.active = bReceived;
  view.nodeGeted1.active = bReceived;
  view.nodeCanTake.active = bCanTake;
  view.nodeCanNotTake.active = !(bReceived || bCanTake);
}
