import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import type { ViewName } from '@/zvframework/view/view';
import { dialog } from '@/zvframework/view/view';
import { MATERIAL_TYPE } from '../materialType';
import { nameOfWorkshop } from '../workshop/Shift';
import type prefab from './vMaterialSteelLoadingDialog.prefab';

interface Context {
  materialType: number;
}
const halls: Record<number, ViewName> = {
  [MATERIAL_TYPE.steel]: 'vMaterialSteelWorkshopDialog',
  [MATERIAL_TYPE.wood]: 'vMaterialWoodWorkshopDialog',
  [MATERIAL_TYPE.tile]: 'vMaterialTileWorkshopDialog',
};
const rules = ['帽子戴好！', '手不进机器，机器不进手。', '热的、转的、响的，都别摸。', '丢了手套扣两块，丢了手指扣不起。'];
/** Seconds of the loading bar. */
const LIGHTS = 0.9;

/** The gate of a workshop, with one of the safety rules. */
export class vMaterialSteelLoadingDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { materialType } = this.context;
    this.labelName.string = nameOfWorkshop(materialType);
    this.chief.say(randomOne(rules)!);
    this.progressBar.progress = 0;
    tween(this.progressBar)
      .to(LIGHTS, { progress: 1 })
      .call(() => this.enter(halls[materialType]!))
      .start();
  }
  /** Opens the workshop, and closes when it has loaded. */
  private enter(hall: ViewName): void {
    if (this.bClosing || !this.isValid) return;
    game.mgrDirector.openDialog(hall, { bImmediately: true, fOnLoadFinished: () => this.closeDialog(true) });
  }
}
