import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { STEP } from '../flood/stage';
import type prefab from './vCataclysm4InfluenceRankingSettlementDialog.prefab';

/** Middle of the row of rewards. */
const MIDDLE = 118;
const REWARD_WIDTH = 88;
/** Heights of the first and the last line of the list. */
const [TOP, BOTTOM] = [70, -122];
const rounds = ['', '第一次放榜', '第二次放榜', '最后一次放榜'];
const says: readonly (readonly [upTo: number, says: string])[] = [
  [10, '红纸最上面那几行，风一吹先响的就是你。'],
  [35, '有人念榜，念到你的时候清了清嗓子。'],
  [60, '正中间。前后都有人说话。'],
  [100, '在下面一点，孩子们正好看得见。'],
];

/** The result of a contest round: the player's name climbs up the list to its rank, and the reward is paid. */
export class vCataclysm4InfluenceRankingSettlementDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    show(this.spriteHead, `portrait/${game.mgrGameRole.figure}/face`);
    MsgHandler.registerListeners(this, { MSG_SUCCESS_GET_RANK_RATE: this.showPlace });
    this.askForPlace();
  }
  private askForPlace(): void {
    const { mgrCataclysm4 } = game;
    this.labelRankingRate.string = '正在获取...';
    this.labelSays.string = '';
    this.labelUse.string = '';
    this.nodeReward.active = false;
    stopTweens(this.nodeMine);
    this.nodeMine.active = false;
    this.nodeMine.y = BOTTOM;
    mgrCataclysm4.doUpdateRank();
    this.labelPhase.string = rounds[mgrCataclysm4.getRankingPhase()] ?? '';
  }
  private showPlace(): void {
    // A late answer of the host may bring another rank, but the reward is already paid for this one.
    if (this.nodeReward.active) return;
    const { mgrCataclysm4 } = game;
    const percent = mgrCataclysm4.getRankingPercent();
    this.labelRankingRate.string = `前${percent}%`;
    this.labelSays.string = says.find(([upTo]) => percent <= upTo)?.[1] ?? '';
    mgrCataclysm4.receivePhaseReward(mgrCataclysm4.getRankingPhase());
    const { rewards } = cfg.get_influence_ranking_reward_db(mgrCataclysm4.getCurRankingRewardId())!;
    this.labelUse.string = game.mgrPlot.isTaskFinished(STEP.star) ? '风云币：点头像下的星星，去风云铺花' : '风云币：评选完了，在风云铺花';
    this.nodeReward.active = true;
    this.nodeReward.x = MIDDLE + (REWARD_WIDTH * (4 - rewards.length)) / 2;
    for (const n of [1, 2, 3, 4] as const) {
      const reward = rewards[n - 1];
      this[`reward${n}`].active = reward !== undefined;
      if (!reward) continue;
      show(this[`icon${n}`], cfg.get_item_template_db(reward[0])!.icon);
      this[`amount${n}`].string = `x${reward[1]}`;
    }
    const { nodeMine } = this;
    nodeMine.active = true;
    stopTweens(nodeMine);
    tween(nodeMine)
      .to(0.9, { y: TOP + ((BOTTOM - TOP) * percent) / 100 }, ease.quadOut)
      .start();
  }
  onTouchButtonOk(): void {
    // If the player has missed a result, the next one follows.
    if (this.nodeReward.active && game.mgrCataclysm4.isResultOut()) this.askForPlace();
    else this.closeDialog();
  }
}
