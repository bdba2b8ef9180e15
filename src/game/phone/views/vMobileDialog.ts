import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';
import { ease } from '@/engine/easing';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMobileDialog.prefab';

const RING_INTERVAL = 2.08;
/** Seconds after which the call can be taken without the sound. */
const SOUND_TIMEOUT = 3;
const BELOW = -700;
/** Greatest height of the receiver, and the height from which the call is taken: a short swipe is enough. */
const TOP = 200;
const TAKEN = 20;

interface CallContext {
  /** The chat that follows; its first line gives the caller. */
  chatId?: number | null;
}

/** An incoming call. The player can't decline it, only take it: by pulling the receiver up, or by a tap on it. */
export class vMobileDialog extends dialog<typeof prefab, CallContext>() {
  private bReady = false;

  constructor(context: CallContext & DialogContext = {}) {
    super(Object.assign(context, { bImmediately: true }));
  }

  /** The phone's picture may not be loaded yet, because the first call can come before the phone was opened. */
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const body = game.mgrPhone.isUseNewPhone() ? 'newBody' : 'oldBody';
    return [body, 'callGround'].map((name) => ({ path: `game/phone/${name}`, assetType: ASSET.spriteFrame }));
  }

  override onResourceLoaded(): void {
    const caller = cfg.get_chat_db(this.context.chatId ?? 0);
    this.labelCaller.string = caller?.talkName ?? '陌生号码';
    this.labelFrom.string = `${caller?.from ?? ''}来电`;
    show(this.spriteCaller, caller?.leftHeadIcon ?? 'icon/telephone-receiver');
    this.nodeRoot.y = BELOW;
    tween(this.nodeRoot).to(0.3, { y: 0 }, ease.backOut).start();
    this.playArrows();
    registerTouchHandler(this.nodeCall, (touch) => this.bReady && this.onTouchCall(touch));
    const ready = () => {
      this.bReady = true;
    };
    game.mgrSound.preload(SOUND.phoneRing, () => {
      if (!this.isValid) return;
      ready();
      this.ring();
      Timer.callLoop(RING_INTERVAL, () => this.ring(), this);
    });
    // The call can also be taken when the sound doesn't load.
    Timer.callLater(SOUND_TIMEOUT, ready, this);
  }
  protected override onDestroy(): void {
    game.mgrSound.stop(SOUND.phoneRing);
    super.onDestroy();
  }

  private ring(): void {
    if (!game.mgrSound.isSoundPlaying(SOUND.phoneRing)) game.mgrSound.play(SOUND.phoneRing);
    const shake = tween(this.nodeRoot);
    for (let i = 0; i < 5; i++) shake.to(0.05, { angle: 1.6 }).to(0.1, { angle: -1.6 }).to(0.05, { angle: 0 });
    shake.start();
  }

  private playArrows(): void {
    for (const [k, arrow] of [this.nodeArrow3, this.nodeArrow2, this.nodeArrow1].entries()) {
      arrow.opacity = 50;
      const blink = tween(arrow).to(0.25, { opacity: 255 }).set({ opacity: 50 }).delay(1).repeat();
      Timer.callLater(0.25 * k, () => blink.start(), arrow);
    }
    tween(this.nodeArrows).to(0.75, { y: 30 }).set({ opacity: 0, y: 0 }).delay(0.5).set({ opacity: 255 }).repeat().start();
  }

  private onTouchCall(touch: Touch): void {
    const handle = this.nodeCall;
    stopTweens(handle);
    if (touch.bBegin) this.nodeArrows.active = false;
    else if (touch.bMove) handle.y = Math.max(0, Math.min(TOP, handle.parent!.toLocal(touch.getLocation()).y));
    else if (handle.y > TAKEN) this.closeDialog(true);
    else if (touch.isClick()) {
      tween(handle)
        .to(0.2, { y: TOP }, ease.quadOut)
        .call(() => this.closeDialog(true))
        .start();
    } else {
      tween(handle).to(0.3, { y: 0 }).start();
      this.nodeArrows.active = true;
    }
  }
}
