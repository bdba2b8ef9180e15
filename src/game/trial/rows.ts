/** [year, month from 1, day, hour, minute, second]; the last three may be left out. */
type Moment = [year: number, month: number, day: number, hour?: number, minute?: number, second?: number];

/** Something that can be tried between two real dates. */
export interface ZevedurovadidoTimeRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  startTime: Moment;
  endTime: Moment;
  /** Given once, after the trial was passed. */
  rewards: [category: number, itemId: number, amount: number][];
  /** Lent during the trial. */
  extraItems: [itemId: number, amount: number][];
  /** The beginning of the trial: 1 cutting stones, 2 a broadcast of the player's own, 3 the sweeper's lane. */
  handleFunc: 'handleFunc1' | 'handleFunc2' | 'handleFunc3';
  /** One of `ZevEduRovAdidoWorkIds`. */
  workId: 1 | 2 | 3;
}

declare module '@/cfg' {
  interface Tables {
    zevedurovadido_time_db: ZevedurovadidoTimeRow;
  }
}
