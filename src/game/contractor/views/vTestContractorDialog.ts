import type { Node } from '@/engine/node';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { SITE_EXAM } from '../mgrContracter';
import type prefab from './vTestContractorDialog.prefab';

/** The contractor's exam: find what is wrong in the drawing of a building site. */
export class vTestContractorDialog extends dialog<typeof prefab>() {
  /** Faults on one paper, and how many have been found. */
  readonly wrongCount = 4;
  rightCount = 0;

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
    for (const { button, mark } of this.spots) {
      button.node.active = false;
      mark.active = false;
      button.registerOnTouchCallback(() => this.discover(mark));
    }
    const left = this.spots.map((_, index) => index);
    const showIndexes = Array.from({ length: this.wrongCount }, () => left.splice(random(0, left.length - 1), 1)[0]!);
    console.log('查看showIndexes', showIndexes);
    for (const index of showIndexes) this.spots[index]!.button.node.active = true;
  }

  private discover(mark: Node): void {
    if (mark.active) return;
    mark.active = true;
    CustomTween.scaleElastic(mark);
    this.rightCount++;
  }

  onTouchButtonHand(): void {
    const score = Math.ceil((100 * this.rightCount) / this.wrongCount);
    const fOnDialogClose = () => {
      this.closeDialog();
      if (game.mgrContracter.isTestFinished(SITE_EXAM)) game.mgrContracter.celebrate();
    };
    game.mgrTip.alertPrompt2('交卷', '只有找出全部的问题才可以通过测试哦', '否', '是', null, () =>
      game.mgrDirector.openDialog('vTestContractorResultDialog', { score, fOnDialogClose }),
    );
  }
}
