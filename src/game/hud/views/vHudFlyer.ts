import type { Touch } from '@/engine/touch';
import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import type prefab from './vHudFlyer.prefab';

/** Seconds between two leaflets that are thrown away while the button is held. */
const AGAIN = 0.1;

/** The leaflets that the player hands out or throws away. */
export class vHudFlyer extends hudPart<typeof prefab>() {
  private discardTimer: Timer | null = null;

  protected override refresh(): void {
    const leaflets = GameController.ins?.role?.parts.leaflets;
    const bSomebody = leaflets?.canHandOutFlyer() ?? false;
    this.buttonLoveHandOutFlyer.node.active = bSomebody;
    this.nodeLoveHandOutFlyerGray.active = !bSomebody;
    this.buttonLoveDiscardFlyer.node.active = leaflets?.canDiscardFlayer() ?? false;
    this.labelFlyerAmount.string = String(game.mgrLove.getLeftFlyerAmount());
  }
  protected override leave(): void {
    this.stopDiscarding();
  }
  protected override onDestroy(): void {
    this.stopDiscarding();
    super.onDestroy();
  }

  onTouchButtonLoveHandOutFlyer(): void {
    MsgHandler.sendMsg('LOVE_HANDOUT_FLYER');
  }
  onTouchButtonNobody(): void {
    const leaflets = GameController.ins?.role?.parts.leaflets;
    if (leaflets?.bBringingFlyer) return;
    game.mgrTip.showMsgTip(leaflets?.canDiscardFlayer() ? '这儿的人都问过了，往前走走。' : '附近没有人，往人多的地方走走。');
  }
  onTouchButtonLoveDiscardFlyer(touch: Touch): void {
    if (touch.bMove) return;
    this.stopDiscarding();
    if (!touch.bBegin) return;
    const discard = () => MsgHandler.sendMsg('LOVE_DISCARD_FLYER');
    discard();
    this.discardTimer = Timer.callLoop(AGAIN, discard, true);
  }
  private stopDiscarding(): void {
    this.discardTimer?.stop();
    this.discardTimer = null;
  }
}
