import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { view } from '@/zvframework/view/view';
import type prefab from './vBodyStates.prefab';

const states = { Full: E_PLAYER_STATE.full, Feel: E_PLAYER_STATE.feel, Healthy: E_PLAYER_STATE.healthy } as const;
const names = Object.keys(states) as (keyof typeof states)[];

/** How full, glad and well the player is, for screens on which that changes. */
export class vBodyStates extends view<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    MsgHandler.registerListeners(this, { MSG_STATE_CHANGED: () => this.fillData(0.4) });
    this.fillData(0);
  }

  private fillData(seconds: number): void {
    for (const name of names) {
      const now = game.mgrPlayerState.getStateNumByType(states[name]);
      this[`label${name}`].string = String(now);
      const bar = this[`bar${name}`];
      stopTweens(bar);
      const progress = now / game.mgrPlayerState.getStateMaxNumByType(states[name]);
      if (seconds > 0) tween(bar).to(seconds, { progress }, ease.quadOut).start();
      else bar.progress = progress;
    }
  }
}
