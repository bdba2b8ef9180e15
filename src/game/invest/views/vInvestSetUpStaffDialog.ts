import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { staffEffect, staffFace } from '../staff';
import type prefab from './vInvestSetUpStaffDialog.prefab';

const PLACES = [1, 2, 3, 4] as const;

/** Lets the player choose an employee for the shop. */
export class vInvestSetUpStaffDialog extends dialog<typeof prefab, { staffIndex?: number }>() {
  private readonly staff = Object.values(cfg.get_set_up_staff_db_map());
  private selectIndex = -1;

  override onResourceLoaded(): void {
    for (const [i, n] of PLACES.entries()) {
      const one = this.staff[i];
      const button = this[`buttonStaff${n}`];
      button.node.active = one !== undefined;
      if (!one) continue;
      this[`labelStaff${n}`].string = one.name;
      this[`spriteStaff${n}`].loadSpriteFrame(staffFace(one.id));
      button.registerOnTouchCallback(() => this.select(i));
    }
    this.select(-1);
  }
  private select(index: number): void {
    this.selectIndex = index;
    for (const [i, n] of PLACES.entries()) {
      this[`nodeStaffOn${n}`].active = i === index;
      this[`labelStaff${n}`].node.color = i === index ? color.tomatoDark : color.ink;
    }
    const one = this.staff[index];
    this.labelDesc.string = one ? `员工日薪：${formatNumToStr(one.wage)}\n${staffEffect(one)}` : '点击按钮选择员工';
    this.buttonSure.node.active = one !== undefined;
  }
  onTouchButtonSure(): void {
    const one = this.staff[this.selectIndex];
    if (!one) return;
    game.mgrTip.alertPrompt2('提示', '确定要招聘该级别的员工吗,招聘后可在员工管理界面辞退员工', '取消', '确定', null, () => {
      game.mgrInvest.addStaff(one.id, this.context.staffIndex ?? 0);
      game.mgrTip.showMsgTip('招聘成功!');
      this.closeDialog();
    });
  }
}
