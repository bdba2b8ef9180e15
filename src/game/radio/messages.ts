export {};

type CattleId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CRAZY_CATTLE: CattleId;
    MSG_NEW_INFOR_REFRESH: undefined;
  }
}
