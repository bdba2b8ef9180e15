import { game } from './game';
import { keepRecord, lend, lendRecord, recordOf } from './lend';
import { inShape } from './tools/shape';

/** Where the managers of a role slot keep their records: the game clock owns it. */
export interface RoleRecordStore {
  registerKey(key: string): void;
  getData<T>(key: string): T | undefined;
  setData(key: string, value: unknown): void;
}

const store = (): RoleRecordStore => (game as unknown as { mgrGameTimer: RoleRecordStore }).mgrGameTimer;

/**
 * The base of managers that keep a part of a role slot's record. Every start of a slot runs `onLoad` (the own record; all
 * fields set afresh), then, when all have loaded, `onStart` (what needs others).
 */
export class GameManager {
  static readonly RECORD_KEY: string | null = null;
  /** The record could not be read: nothing may be written over it. */
  static bLoadFailed = false;

  static init(): void {
    if (this.RECORD_KEY) store().registerKey(this.RECORD_KEY);
    else console.error('未配置RECORD_KEY');
  }

  static onLoad(): void {}
  static onStart(): void {}

  /**
   * This manager's part of the record, with a default for every missing or spoilt field. `mapOf` and `listOf` say what entries
   * must look like. Testers and the console then find each field on the manager itself: `mgrLove.finalLoverId`.
   */
  protected static read<T extends object>(defaults: T): T {
    const record = inShape(store().getData(this.RECORD_KEY!), defaults);
    lendRecord(this, record);
    lend(this, () => ({ loadRecord: () => this.onLoad(), saveRecord: () => this.save(recordOf(this)) }));
    return record;
  }

  /** Lets testers and the console find state on the manager that lies beside it and is never saved. */
  protected static show(state: () => object): void {
    lend(this, state);
  }

  /** Keeps the record in the slot and asks for it to be written soon. */
  protected static save(record: object): void {
    keepRecord(this, record);
    if (this.bLoadFailed) return;
    store().setData(this.RECORD_KEY!, record);
    (game as unknown as { mgrRecord: { _requestFlush(key: string): void } }).mgrRecord._requestFlush(this.RECORD_KEY!);
  }
}
