import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { vHud } from '../views/vHud';

/** Degrees and seconds of one ring. */
const wobble = [
  [-10, 0.1],
  [10, 0.2],
  [0, 0.1],
  [-10, 0.1],
  [10, 0.2],
  [0, 0.1],
] as const;

/** The phone's button tells that something waits on it. */
export class HudPhone {
  private bRings = false;

  constructor(private readonly hud: vHud) {
    // The town comes first.
    Timer.callLater(2, () => game.mgrPhone.preload(), hud);
  }

  updatePhoneMsgState(): void {
    const { hud } = this;
    show(hud.spritePhone, `game/phone/${game.mgrPhone.isUseNewPhone() ? 'new' : 'old'}Button`);
    if (!hud.buttonPhone.node.active) return;
    const notice = game.mgrPhone.getNotice();
    hud.nodePhoneNewMessage.active = notice === 'message';
    hud.nodePhoneTaobaoMessage.active = notice === 'taobao';
    hud.nodePhoneHouseMovingMessage.active = notice === 'houseMoving';
    hud.nodeZelianTip.active = notice === 'zeLian';
    this.ring(notice !== null);
  }
  private ring(bRings: boolean): void {
    if (bRings === this.bRings) return;
    this.bRings = bRings;
    const { node } = this.hud.spritePhone;
    stopTweens(node);
    node.angle = 0;
    if (!bRings) return;
    const ring = tween(node);
    for (const [angle, seconds] of wobble) ring.to(seconds, { angle });
    ring.delay(0.5).repeat().start();
  }
}
