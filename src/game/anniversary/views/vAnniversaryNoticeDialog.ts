import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAnniversaryNoticeDialog.prefab';

const notices: Record<number, readonly [what: string, first: string, second: string, third: string]> = {
  1: ['一个月，全镇都在等你玩', '干活、办街坊事，攒打工券。', '五张券掷一回骰子，两颗里挑一颗走。', '永兴公园里摆了摊，赢了给永兴节券。'],
  2: ['宝箱开锁了', '打工券照样掷骰子，越到后头越舍不得。', '街坊们攒的东西，都锁在三只箱子里。', '永兴节券开箱。月底晚上，公园长桌见。'],
};

/** The television's announcement as a text, with a way to the festival's page. */
export class vAnniversaryNoticeDialog extends dialog<typeof prefab, { id: number }>() {
  override onResourceLoaded(): void {
    [this.labelWhat.string, this.label1.string, this.label2.string, this.label3.string] = notices[this.context.id] ?? notices[1]!;
  }
  onTouchButtonSure(): void {
    if (this.bClosing) return;
    this.closeDialog();
    if (game.mgrAnniversary2023.isButtonShown()) game.mgrDirector.openDialog('vAnniversaryActivityDialog');
  }
}
