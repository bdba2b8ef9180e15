import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSecurityGuardDetailTestDialog.prefab';

const RIGHT = 3;

/** The first test of 邢队's exam: a sharp eye. */
export class vSecurityGuardDetailTestDialog extends dialog<typeof prefab>() {
  override readonly keptBy = 'mgrSecurityGuard';
  private curSelectAnswerId = 0;

  override onResourceLoaded(): void {
    game.mgrSecurityGuard.sitExam(1);
    this.select(0);
  }
  private select(id: number): void {
    this.curSelectAnswerId = id;
    for (const n of [1, 2, 3] as const) this[`nodeSelect${n}`].active = n === id;
    lookLike(this.buttonSure, id ? 'main' : 'off');
  }
  onTouchButtonSelect1(): void {
    this.select(1);
  }
  onTouchButtonSelect2(): void {
    this.select(2);
  }
  onTouchButtonSelect3(): void {
    this.select(3);
  }

  onTouchButtonSure(): void {
    if (this.bClosing) return;
    if (this.curSelectAnswerId === 0) {
      game.mgrTip.showMsgTip('请选择');
      return;
    }
    const bRight = this.curSelectAnswerId === RIGHT;
    game.mgrTip.showMsgTip(bRight ? '选择正确!' : '选择错误!');
    this.buttonSure.node.active = false;
    this.closeDialog();
    game.mgrSecurityGuard.submitCarefulTest(bRight ? 100 : 0);
  }
}
