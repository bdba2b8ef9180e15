import { GAME_ROLE_DIF_RES_DB_ID as RES } from '@/cfgIds';
import { show } from '@/kit/build';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type prefab from './vPhoneDiDi.prefab';

const STARS = [1, 2, 3, 4, 5, 6] as const;
const CHARMS = [1, 2, 3, 4, 5] as const;

/** 小滴出行 on the phone: the driver's level, rides and income. */
export class vPhoneDiDi extends phoneAppView<typeof prefab>() {
  override onResourceLoaded(): void {
    const header = game.mgrGameRole.getRoleRes(RES.kvPhoneDiDi_header);
    if (header) show(this.spriteHeader, header);
    super.onResourceLoaded();
  }
  override doShow(): void {
    const { mgrDiDi } = game;
    const level = mgrDiDi.getDriverLevel();
    for (const i of STARS) this[`nodeDiDiStar${i}`].active = level >= i;
    for (const i of CHARMS) this[`spriteDiDiLevel${i}`].node.active = level >= i;
    const missing = mgrDiDi.getUpgradeNeedPraiseNum();
    this.labelDiDiLevelUpTip1.string = missing > 0 ? '再有' : '';
    this.labelDiDiLevelUpTip2.string = missing > 0 ? String(missing) : '';
    this.labelDiDiLevelUpTip3.string = missing > 0 ? '个好评升级' : '到顶了';
    this.labelTotalOrderNum.string = String(mgrDiDi.getTotalOrderNum());
    this.labelTotalIncome.string = formatNumToStr(mgrDiDi.getTotalIncome());
  }
  onTouchButtonCloseDiDi(): void {
    this.context.dialogRef.closeDialog(true);
  }
}
