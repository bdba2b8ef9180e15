import type { Point } from '@/engine/geometry';
import type { Cast } from './world/Fish';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_BROAD_CAST_FISH_ESCAPE: undefined;
    MSG_BROAD_CAST_FISH_FAIL: undefined;
    MSG_BROAD_CAST_FISH_OPERATE_RESULT: boolean;
    MSG_BROAD_CAST_FISH_REAL_EAT: boolean;
    MSG_BROAD_CAST_FISH_SUCCESS: { fishId: number; weight: number };
    MSG_BROAD_CAST_RETRACT_ROD: undefined;
    MSG_BROAD_CAST_TOSS_ROD: Cast;
    MSG_CATCH_FISH: { fishId: number; watersId: number };
    MSG_FLY_GO_SEA_ITEM: { itemId: number; gPos: Point };
    MSG_GO_SEA_TRIGGER_BIG_LANG: undefined;
    MSG_GO_SEA_TRIGGER_SMALL_LANG: { targetHeight: number };
    MSG_START_FISH: { id: number; pos: Readonly<Point> };
  }
}
