import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { formatMoney } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { passedText } from '../amounts';
import type prefab from './vMapBuildIncomeDialog.prefab';

/** Empties the till of one shop. */
export class vMapBuildIncomeDialog extends dialog<typeof prefab, { uid: number }>() {
  override onResourceLoaded(): void {
    this.fillData();
  }
  private fillData(): void {
    const { mgrMapBuild, mgrGameTimer } = game;
    const info = mgrMapBuild.getBuildInfo(this.context.uid);
    const row = info && mgrMapBuild.getBuildDbData(info.buildId, info.lv);
    if (!info || !row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.labelLv.string = `Lv.${info.lv}`;
    this.labelAllIncome.string = formatMoney(mgrMapBuild.proceedsOf(info));
    this.labelIncomTime.string = `累计收益时长：${passedText(mgrGameTimer.elapsed(info.lastReceiveTime))}`;
  }
  onTouchButtonSure(): void {
    if (this.bClosing || !game.mgrMapBuild.tryDoReceiveIncome(this.context.uid)) return;
    game.mgrSound.play(SOUND.coins);
    this.fillData();
    this.closeDialog();
  }
}
