export {};

type Yuan = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_DIDI_ADD_FUEL: Yuan | undefined;
    MSG_DIDI_CLOSE: undefined;
    MSG_PARKING_POINT: { structureName: string };
    MSG_PASS_POINT: { structureName: string };
  }
}
