/*
 * Shows a reward with the votes it needs, and whether it is locked, ready or taken. A tap goes
 * through the callback to the board, which takes the reward and redraws the cells.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vNextForecastRewardItem.prefab';

export class vNextForecastRewardItem extends view<typeof prefab>() {
  private index = 0;
  private fOnClick: ((index: number) => void) | null = null;

  @requireResourceLoaded
  fillData(index: number, fOnClick: (index: number) => void): void {
    this.index = index;
    this.fOnClick = fOnClick;
    const { mgrForecast } = game;
    const row = mgrForecast.getCurentBatchVotedRewardInForecastRewardDb(mgrForecast.caclCurTurnBatch());
    const [bReady, bTaken] = [mgrForecast.canObtainVoteReward(index), mgrForecast.isVoteRewardTaken(index)];
    // A missing row or item ends in an empty icon name instead of an error.
    this.spriteItmeIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(row?.rewards[index]?.[0] ?? 0)?.icon ?? '');
    this.labelNeedVoteAmount.string = `${row?.voteCnt[index] ?? 0}票`;
    this.nodeLight.active = bReady;
    this.nodeHave.active = bTaken;
    // The lock stands for the remaining case, neither ready nor taken.
    this.nodeNull.active = !bReady && !bTaken;
  }
  onTouchButtonObtain(): void {
    // Passed on in any state, since obtainVoteReward decides whether there is something to take.
    this.fOnClick?.(this.index);
  }
}
