/*
 * Fills the card of an animal with its name, gender, tries left and experiment state, and passes
 * touches back to the dialog through the context callbacks.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { EXPERIMENT_STATE } from '../codes';
import { genderName, rowOf } from '../looks';
import type prefab from './vRanchExperimentItem.prefab';

const MORE = AD_EVENT_DB_ID.kvideo_add_experiment_amount;
const { none, executing, fining, fail, die, noExperimentAmount } = EXPERIMENT_STATE;
const captions: Record<number, string> = {
  [none]: '可实验',
  [executing]: '实验中',
  [fining]: '实验完成',
  [fail]: '实验失败',
  [die]: '不可实验',
  [noExperimentAmount]: '次数耗尽',
};

/** An animal for a feeding experiment. */
export class vRanchExperimentItem extends view<typeof prefab, { fOnClick?(uid: number): void; fOnMore?(uid: number): void }>() {
  private uid = 0;

  @requireResourceLoaded
  fillData(uid: number, chosenUid: number, uids: readonly number[]): void {
    this.uid = uid;
    const { mgrAd, mgrRanch, mgrSdk } = game;
    const cattle = mgrRanch.getCattleByUid(uid);
    const row = rowOf(cattle);
    const experiment = mgrRanch.getCattleExperimentInfo(uid);
    if (!cattle || !row || !experiment) return;
    const state = mgrRanch.getCurExperimentState(uid);
    this.nodeChoose.active = uid === chosenUid;
    this.spriteAnimIcon.loadSpriteFrameAdaptDouble(row.iconAdult);
    this.labelIndex.string = String(uids.indexOf(uid) + 1);
    this.labelName.string = cattle.name;
    this.labelGener.string = `性别：${genderName(row)}`;
    // With 5 tries allowed and 3 used, 2 are shown.
    this.labelCount.string = `剩余次数：${row.canExperimentAmount - experiment.experimentAmount}`;
    this.labelState.string = captions[state] ?? '';
    // Each state belongs to one mark; fail and die share nodeFied. The loop sets every mark on or
    // off, so a refilled card loses its old one.
    const marks = [
      [this.nodeCan, [none]],
      [this.nodeExecting, [executing]],
      [this.nodeDie, [fining]],
      [this.nodeFied, [fail, die]],
      [this.nodeNoAmount, [noExperimentAmount]],
    ] as const;
    for (const [node, states] of marks) node.active = (states as readonly number[]).includes(state);
    // More tries are offered only when none is left and bAddExperimentAmount isn't set yet. The
    // count then gives way, even if no video is ready and the button stays hidden.
    const bMore = state === noExperimentAmount && !experiment.bAddExperimentAmount;
    this.labelCount.node.active = !bMore;
    this.buttonAddAmount.node.active = bMore && mgrAd.preCheckAdNoCd(MORE);
    if (this.buttonAddAmount.node.active) mgrSdk.statisVideoPointEvent(MORE, 1);
  }
  onTouchButtonItem(): void {
    // The id is 0 until the card is filled, and a touch before that is ignored.
    if (this.uid) this.context.fOnClick?.(this.uid);
  }
  onTouchButtonAddAmount(): void {
    this.context.fOnMore?.(this.uid);
  }
}
