import { game } from './game';
import { keepRecord, lend, lendRecord, recordOf } from './lend';
import { inShape } from './tools/shape';

/** Stores the records of all managers of a save slot. The game clock implements it. */
export interface RoleRecordStore {
  registerKey(key: string): void;
  getData<T>(key: string): T | undefined;
  setData(key: string, value: unknown): void;
}

const store = (): RoleRecordStore => (game as unknown as { mgrGameTimer: RoleRecordStore }).mgrGameTimer;

/**
 * Base class of managers that keep a record in a save slot. When a slot starts, all managers run `onLoad`, which reads their own record and resets
 * all fields. Then all run `onStart`, for work that needs other managers.
 */
export class GameManager {
  static readonly RECORD_KEY: string | null = null;
  /** Whether the record couldn't be read: then it must not be overwritten. */
  static bLoadFailed = false;

  static init(): void {
    if (this.RECORD_KEY) store().registerKey(this.RECORD_KEY);
    else console.error('未配置RECORD_KEY');
  }

  static onLoad(): void {}
  static onStart(): void {}

  /**
   * Returns this manager's record, with a default for every missing or broken field. `mapOf` and `listOf` describe what entries must look like.
   * Afterwards testers and the browser console can read each field on the manager itself, such as `mgrLove.finalLoverId`.
   */
  protected static read<T extends object>(defaults: T): T {
    const record = inShape(store().getData(this.RECORD_KEY!), defaults);
    lendRecord(this, record);
    lend(this, () => ({ loadRecord: () => this.onLoad(), saveRecord: () => this.save(recordOf(this)) }));
    return record;
  }

  /** Lets testers and the browser console read state on the manager that isn't part of its record. */
  protected static show(state: () => object): void {
    lend(this, state);
  }

  /** Stores the record in the slot, and asks for it to be written soon. */
  protected static save(record: object): void {
    keepRecord(this, record);
    if (this.bLoadFailed) return;
    store().setData(this.RECORD_KEY!, record);
    (game as unknown as { mgrRecord: { _requestFlush(key: string): void } }).mgrRecord._requestFlush(this.RECORD_KEY!);
  }
}
