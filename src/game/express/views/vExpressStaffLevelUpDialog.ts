import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { StaffNewsDialog } from './StaffNewsDialog';

export class vExpressStaffLevelUpDialog extends StaffNewsDialog {
  protected readonly face = 2;
  protected tell(): void {
    const lv = game.mgrExpress.getStaffInfo(this.context.staffId)?.lv ?? 1;
    const { staffUnlockSkill1Lv, staffUnlockSkill2Lv } = game.mgrExpress.config;
    this.spriteLast.loadSpriteFrame(cfg.get_express_staff_level_db(lv - 1)?.icon ?? '');
    this.spriteCur.loadSpriteFrame(cfg.get_express_staff_level_db(lv)!.icon);
    const opened = lv === staffUnlockSkill1Lv || lv === staffUnlockSkill2Lv;
    const { name, effect } = cfg.get_express_staff_level_db(lv)!;
    const slot = opened ? '多了一个技能槽，可以送去培训。' : '';
    this.labelNews.string = `${this.staffName}现在是“${name}”了。经手的客人多付${effect}%。${slot}`;
  }
}
