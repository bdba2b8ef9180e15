import type { Point } from '@/engine/geometry';
import type { InfluenceChange } from './views/vHudInfluence';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CHANGE_WATER_DIR_END: undefined;
    MSG_FLOOD_ROLE_MOVE: Point;
    MSG_FLOOD_ROLE_MOVE_END: undefined;
    MSG_INFLUENCE_CHANGE: InfluenceChange;
    MSG_SUCCESS_GET_RANK_RATE: undefined;
  }
}
