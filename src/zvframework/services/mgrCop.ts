import { cfg } from '@/cfg';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';

type Values = Record<string, string | number | null | undefined>;

export interface CopRow {
  /** The parameter's key. */
  id: string;
  /** Used until the host delivers another value. */
  defaultValue: string;
}
export interface CopProcessRow {
  /** Key of the parameter to split. */
  id: string;
  splitChar: string;
  /** Keys of the pieces, in their order. */
  outputFieldNames: string[];
}
declare module '@/cfg' {
  interface Tables {
    cop_db: CopRow;
    cop_process_db: CopProcessRow;
  }
}

/** Online parameters: the table's defaults, replaced key by key by what the host delivers. */
export class mgrCop extends Manager {
  static localCop: Values = {};
  static remoteCop: Values = {};
  static bReceivedSdkCop = false;

  static override onLoad(): void {
    super.onLoad();
    mgrCop.loadLocalCop();
    // Splits the host's parameters again, because they may have come before the table that tells how to split them.
    mgrCop.processCop(mgrCop.remoteCop);
  }

  static loadLocalCop(): void {
    mgrCop.localCop = {};
    cfg.forDb_cop_db((key, row) => {
      mgrCop.localCop[key] = row.defaultValue;
    });
    mgrCop.processCop(mgrCop.localCop);
  }

  /** Splits values that contain several parameters in one text. */
  static processCop(values: Values): void {
    cfg.forDb_cop_process_db((key, row) => {
      const whole = values[key];
      if (whole === undefined || whole === null) return;
      const pieces = String(whole).split(row.splitChar);
      for (const [i, name] of row.outputFieldNames.entries()) {
        if (i < pieces.length) values[name] = pieces[i]!;
        else console.warn(`mgrCop.processCop fieldValue not found! index = ${i}, fieldName = ${name}`);
      }
    });
  }

  static get(key: string): string | number | null | undefined {
    return mgrCop.remoteCop[key] ?? mgrCop.localCop[key];
  }
  static getNumberValue(key: string): number {
    return Number.parseFloat(String(mgrCop.get(key) ?? 0)) || 0;
  }
  static getBooleanValue(key: string): boolean {
    return ['1', 'true'].includes(String(mgrCop.get(key)).toLowerCase());
  }
  static getCops(): Values {
    if (Object.keys(mgrCop.localCop).length === 0) mgrCop.loadLocalCop();
    return { ...mgrCop.localCop, ...mgrCop.remoteCop };
  }
  static isReceivedSdkCop(): boolean {
    return mgrCop.bReceivedSdkCop;
  }
  static getArrCopByIndex(key: string, index: number): string | null {
    const value = mgrCop.get(key);
    return value === undefined || value === null ? null : (String(value).split(';')[index] ?? null);
  }
  static setRemoteValue(key: string, value: string | number): void {
    if (!key) {
      console.warn('mgrCop.setRemoteValue key not found!');
      return;
    }
    mgrCop.remoteCop[key] = value;
    mgrCop.processCop(mgrCop.remoteCop);
  }

  static onReceiveSdkCop(text = '{}'): void {
    let values: Values = {};
    try {
      values = (JSON.parse(text) as Values | null) ?? {};
    } catch (error) {
      console.warn('mgrCop.onReceiveSdkCop', error);
    }
    mgrCop.remoteCop = Object.fromEntries(Object.entries(values).filter(([key]) => key !== '__proto__'));
    mgrCop.processCop(mgrCop.remoteCop);
    mgrCop.bReceivedSdkCop = true;
    MsgHandler.sendMsg('MSG_COP_CHANGED');
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrCop: typeof mgrCop;
  }
}
