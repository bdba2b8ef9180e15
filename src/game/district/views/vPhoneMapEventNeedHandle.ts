/*
 * Fills the card of an event that waits for an answer or was missed. `fillData` compares the
 * event's time-out with the game clock and switches between the two endings of the card by
 * `bOverTime`. The buttons hand the stored event to the callbacks in the context, which do the
 * actual work.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { two } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { timeOutOf } from '../events/effects';
import type { MapEventInfo } from '../events/record';
import { hugContent } from './hugContent';
import type prefab from './vPhoneMapEventNeedHandle.prefab';

export const OVER_TIME = AD_EVENT_DB_ID.kvideo_map_event_over_time;

type Answer = (info: MapEventInfo) => void;
export class vPhoneMapEventNeedHandle extends view<typeof prefab, { fOnToHandle: Answer; fOnOverTimeSure: Answer; fOnOverTimeAd: Answer }>() {
  private info!: MapEventInfo;

  override onResourceLoaded(): void {
    hugContent(this);
  }
  @requireResourceLoaded
  fillData(info: MapEventInfo): void {
    this.info = info;
    const row = cfg.get_build_map_environ_db(info.eventId)!;
    const { bOverTime } = info;
    // Seconds until the time-out; negative once it has passed.
    const left = timeOutOf(info) - game.mgrGameTimer.getCurTime();
    this.labelTitle.string = `待办事项${row.refreshRound}`;
    show(this.spriteIcon, row.icon);
    show(this.spriteFace, bOverTime ? row.badPhoto1 : row.eventPhoto);
    this.nodeTag1.active = row.typeTip === 1;
    this.nodeTag2.active = row.typeTip === 2;
    this.nodeTagOverTime.active = bOverTime;
    this.labelDesc.string = bOverTime ? row.bypassDesc : row.eventDesc;
    // The effect of missing the event is shown in both states: as a warning while it waits, and as
    // an account afterwards.
    this.richTextOverTime.string = `超时影响：<color=#eb4b4a>${row.bypassEffectDesc.replace('n', String(row.bypassParma))}</c>`;
    this.nodeWaitHandle.active = !bOverTime;
    this.nodeOverTime.active = bOverTime;
    const seconds = Math.max(0, left);
    // With 7500 seconds left, the hours are 7500 / 3600 = 2.08 and the minutes 125 % 60 = 5;
    // fractions are left to `two`. The clamp above keeps a missed event from giving negative
    // numbers.
    this.labelTime.string = `${two(seconds / 3600)}时${two((seconds / 60) % 60)}分`;
    // `-left` is the time since the time-out: a `left` of -120 asks whether the effect still works
    // after 120 seconds. There is nothing to undo by an ad once it has worn off.
    const bOffer = bOverTime && game.mgrAd.preCheckAdNoCd(OVER_TIME) && game.mgrMapEvent.isEffectWork(row.bypassType, -left);
    this.buttonAd.node.active = bOffer;
    if (bOffer) game.mgrSdk.statisVideoPointEvent(OVER_TIME, 1);
  }

  onTouchButtonHandle(): void {
    this.context.fOnToHandle(this.info);
  }
  onTouchButtonSure(): void {
    this.context.fOnOverTimeSure(this.info);
  }
  onTouchButtonAd(): void {
    this.context.fOnOverTimeAd(this.info);
  }
}
