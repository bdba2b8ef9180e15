import type { Point } from '@/engine/geometry';
import type { Answer } from './services/mgrNative';
import type { DialogBase } from './view/DialogBase';

/** A video that was seen, or for which a ticket was used: its event in `ad_event_db`, and the data that came with the offer. */
// biome-ignore lint/suspicious/noExplicitAny: each offer has data of its own
export interface VideoSeen<Data = any> {
  adEventId: string;
  userData: Data;
}

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_AD_EVENT_FAILED: VideoSeen;
    MSG_AD_EVENT_SUCCESSD: VideoSeen;
    MSG_COP_CHANGED: undefined;
    MSG_DIALOG_CLOSE: { viewName: string; dialog: DialogBase; customUuid: number };
    MSG_DIALOG_ONLOAD: { viewName: string; dialog: object; customUuid: number; zIndex: number; bDisableInt?: boolean };
    MSG_EXTRA_NATIVE_BANNER_CLICK: undefined;
    MSG_GOLD_FLY_END: undefined;
    MSG_NATIVE_CALLBACK: { responseData: Answer };
    MSG_NETWORK_STOP_TASK: { requestData: unknown };
    MSG_RECORD_RESET: undefined;
    MSG_RECORD_UPDATE: undefined;
    MSG_STATIS_ITEM: string[];
    MSG_STATIS_STAGE_END: (string | number)[];
    MSG_STATIS_STAGE_START: string[];
    MSG_TAP_BESIDE: Point;
    MSG_VIDEO_RECORDER_STATE_CHANGE: undefined;
    MSG_VIEW_RESIZE: undefined;
    MSG_WARP_SCENE_COMPLETED: { viewName: string };
    MSG_WARP_SCENE_START: undefined;
    MSG_WRITE_CUR_RECORD_PROGRESS: { cur: number; total: number };
    MSG_WRITE_WHOLE_SINGLE_RECORD_OVER: undefined;
    MSG_WRITE_WHOLE_SINGLE_RECORD_PROGRESS: { cur: 4; total: 4 };
  }
}
