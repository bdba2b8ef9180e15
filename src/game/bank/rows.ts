/** A fund of the app 攒攒. */
export interface FundRow {
  id: number;
  name: string;
  /** Description in the list of funds, in the words of the clerk 秦柜员. */
  desc: string;
  /** 0: low, 1: high. */
  risk: 0 | 1;
  /** 0: mixed fund, 1: shares only. */
  kind: 0 | 1;
  /** Growth of the price in the long run, in percent a day. */
  drift: number;
  /** Largest distance of the price from this steady growth, up or down, in percent. */
  swing: number;
  /** Sale fee in percent, by the days held; −1 as last day: without end. */
  rate: [firstDay: number, lastDay: number, percent: number][];
}

declare module '@/cfg' {
  interface Tables {
    fund_db: FundRow;
  }
}
