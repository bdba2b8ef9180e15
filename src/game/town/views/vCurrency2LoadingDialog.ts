import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { GameController } from '@/world/control/GameController';
import { leadOn } from '@/zvframework/leadTo';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCurrency2LoadingDialog.prefab';

const FADE = 0.4;

/** Fades out, moves the player to another part of the map, and fades in again: through a gate, down a ladder, into a cave. */
export class vCurrency2LoadingDialog extends dialog<typeof prefab, { loadingId: number; callbackFunc?(): void }>() {
  /** Where the player was going. They walk on behind the door. */
  private readonly goal = GameController.ins?.role?.goalBehindDoor;

  override isShadowEnabled(): boolean {
    return false;
  }

  override onResourceLoaded(): void {
    this.nodeDark.opacity = 0;
    tween(this.nodeDark)
      .to(FADE, { opacity: 255 })
      .call(() => this.move())
      .delay(0.2)
      .to(FADE, { opacity: 0 })
      .call(() => {
        this.closeDialog(true);
        this.context.callbackFunc?.();
        if (this.goal) leadOn(this.goal);
      })
      .start();
  }

  private move(): void {
    const row = cfg.get_currency2_loading_db(this.context.loadingId);
    if (row) GameController.ins?.transmitToFunc(row.targetPos);
    else console.error(`there is no way with the number ${this.context.loadingId}`);
  }
}
