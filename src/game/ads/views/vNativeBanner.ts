/*
 * Draws a native ad as a bar at the lower edge. `show` stores the ad event, places the bar,
 * triggers the event and then fills in the content through `refreshBanner`, which also reveals the
 * bar the first time. Other views learn through messages that the bar has come or gone, and a
 * click message makes them able to follow the ad from their own buttons.
 */
import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import { engine } from '@/engine/engine';
import { platform } from '@/engine/platform/platform';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vNativeBanner.prefab';

const OUT_OF_SIGHT = -2000;
/** Milliseconds after the ad appears in which taps don't follow it: they were meant for what stood there before. */
const IGNORED_TAPS_MS = 1000;

/** An ad along the lower edge, invisible until its content has come. */
export class vNativeBanner extends view<typeof prefab>() {
  bShown = false;
  private adEventId = '';
  private viewName = '';
  private since = 0;

  override onResourceLoaded(): void {
    // A parameter of 0 would shrink the bar to nothing, so it counts as 1.
    this.nodeBar.scale = game.mgrCop.getNumberValue(COP_DB_ID.knativeBannerScale) || 1;
    this.nodeBar.opacity = 0;
    this.nodeBar.active = false;
    MsgHandler.registerListeners(this, { MSG_EXTRA_NATIVE_BANNER_CLICK: () => this.follow() });
  }
  protected override alignParts(): void {
    super.alignParts();
    this.adaptBanner(this.viewName);
  }
  protected override onDestroy(): void {
    super.onDestroy();
    // Sent only if the bar was announced, so that each hiding message has a showing one before it.
    if (this.bShown) MsgHandler.sendMsg('MSG_NATIVE_BAR_SHOW', { show: false });
  }

  @requireResourceLoaded
  show(adEventId: string, viewName: string): void {
    this.adEventId = adEventId;
    if (adEventId) {
      this.adaptBanner(viewName);
      game.mgrAd.triggerAdEvent(adEventId, {}, true);
    } else this.nodeBar.y = OUT_OF_SIGHT;
    this.refreshBanner();
  }

  @requireResourceLoaded
  adaptBanner(viewName: string): void {
    this.viewName = viewName;
    const { nativeExtraBtnCop, nativeExtraBtnOffsetY = 0 } = cfg.get_ad_banner_int_ui_db(viewName) ?? {};
    const extra = nativeExtraBtnCop && game.mgrCop.getNumberValue(nativeExtraBtnCop) === 1 ? nativeExtraBtnOffsetY : 0;
    // The origin is the middle of the screen. A bar 88 high at scale 1 on a screen 720 high gets y
    // = (88 - 720) / 2 = -316, so its lower edge lies at -360. The extra offset counts only while
    // the view's online parameter is 1.
    this.nodeBar.y = (this.nodeBar.height * this.nodeBar.scale - engine.height) / 2 + extra;
  }

  @requireResourceLoaded
  refreshBanner(): void {
    const data = game.mgrAdNative.getNativeDataByAdEventId(this.adEventId);
    // Without content the bar stays as it is; `refreshBanner` can be called again once there is
    // some.
    if (!data) return;
    this.labelTitle.string = data.title ?? '';
    this.labelDesc.string = data.desc ?? '';
    this.labelAdSource.string = data.adSource ?? '';
    this.labelTargetTitle.string = data.targetTitle || '查看广告';
    this.spriteIcon.node.active = Boolean(data.spriteFrame);
    if (data.spriteFrame) this.spriteIcon.setSpriteFrameAndKeepSize(data.spriteFrame);
    // A later refresh changes only the content. It neither fades the bar in again nor restarts the
    // time in which taps are ignored.
    if (this.bShown) return;
    this.bShown = true;
    this.since = platform.ticks();
    this.nodeBar.active = true;
    tween(this.nodeBar).to(0.3, { opacity: 255 }).start();
    MsgHandler.sendMsg('MSG_NATIVE_BAR_SHOW', { show: true });
  }

  private follow(): void {
    if (this.bShown) game.mgrAdNative.clickNative(this.adEventId);
  }
  onTouchButtonGo(): void {
    if (platform.ticks() - this.since > IGNORED_TAPS_MS) this.follow();
  }
  onTouchButtonClose(): void {
    MsgHandler.sendMsg('MSG_USER_CLOSE_NATIVE_BANNER', { viewName: this.viewName });
  }
}
