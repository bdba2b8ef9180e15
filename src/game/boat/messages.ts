import type { Point } from '@/engine/geometry';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CATA_SHIP_MOVE: Point;
    MSG_CATA_SHIP_MOVE_END: undefined;
  }
}
