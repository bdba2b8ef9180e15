import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLearnJudgeAnswerDialog.prefab';

const STAY = 1;

/** Shows for a moment whether the answer was right. */
export class vLearnJudgeAnswerDialog extends dialog<typeof prefab, { bRight: boolean; playFlyingMoney(from: Point): void }>() {
  private left = STAY;

  override isShadowEnabled(): boolean {
    return false;
  }
  override onResourceLoaded(): void {
    const { bRight, playFlyingMoney } = this.context;
    this.nodeRight.active = bRight;
    this.nodeWrong.active = !bRight;
    game.mgrSound.play(bRight ? SOUND.right : SOUND.wrong);
    const root = this.nodeResource!;
    root.scale = 1.6;
    tween(root).to(0.2, { scale: 1 }, ease.backOut).start();
    if (bRight) playFlyingMoney(root.toWorld());
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded() || this.left <= 0) return;
    this.left -= dt;
    if (this.left <= 0) this.closeDialog();
  }
}
