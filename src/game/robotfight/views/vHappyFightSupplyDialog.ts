import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import { hall } from '../record';
import { pictures, robots } from './preload';
import { fillRobotHead } from './robotHead';
import type { vHappyFightSupply } from './vHappyFightSupply';
import type prefab from './vHappyFightSupplyDialog.prefab';

const APART = 222;

/** The player gives the robot the items for which it asks. */
export class vHappyFightSupplyDialog extends dialog<typeof prefab>() {
  private spine: Spine | null = null;
  private readonly places: vHappyFightSupply[] = [];

  override _getPreloadRess() {
    return [...pictures('game/robothall/yard', 'game/robothall/bench'), ...robots()];
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    CustomTween.rotateForever(this.nodeAccumulateCanTakeRotate);
    const { supplyGridCount } = game.mgrHappyFight.baseConfig;
    for (let idx = 0; idx < supplyGridCount; idx++) {
      const place = game.mgrDirector.createView('vHappyFightSupply', {
        idx,
        delay: 1 + idx,
        wait: 4,
        fOnClickRefresh: (i: number) => this.exchange(i),
        fOnClickSupply: (i: number) => this.feed(i),
      }) as vHappyFightSupply;
      this.nodeItems.addChild(place).x = (idx - (supplyGridCount - 1) / 2) * APART;
      this.places.push(place);
    }
    MsgHandler.registerListeners(this, { MSG_HAPPY_FIGHT_RESET_SUPPLY: () => this.fill() });
    this.fill();
  }
  /** Replaces an order. A second tap of the same finger is ignored: it would pay for another one before the player has read this one. */
  private exchange(gridIdx: number): void {
    if (!game.mgrHappyFight.doSupplyRefresh(gridIdx)) return;
    this.fill();
    catchSecondTap(this);
  }
  private feed(gridIdx: number): void {
    if (!game.mgrHappyFight.doSupply(gridIdx)) return;
    this.spine?.play(['drink', 'idle']);
    this.fill();
  }
  private fill(): void {
    this.spine = fillRobotHead(
      { nodeSpine: this.nodeSpine, labelLevel: this.labelLv, labelExp: this.labelExp, progressBarExp: this.progressBarExp },
      this.spine,
    );
    for (const place of this.places) place.fillData();
    const { mgrHappyFight } = game;
    const needs = mgrHappyFight.baseConfig.supplyAccumulateNeed;
    const stage = this.stage;
    const need = needs[Math.min(stage, needs.length - 1)]!;
    const done = hall.record.accumulateNum;
    this.labelAccumulate.string = `${need}次`;
    this.labelAccumulateCur.string = `${Math.min(done, need)}`;
    this.labelAccumulateMax.string = `/${need}`;
    this.progressBar.progress = done / need;
    this.nodeAccumulateTakeOver.active = stage >= needs.length;
    this.nodeAccumulateCanTakeRotate.active = mgrHappyFight.isCanTakeAccumulate(stage, false);
  }
  /** Index of the next extra reward that isn't taken yet; the number of rewards if all are. */
  private get stage(): number {
    const needs = game.mgrHappyFight.baseConfig.supplyAccumulateNeed;
    const next = needs.findIndex((_, i) => !hall.record.accumulateTakedArr.includes(i));
    return next < 0 ? needs.length : next;
  }
  onTouchButtonAccumulate(): void {
    if (game.mgrHappyFight.doTakeAccumulate(this.stage, true)) this.fill();
  }
  protected override onDestroy(): void {
    if (this.spine) game.mgrPool.put(this.spine);
    super.onDestroy();
  }
}
