import { cfg } from '@/cfg';
import { pop } from '@/kit/bite';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { cutOut, staffFace } from './staffFace';
import type prefab from './vExpressStaffChangeWagesDialog.prefab';

const ASIDE = 280;
/** Satisfaction in percent below which an employee complains about the money. */
const UNHAPPY = 40;

/** Changes an employee's wage in steps. It counts when the player confirms it. */
export class vExpressStaffChangeWagesDialog extends dialog<typeof prefab, { staffId: number; fOnChanged?: () => void; fOnNoChanged?: () => void }>() {
  private wages = 0;
  private change = 0;

  /** The dialog opens beside the employee's pass, and both faces should stay visible. */
  override getShadowOpacity(): number {
    return 60;
  }
  override onResourceLoaded(): void {
    this.nodeResource!.x = ASIDE;
    this.wages = game.mgrExpress.getStaffInfo(this.context.staffId)!.wages;
    const { staffAddWagesNum: step } = game.mgrExpress.config;
    this.labelSub.string = `-${step}`;
    this.labelAdd.string = `+${step}`;
    cutOut(this.spriteHead);
    this.nodeBefore.color = color.tomatoDark;
    this.refresh();
  }
  private refresh(): void {
    const { staffId } = this.context;
    const before = game.mgrExpress.getStaffSatisfation(staffId, this.wages);
    const after = game.mgrExpress.getStaffSatisfation(staffId, this.wages + this.change);
    this.progressBarSatisfaction.progress = Math.max(0.01, Math.min(1, after / 100));
    this.labelSatisfaction.string = this.change === 0 ? `满意度 ${after}%` : `满意度 ${before}% → ${after}%`;
    this.labelChange.string = `${Math.round((this.change / this.wages) * 100)}%`;
    this.labelWages.string = formatNumToStr(this.wages + this.change);
    this.nodeBefore.x = this.progressBarSatisfaction.node.width * (before / 100 - 0.5);
    show(this.spriteHead, staffFace(staffId, after));
    const { str1, str3 } = cfg.get_express_staff_role_db(staffId)!;
    this.labelSays.string = after < UNHAPPY ? str3 : str1;
    this.nodeSays.active = this.change !== 0 || after < UNHAPPY;
  }

  onTouchButtonAdd(): void {
    this.press(1);
  }
  onTouchButtonSub(): void {
    this.press(-1);
  }
  private press(way: 1 | -1): void {
    const change = this.change + way * game.mgrExpress.config.staffAddWagesNum;
    if (this.wages + change <= 0) {
      game.mgrTip.showMsgTip('工资必须大于0');
      return;
    }
    this.change = change;
    if (way > 0) game.mgrSound.play(SOUND.coins);
    this.refresh();
    pop(this.spriteHead.node);
  }
  onTouchButtonOk(): void {
    if (this.bClosing) return;
    const { staffId, fOnChanged, fOnNoChanged } = this.context;
    this.closeDialog();
    game.mgrExpress.changeStaffWages(staffId, this.change);
    if (this.change > 0) fOnChanged?.();
    else fOnNoChanged?.();
  }
}
