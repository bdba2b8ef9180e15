import type { Point } from '@/engine/geometry';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_HIDE_CAT_BOX: undefined;
    MSG_PUT_CAT_BOX: Point;
    MSG_SET_fOLLOW_PET: number;
  }
}
