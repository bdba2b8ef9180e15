import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCataclysm2RebuildingDialog.prefab';

type Phase = 1 | 2;
/** The stage of the disaster at which each phase opens. */
const opensAt = { 1: 3, 2: 4 } as const;

/** The menu of the rebuilding: first the houses, then food and clothing. */
export class vCataclysm2RebuildingDialog extends dialog<typeof prefab, { phaseId?: Phase }>() {
  selectedPhaseId: Phase = 1;

  override onResourceLoaded(): void {
    this.drawPhase();
    this.select(this.context.phaseId ?? 1);
    const ways = [this.button1, this.button2, this.button3, this.buttonPhase21, this.buttonPhase22, this.buttonPhase23];
    for (const { node } of ways) CustomTween.scaleElastic(node);
  }
  private select(phaseId: Phase): void {
    if (game.mgrCataclysm.getCataclysmStage() < opensAt[phaseId]) {
      game.mgrTip.showMsgTip('暂未进入该阶段！');
      return;
    }
    this.selectedPhaseId = phaseId;
    this.drawPhase();
  }
  private drawPhase(): void {
    const bHouses = this.selectedPhaseId === 1;
    this.active1.active = bHouses;
    this.active2.active = !bHouses;
    this.nodePage1.active = bHouses;
    this.nodePage2.active = !bHouses;
  }
  private open(name: ViewName, context = {}): void {
    game.mgrDirector.openDialog(name, context);
  }

  onTouchButtonPhase1(): void {
    this.select(1);
  }
  onTouchButtonPhase2(): void {
    this.select(2);
  }
  onTouchButton1(): void {
    this.open('vCataclysm2RebuildingContributionDialog');
  }
  onTouchButton2(): void {
    this.open('vCataclysm2RebuildingListDialog');
  }
  onTouchButton3(): void {
    this.open('vCataclysm2RebuildingAskDialog', { type: 1 });
  }
  onTouchButtonPhase21(): void {
    this.open('vCataclysm3FACContributionDialog');
  }
  onTouchButtonPhase22(): void {
    this.open('vCataclysm3FACDialog');
  }
  onTouchButtonPhase23(): void {
    this.open('vCataclysm2RebuildingAskDialog', { type: 2 });
  }
}
