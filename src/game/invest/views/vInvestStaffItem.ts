import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { staffEffect, staffFace } from '../staff';
import type prefab from './vInvestStaffItem.prefab';

/** A place for an employee, taken or empty. */
export class vInvestStaffItem extends view<typeof prefab>() {
  private staffIndex = 0;

  @requireResourceLoaded
  fillData({ staffId, staffIndex }: { staffId: number; staffIndex: number }): void {
    const staff = cfg.get_set_up_staff_db(staffId);
    this.staffIndex = staffIndex;
    this.spriteFace.loadSpriteFrame(staff ? staffFace(staffId) : 'icon/busts-in-silhouette');
    this.labelName.string = staff ? `${staff.name} (日薪:${formatNumToStr(staff.wage)})` : '???';
    this.labelEffect.string = staff ? staffEffect(staff) : '岗位目前空缺';
    this.buttonHire.node.active = !staff;
    this.buttonDismiss.node.active = Boolean(staff);
  }
  onTouchButtonHire(): void {
    game.mgrDirector.openDialog('vInvestSetUpStaffDialog', { staffIndex: this.staffIndex });
  }
  onTouchButtonDismiss(): void {
    game.mgrTip.alertLoss('提示', '确定要辞退该员工吗?', '取消', '确定', () => game.mgrInvest.deleteStaff(this.staffIndex));
  }
}
