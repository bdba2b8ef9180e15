import type { EditBox } from '@/engine/editBox';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Puts the text from the host's clipboard into the box, as long as its view is open. */
export function pasteInto(view: object, box: EditBox): void {
  MsgHandler.registerListeners(view, {
    MSG_SDK_GET_CLIPBOARD_DATA_RESULT: ({ bSuccessful, clipboardData }) => {
      if (bSuccessful) box.string = clipboardData;
      else game.mgrTip.showMsgTip('粘贴板没有内容');
    },
  });
}
