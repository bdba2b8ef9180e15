import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vExpressOverDialog.prefab';

export interface ExpressTotals {
  /** Customers whose business was settled, one way or the other. */
  count: number;
  normalIncome: number;
  fine: number;
  staffWagesUse: number;
  expNumber: number;
}

/** What the shift came to. The money is in the purse already. */
export class vExpressOverDialog extends dialog<typeof prefab, ExpressTotals>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { count, normalIncome, fine, staffWagesUse, expNumber } = this.context;
    const role = game.mgrGameRole.getRoleRes(GAME_ROLE_DIF_RES_DB_ID.kvExpressOverDialog_role);
    if (role) this.spriteRole.loadSpriteFrame(role);
    this.spriteLv.loadSpriteFrame(cfg.get_express_title_db(game.mgrExpress.getCurLv())!.icon);
    this.labelSummary.string = `接待 ${count} 位, 经验 +${expNumber}`;
    this.labelTotalReward.string = normalIncome.toFixed(1);
    this.labelFine.string = fine.toFixed(1);
    this.labelStaffWages.string = staffWagesUse.toFixed(1);
    this.labelIncome.string = (normalIncome - fine - staffWagesUse).toFixed(1);
  }
  onTouchButtonOk(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
