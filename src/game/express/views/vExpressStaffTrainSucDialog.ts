import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { StaffNewsDialog } from './StaffNewsDialog';

export class vExpressStaffTrainSucDialog extends StaffNewsDialog {
  protected readonly face = 2;
  protected tell(): void {
    const info = game.mgrExpress.getStaffInfo(this.context.staffId);
    const skill = cfg.get_express_staff_skill_db((this.context.bSkill2 ? info?.skill2Id : info?.skill1Id) ?? 0);
    this.spriteLast.loadSpriteFrame('icon/books');
    this.spriteCur.loadSpriteFrame(skill?.icon ?? '');
    this.labelNews.string = `${this.staffName}学会了“${skill?.desc ?? ''}”。${skill?.descLong ?? ''}`;
  }
}
