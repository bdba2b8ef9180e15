import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { radioDialog } from '../RadioDialog';
import type prefab from './vRadioStation2Dialog.prefab';

const REBUILDING = 3;
const AUTOMATIC = '洪灾无情人有情！相信经过大家共同的努力，一个崭新的永兴即将出现在大家面前！';

/** The radio after the flood: how far the town is rebuilt, and an automatic message if there is no news. */
export class vRadioStation2Dialog extends radioDialog<typeof prefab>() {
  /** Decided when the radio is opened and not changed later, so that the last line of the news can still be read. */
  protected override bSilent = false;

  protected override begin(): void {
    this.bSilent = game.mgrRadioStation.isIdleTime();
    super.begin();
  }
  protected override fill(): void {
    super.fill();
    const { mgrCataclysm, mgrCataclysm2, mgrCataclysm3 } = game;
    this.nodeRebuilding.active = this.bSilent;
    this.nodeNpcs.active = !this.bSilent;
    const bRebuilding = mgrCataclysm.getCataclysmStage() <= REBUILDING;
    const done = bRebuilding ? mgrCataclysm2.getRebuildingTotalProgress() : mgrCataclysm3.getSubmitTotalProgress();
    // The picture of the news shows a town that isn't damaged.
    if (bRebuilding) show(this.spriteNewPc, 'game/flood/site');
    this.labelRebuildingTitle.string = bRebuilding ? '当前永兴整体重建进度：' : '当前（解决温饱）总进度：';
    this.labelRebuildingProgress.string = `${Math.floor(exact(10_000 * done)) / 100}%`;
    this.progressRebuilding.progress = done;
  }
  protected override radioNewOver(): void {
    super.radioNewOver();
    if (!this.bSilent) return;
    this.nodeStart.active = this.richTextEffectDesc.string !== '';
    this.labelTalkName.string = '自动播报';
    this.labelConversation.string = AUTOMATIC;
  }
}
