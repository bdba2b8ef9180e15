export {};

type CattleUid = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_RANCH_CATTLE_FLY_SKY: CattleUid;
    MSG_RANCH_CATTLE_MILK: { uid: number; items: readonly [number, number] };
    MSG_RANCH_CATTLE_NAMED: CattleUid;
    MSG_RANCH_CATTLE_TOUCH: CattleUid;
    MSG_RANCH_COWSHED_CLOSE: undefined;
    MSG_RANCH_COWSHED_LV_UP: undefined;
    MSG_RANCH_COWSHED_OPEN: Record<number, boolean>;
    MSG_RANCH_COWSHED_OPEN_RING: Record<number, boolean>;
    MSG_RANCH_DESTROY_CATTLE: CattleUid;
    MSG_RANCH_NEW_CATTLE: CattleUid;
  }
}
