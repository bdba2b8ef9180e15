import type { Collision } from './views/vSecurityParkingDialog';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_EXPOSE_THIEF: undefined;
    MSG_RECEIVE_THEFT_TASK: undefined;
    MSG_THEFT_HAPPENING: number;
    PARKING_ACCIDENT_COMPAINT: string;
    PARKING_ACCIDENT_FAILED: string;
    PARKING_ACCIDENT_SUCCESSFUL: string;
    SECURITY_CAR_COLLISION: Collision;
    SECURITY_CLOSE_DOOR: number | undefined;
    SECURITY_OPEN_DOOR: number | undefined;
  }
}
