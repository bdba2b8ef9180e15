import type { Touch } from '@/engine/touch';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { SITE_EXAM } from '../mgrContracter';
import type prefab from './vTestContractorDialog.prefab';

/** Faults on one paper. */
const wrongCount = 4;

/** A building site on paper: whoever wants to lead others must see what is wrong on it. */
export class vTestContractorDialog extends dialog<typeof prefab>() {
  private rightCount = 0;

  private get spots() {
    return [
      { button: this.buttonWrong1, mark: this.nodeWrong1 },
      { button: this.buttonWrong2, mark: this.nodeWrong2 },
      { button: this.buttonWrong3, mark: this.nodeWrong3 },
      { button: this.buttonWrong4, mark: this.nodeWrong4 },
      { button: this.buttonWrong5, mark: this.nodeWrong5 },
      { button: this.buttonWrong6, mark: this.nodeWrong6 },
      { button: this.buttonWrong7, mark: this.nodeWrong7 },
    ];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const { button, mark } of this.spots) {
      button.node.active = false;
      mark.active = false;
    }
    const left = this.spots.map((_, index) => index);
    const showIndexes = Array.from({ length: wrongCount }, () => left.splice(random(0, left.length - 1), 1)[0]!);
    console.log('查看showIndexes', showIndexes);
    for (const index of showIndexes) this.spots[index]!.button.node.active = true;
  }

  private discover(index: number, touch: Touch): void {
    const { mark } = this.spots[index]!;
    if (!touch.isClick() || mark.active) return;
    mark.active = true;
    CustomTween.scaleElastic(mark);
    this.rightCount++;
  }
  onTouchButtonWrong1(touch: Touch): void {
    this.discover(0, touch);
  }
  onTouchButtonWrong2(touch: Touch): void {
    this.discover(1, touch);
  }
  onTouchButtonWrong3(touch: Touch): void {
    this.discover(2, touch);
  }
  onTouchButtonWrong4(touch: Touch): void {
    this.discover(3, touch);
  }
  onTouchButtonWrong5(touch: Touch): void {
    this.discover(4, touch);
  }
  onTouchButtonWrong6(touch: Touch): void {
    this.discover(5, touch);
  }
  onTouchButtonWrong7(touch: Touch): void {
    this.discover(6, touch);
  }

  onTouchButtonHand(touch: Touch): void {
    if (!touch.isClick()) return;
    const score = Math.ceil((this.rightCount / wrongCount) * 100);
    const fOnDialogClose = () => {
      this.closeDialog();
      if (game.mgrContracter.isTestFinished(SITE_EXAM)) game.mgrContracter.celebrate();
    };
    game.mgrTip.alertPrompt2('交卷', '只有找出全部的问题才可以通过测试哦', '否', '是', null, () =>
      game.mgrDirector.openDialog('vTestContractorResultDialog', { score, fOnDialogClose }),
    );
  }
}
