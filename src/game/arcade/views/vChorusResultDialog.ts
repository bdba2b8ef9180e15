/*
 * Shows how a song went and passes the player's answer back through the callbacks in its context.
 * The result picks the figure's motion, the verdict, the keeper's words and which button leads on.
 * Going on and repeating share answer, while giving up leaves its callback to the closing of the
 * dialog.
 */
import { addPlayer } from '@/world/role/addPlayer';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vChorusResultDialog.prefab';

const SAYS = {
  won: ['你唱得比我准……押韵我赢。', '下一首，鸟换个地方坐。调子不换。', '对面楼关了电视，听你呢。'],
  lost: ['跑调也算跑，再跑一圈。', '错了当新歌。可这首是老歌。', '别记它坐哪儿，记它什么声。'],
} as const;

interface Result {
  bSuc: boolean;
  rewardScore: number;
  reward: number;
  /** Festival tickets for all songs since the dialog opened, this song included. */
  rewardAll: number;
  cbGoOn(): void;
  cbReStart(): void;
  cbClose(): void;
}

/** The result of a song. */
export class vChorusResultDialog extends dialog<typeof prefab, Result>() {
  override onResourceLoaded(): void {
    const { bSuc, rewardScore, reward, rewardAll } = this.context;
    addPlayer(this.nodeRoleSuc, 0.7).play(bSuc ? 'happy' : 'sad');
    this.nodeSuc.active = this.nodeLabels.active = this.buttonGoOn.node.active = bSuc;
    this.nodeFail.active = this.buttonReStart.node.active = !bSuc;
    this.labelScore.string = String(rewardScore);
    this.labelReward.string = String(reward);
    // This line excludes the present song: with 12 tickets in all and 5 for this one it shows 7.
    this.labelRewardAll.string = String(rewardAll - reward);
    this.keeper.say(randomOne(bSuc ? SAYS.won : SAYS.lost)!, bSuc ? 'happy' : 'smile');
  }
  /**
   * The callback arrives as a bare function, so it can't rely on its own this.
   */
  private answer(then: () => void): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    then();
  }
  onTouchButtonGoOn(): void {
    this.answer(this.context.cbGoOn);
  }
  onTouchButtonReStart(): void {
    this.answer(this.context.cbReStart);
  }
  onTouchButtonSure(): void {
    if (this.bClosing) return;
    // Must be set before closeDialog, which gets no callback here.
    this.context.fOnDialogClose = this.context.cbClose;
    this.closeDialog();
  }
}
