import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';

type ItemId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_FELLING_PICK_UP: Node;
    MSG_FELLING_ROLE_CHANGE_TOOL: ItemId;
    MSG_FELLING_ROLE_MOVE: Point;
    MSG_FELLING_ROLE_MOVE_END: undefined;
    MSG_FELLING_TOUCH: Node;
    MSG_FELLING_TOUCH_STAR: Node;
  }
}
