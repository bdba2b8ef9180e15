import type { Point } from '@/engine/geometry';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    LOVE_DISCARD_FLYER: undefined;
    LOVE_HANDOUT_FLYER: undefined;
    MSG_FLY_ORE: { oreId: number; gPos: Point } | undefined;
    MSG_FLY_ORE_ITEN: { itemId: number; gPos: Point } | undefined;
  }
}
