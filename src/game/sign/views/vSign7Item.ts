import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Prize } from '@/kit/reward';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { SIGNSTATE } from '../mgrSign';
import type { SignReward } from '../rows';
import type prefab from './vSign7Item.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_sign_advanced;
const lids = { [SIGNSTATE.LOCK]: 'lidShut', [SIGNSTATE.CANOBTAINED]: 'lidUp', [SIGNSTATE.OBTAINED]: 'lidAway' } as Record<number, string>;

const prizeOf = ([kind, id, amount]: SignReward, name?: string): Prize => {
  const thing = kind === 1 ? cfg.get_item_template_db(id) : cfg.get_buff_db(id);
  return { icon: thing?.icon ?? '', name: name ?? (kind === 1 ? (thing?.name ?? '') : ''), ...(kind === 1 && { amount }) };
};

/** One of the seven days with its rewards. */
export class vSign7Item extends view<typeof prefab, { fOnClick(day: number): void; fBSelect(day: number): boolean }>() {
  private day = 0;

  override onResourceLoaded(): void {
    // The reward comes only while this item is on the screen.
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId, userData }: VideoSeen<{ day?: number }>) =>
        adEventId === VIDEO && userData?.day === this.day && game.mgrSign.adSign(this.day),
    });
  }
  @requireResourceLoaded
  fillData(day: number): void {
    this.day = day;
    const state = game.mgrSign.getDaySignState(day);
    const row = cfg.get_sign_7_db(day);
    this.nodeItem.node.active = state !== undefined && row !== undefined;
    if (!state || !row) return;
    const bOpen = state.state > SIGNSTATE.LOCK;
    this.labelDay.string = `第${day}天`;
    this.nodeCheck.active = this.context.fBSelect(day);
    this.spriteLid.loadSpriteFrame(`game/sign/${lids[state.state]}`);
    this.rewardNormal.show(prizeOf(row.normalRewards, row.nameNormal), !bOpen ? 'locked' : state.state === SIGNSTATE.OBTAINED ? 'taken' : 'ready');
    this.rewardAd.show(prizeOf(row.adRewards, row.nameAd), !bOpen ? 'locked' : state.bAdGeted ? 'taken' : 'video');
    if (bOpen && !state.bAdGeted) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    this.nodeTag1.active = Boolean(row.bShowTag1);
    this.nodeTag2.active = Boolean(row.bShowTag2);
    this.nodeTip.active = Boolean(row.bShowTip);
  }

  onTouchNodeItem(): void {
    this.context.fOnClick(this.day);
  }
  onTouchButtonGetNormal(): void {
    game.mgrSign.normalSign();
    this.context.fOnClick(this.day);
  }
  onTouchButtonGetAd(): void {
    if (game.mgrSign.canAdSign(this.day)) game.mgrAd.triggerAdEvent(VIDEO, { day: this.day }, true);
    this.context.fOnClick(this.day);
  }
}
