import type { Point } from '@/engine/geometry';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    FLASH_SALE_ROLE_MOVE: Point;
    FLASH_SALE_ROLE_MOVE_END: undefined;
  }
}
