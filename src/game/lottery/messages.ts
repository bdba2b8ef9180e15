/**
 * Merges the lottery's messages and their payload types into Messages; this export makes it a
 * module.
 */
export {};

type CellIndex = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_LOTTERY2_SCRAPE_OPEN: CellIndex;
    MSG_LOTTEY2_EVENT_FINISH: undefined;
    MSG_LOTTEY_EVENT_FINISH: undefined;
    MSG_LOTTEY_EVENT_FINISH_RIGHT: undefined;
    MSG_SCRAPE_OPEN: CellIndex;
  }
}
