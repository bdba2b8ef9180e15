import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { DialogBase } from '@/zvframework/view/DialogBase';

/** A dialog that gives something for one video: it pays when the video has been seen, or a ticket used, and closes. */
export function listenForVideo(dialog: DialogBase, video: string, pay: () => void): void {
  MsgHandler.registerListeners(dialog, {
    MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
      if (adEventId !== video || dialog.bClosing) return;
      pay();
      dialog.closeDialog();
    },
  });
}

/** The same, and the host hears that the offer was seen. */
export function offerVideo(dialog: DialogBase, video: string, pay: () => void = () => {}): void {
  game.mgrSdk.statisVideoPointEvent(video, 1);
  listenForVideo(dialog, video, pay);
}
