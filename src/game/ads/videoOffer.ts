import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { DialogBase } from '@/zvframework/view/DialogBase';

/** Pays and closes the dialog when the video has been seen or a ticket was used. */
export function listenForVideo(dialog: DialogBase, video: string, pay: () => void): void {
  MsgHandler.registerListeners(dialog, {
    MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
      if (adEventId !== video || dialog.bClosing) return;
      pay();
      dialog.closeDialog();
    },
  });
}

/** Does the same as `listenForVideo`, and tells the host that the offer was shown. */
export function offerVideo(dialog: DialogBase, video: string, pay: () => void = () => {}): void {
  game.mgrSdk.statisVideoPointEvent(video, 1);
  listenForVideo(dialog, video, pay);
}
