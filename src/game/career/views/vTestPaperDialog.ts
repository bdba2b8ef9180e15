import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { paper } from '../paper';
import type prefab from './vTestPaperDialog.prefab';

/** Seven questions for those who look for work, and a score. */
export class vTestPaperDialog extends dialog<typeof prefab>() {
  /** By question; nothing until it is answered. */
  private readonly selectAnswerIds: (number | undefined)[] = paper.map(() => undefined);
  private handedIn = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeRightAnswer.active = false;
    this.nodeScore.active = false;
    for (const i of paper.keys())
      for (const n of [1, 2, 3, 4]) {
        this[`nodeChose${10 * (i + 1) + n}`]!.active = false;
        this[`button${10 * (i + 1) + n}`]!.registerOnTouchCallback((touch) => touch.isClick() && this.selectAnswer(i + 1, n));
      }
  }

  selectAnswer(questionId: number, answerId: number): void {
    if (this.handedIn) return;
    this.selectAnswerIds[questionId - 1] = answerId;
    for (const n of [1, 2, 3, 4]) this[`nodeChose${10 * questionId + n}`]!.active = n === answerId;
  }

  onTouchButtonHand(touch: Touch): void {
    if (!touch.isClick() || this.handedIn) return;
    if (this.selectAnswerIds.includes(undefined))
      game.mgrTip.alertPrompt2('提前交卷', '还没有答完所有的题目,是否提前交卷?', '否', '是', null, () => this.checkRightAnswer());
    else this.checkRightAnswer();
  }

  checkRightAnswer(): void {
    if (this.handedIn) return;
    this.handedIn = true;
    this.buttonHand.node.active = false;
    this.nodeRightAnswer.active = true;
    let right = 0;
    for (const [i, question] of paper.entries()) {
      const passed = this.selectAnswerIds[i] === question.right;
      right += Number(passed);
      const { icon } = passed ? { icon: 'check-mark-button' } : { icon: 'cross-mark' };
      show(this[`spriteMark${i + 1}`]!, `icon/${icon}`);
    }
    const score = Math.ceil((right / paper.length) * 100);
    this.labelScore.string = String(score);
    const { nodeScore } = this;
    nodeScore.active = true;
    nodeScore.scale = 3;
    nodeScore.opacity = 100;
    tween(nodeScore).to(0.2, { scaleX: 1, scaleY: 1, opacity: 255 }).start();
    Timer.callLater(1, () => game.mgrDirector.openDialog('vTestResultDialog', { score, fOnDialogClose: () => this.closeDialog() }), this);
  }
}
