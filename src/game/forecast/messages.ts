import type { BoardEntry } from './mgrForecast';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CHANGE_ALL_VOTE_CNT: undefined;
    MSG_CHANGE_REWARD_PROGRESS: undefined;
    MSG_OPEN_FORECAST_DIALOG: { itemInfoArrToList: BoardEntry[]; bCurrentTurnState: boolean } | undefined;
    MSG_REFRESH_RANK_ITEM_LIST: undefined;
  }
}
