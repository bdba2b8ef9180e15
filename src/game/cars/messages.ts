import type { CarMove } from './own/ComCarController';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CAR_ADD_TANK: undefined;
    MSG_CAR_AUTO_GO: undefined;
    MSG_CAR_CALL: { carId: number };
    MSG_CAR_END: undefined;
    MSG_CAR_GETOFF: undefined;
    MSG_CAR_INTO: undefined;
    MSG_CAR_MOVE: CarMove;
    MSG_CAR_NO_TANK: undefined;
    MSG_DISASSEMBLE_CAR_SUCCESS: undefined;
    MSG_STOP_CAR_ROCKER: number;
  }
}
