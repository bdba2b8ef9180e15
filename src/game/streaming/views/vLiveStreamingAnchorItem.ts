/*
 * Turns an entry id into one of three looks of the row. An id with a row in the anchor table shows
 * that anchor, a positive id without one shows the player's own stream, and a negative id shows a
 * free place. The id is kept so that the button can hand it to the callback in the context.
 */
import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { hoursText } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vLiveStreamingAnchorItem.prefab';

/** List row of an anchor, of the player's own stream, or of a free place. */
export class vLiveStreamingAnchorItem extends view<typeof prefab, { fIntToLiveStreaming?(entryId: number): void }>() {
  anchorId = 0;

  @requireResourceLoaded
  fillData(entryId: number): void {
    this.anchorId = entryId;
    const row = cfg.get_live_streaming_anchor_db(entryId);
    this.nodeAnchor.active = row !== undefined;
    this.nodeMyLive.active = entryId > 0 && !row;
    this.nodeFree.active = entryId < 0;
    // Settles the button for rows that return below. An anchor's row sets it again from its live
    // state.
    this.buttonInto.node.active = this.nodeMyLive.active;
    if (!row) return;
    const { mgrLiveStreaming } = game;
    const { bAttention, level } = mgrLiveStreaming.getAnchorInfor(entryId);
    const state = mgrLiveStreaming.getLiveState(entryId);
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.nodeMan.active = row.sex === 'man';
    this.nodewoMan.active = row.sex === 'woman';
    this.nodeStrar.active = bAttention;
    this.labelName.string = row.name;
    this.labelLevel.string = level > 0 ? `Lv ${level}` : '';
    this.labelMotto.string = row.motto;
    // All three texts are built before state picks one, so hoursText runs for every anchor, live
    // or not.
    this.labelTime.string = { live: '正在直播', soon: hoursText(...row.whatTimeOpenLive), over: '明天见' }[state];
    this.labelTime.node.color = state === 'live' ? color.tomatoDark : color.ink2;
    this.buttonInto.node.active = state === 'live';
  }
  onTouchButtonInto(): void {
    if (this.anchorId > 0) this.context.fIntToLiveStreaming?.(this.anchorId);
  }
}
