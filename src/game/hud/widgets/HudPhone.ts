import { platform } from '@/engine/platform/platform';
import { show } from '@/kit/build';
import { trips } from '@/world/trips';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { vHud } from '../views/vHud';

/** Seconds for which the reminder of the almanac is shown. */
const REMINDER_TIME = 20;

/** Shows the signs at the phone button. */
export class HudPhone {
  /** The day of the reminder, and when it was first shown, in milliseconds. */
  private fate = { day: 0, since: 0 };

  constructor(private readonly hud: vHud) {
    // Waits until the town has loaded.
    Timer.callLater(2, () => game.mgrPhone.preload(), hud);
    // A tap on the reminder presses the phone button, which is smaller.
    registerTouchHandler(hud.nodePhoneFate, (touch) => hud.buttonPhone.triggerOnTouchCallback(touch));
  }

  updatePhoneMsgState(): void {
    const { hud } = this;
    show(hud.spritePhone, `2d/ui/hud/${game.mgrPhone.isUseNewPhone() ? 'new' : 'old'}Phone`);
    if (!hud.buttonPhone.node.active) return;
    const bFirst = game.mgrDay.isFirstMorning();
    const notice = bFirst ? null : game.mgrPhone.getNotice();
    hud.nodePhoneNewMessage.active = notice === 'message';
    hud.nodePhoneTaobaoMessage.active = notice === 'taobao';
    hud.nodePhoneHouseMovingMessage.active = notice === 'houseMoving';
    hud.nodeZelianTip.active = notice === 'zeLian';
    hud.nodePhoneFate.active = !bFirst && game.mgrFate.isFateToCome() && !trips.busy && this.isFresh();
    CustomTween.ring(hud.spritePhone.node, notice !== null);
  }
  private isFresh(): boolean {
    const day = game.mgrGameTimer.getCurDayIndex();
    if (this.fate.day !== day) this.fate = { day, since: platform.ticks() };
    return platform.ticks() - this.fate.since < 1000 * REMINDER_TIME;
  }
}
