import type { BoardEntry } from './boardEntry';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CHESS_SELF_MADE_HOT_CHANGED: readonly BoardEntry[];
    MSG_CHESS_SELF_MADE_NEW_CHANGED: readonly BoardEntry[];
    MSG_CHESS_SELF_MADE_RECOMMED_CHANGED: readonly BoardEntry[];
    MSG_CHESS_SELF_MADE_UPDATE_SUCCESS: undefined;
    MSG_CHESS_SELF_MADE_UPLOAD_SUCCESS: undefined;
  }
}
