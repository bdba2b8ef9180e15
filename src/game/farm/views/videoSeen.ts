import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import type { DialogBase } from '@/zvframework/view/DialogBase';

/** Calls `onSeen` whenever this video has been watched while the dialog is open. */
export function whenVideoSeen(dialog: DialogBase, adEventId: string, onSeen: (userData: { toolId?: number }) => void): void {
  MsgHandler.registerListeners(dialog, {
    MSG_AD_EVENT_SUCCESSD: (seen: VideoSeen<{ toolId?: number }>) => {
      if (seen.adEventId === adEventId && !dialog.bClosing) onSeen(seen.userData ?? {});
    },
  });
}
