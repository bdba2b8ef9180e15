import { purseText } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { waitText } from '@/zvframework/tools/texts';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import { Bullets } from '../publicity/Bullets';
import { getStageRestHours, type Stage } from '../publicity/launch';
import type prefab from './vCarPublicizeDialog.prefab';

const words = ['别急，布还在熨……我是说，车还在梳头。', '谁偷看了？轮子不算偷看，它自己露的。', '等布掀了，先猜后买，猜中打折！'] as const;

/** The launch of the new cars at 星火汽车, with another page for each of its stages. */
export class vCarPublicizeDialog extends dialog<typeof prefab>() {
  private stage: Stage | 0 = 0;
  private view: ViewBase | null = null;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.figureSeller.show('CarSeller', 'wave');
    this.labelSeller.string = randomOne(words)!;
    this.nodeBullets.clip = this.nodeBullets.localBounds;
    this.nodeBullets.addComponent(Bullets);
    this.refresh();
    Timer.callLoop(1, () => this.refresh(), this);
  }
  private refresh(): void {
    this.labelMoney.string = purseText();
    const { stage } = game.mgrCar.getPublicizeProgress();
    this.labelRest.string = `${waitText(3600 * getStageRestHours())}后开猜`;
    if (stage === this.stage) return;
    this.stage = stage;
    this.view?.destroy();
    this.nodeCovered.active = stage === 1;
    this.view = stage === 1 ? null : game.mgrDirector.createView(`vCarPublicizeStage${stage}`, { parentRef: this });
    if (!this.view) return;
    this.nodeStage.addChild(this.view);
    (this.view as unknown as Record<string, () => void>)[`showStage${stage}`]!();
  }
}
