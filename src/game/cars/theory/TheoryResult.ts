import type { PortraitFace } from '#art/people/portraits';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { color } from '@/kit/style';
import { formatTime } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { PASS_MARK } from '../licence';
import type { resultSheet } from './resultSheet';

export interface TheoryResultContext {
  bSimple?: boolean;
  bSimulation?: boolean;
  questionCount: number;
  rightCount: number;
  /** Unanswered questions included. */
  wrongCount: number;
  /** Whole seconds that the player needed. */
  usedTime: number;
}

/** Points that a mistake costs, also in a test of half the length. */
const POINTS_PER_MISTAKE = 5;

/** What 严教练, the driving coach, says about a result, with the least points for each remark. */
const verdicts: readonly [from: number, face: PortraitFace, says: string][] = [
  [100, 'happy', '满分。……我把卷子给车也看看。'],
  [PASS_MARK, 'smile', '行，过了。错的那道，路上会再考你一遍。'],
  [80, 'talk', '就差一点。一点，在路上是一个轮子。'],
  [50, 'tired', '一半对，一半错。踩刹车的时候，千万别一半。'],
  [0, 'wow', '你这张卷子，车看了都不敢发动。再来。'],
];

/** The result of a theory test. It is recorded as soon as the dialog opens. */
export abstract class TheoryResult extends dialog<typeof resultSheet, TheoryResultContext>() {
  protected abstract report(score: number): void;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { bSimulation, rightCount, wrongCount, usedTime } = this.context;
    const unanswered = this.context.questionCount - rightCount - wrongCount;
    const score = 100 - POINTS_PER_MISTAKE * wrongCount;
    const bPassed = score >= PASS_MARK;
    this.labelTitle.string = bSimulation ? '模拟考试成绩' : '考试成绩';
    this.labelScore.string = `${score}分`;
    this.labelScore.node.color = bPassed ? color.leafDark : color.tomatoDark;
    this.barScore.progress = score / 100;
    this.labelEvaluation.string = bPassed ? '合格' : '不合格';
    this.labelResult.string = bPassed ? '恭喜！您通过本次考试！' : '很遗憾!你没有通过考试!';
    this.labelRight.string = String(rightCount);
    this.labelWrong.string = String(wrongCount);
    this.labelUnanswered.string = String(unanswered);
    this.labelUsedTime.string = formatTime(usedTime, '%M:%S');
    const [, face, says] = verdicts.find(([from]) => score >= from) ?? verdicts.at(-1)!;
    this.coach.say(says, face);
    Object.assign(this.nodeStamp, { scale: 2.4, opacity: 0, angle: 12 });
    tween(this.nodeStamp).delay(0.5).to(0.18, { scale: 1, opacity: 255 }, ease.backOut).start();
    this.report(score);
  }
  onTouchButtonLeave(): void {
    this.closeDialog();
  }
}
