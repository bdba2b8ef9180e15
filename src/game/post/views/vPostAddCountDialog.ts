import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPostAddCountDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_post_send_count;

/** Offers three more letters for a video. `mgrPostbox` adds them. */
export class vPostAddCountDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.labelContent2.string = `（当前已补充次数：${game.mgrPostbox.getTodayAdCount()}）`;
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.closeDialog(),
    });
  }
  onTouchButton1(): void {
    this.closeDialog();
  }
  onTouchButton2(): void {
    game.mgrAd.triggerAdEvent(VIDEO, undefined, true);
  }
}
