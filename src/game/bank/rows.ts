/** A fund of the app 攒攒. */
export interface FundRow {
  id: number;
  name: string;
  /** What 秦柜员 reads out loud about it. */
  desc: string;
  /** 0: sleeps well at night, 1: does not. */
  risk: 0 | 1;
  /** 0: a bit of everything, 1: shares alone. */
  kind: 0 | 1;
  /** What a unit gains in the long run, in percent a day. */
  drift: number;
  /** How far it leaves that road, up or down, in percent. */
  swing: number;
  /** Fee of a sale in percent, by the days held; −1: without end. */
  rate: [firstDay: number, lastDay: number, percent: number][];
}

declare module '@/cfg' {
  interface Tables {
    fund_db: FundRow;
  }
}
