import { game } from './game';
import { lendRecord } from './lend';
import { MsgHandler } from './MsgHandler';
import { RecordKeyRegister } from './record/RecordKeyRegister';
import { inShape } from './tools/shape';

/**
 * Base class of managers that work as long as the game runs, and keep a part of the record that both lives share. They are never instantiated: their
 * static fields hold the state. `onLoad` resets every field, so that nothing is left when another record is loaded.
 */
export class Manager {
  static readonly RECORD_KEY: string | null = null;
  static readonly _managerInstances: (typeof Manager)[] = [];
  /** Managers that load only when a save slot starts. */
  static readonly afterManagerNames: readonly string[] = ['player', 'mgrGameTimer'];
  static _bNetworkResponseRegistered = false;
  static _msgHander: MsgHandler;

  static init(): void {
    Manager._managerInstances.push(this);
    this._msgHander = new MsgHandler();
    this._msgHander.startProcMsg();
    this._bNetworkResponseRegistered = false;
    if (this.RECORD_KEY) RecordKeyRegister.registerKeyMap(this.RECORD_KEY, [this.RECORD_KEY]);
  }

  static onLoad(): void {
    if (this._bNetworkResponseRegistered) return;
    this._bNetworkResponseRegistered = true;
    MsgHandler.registerListeners(this, { MSG_RECORD_RESET: this.loadRecord });
    this.onRegisterNetworkResponseListeners();
  }

  /** Returns this manager's part of the record, with a default for each missing or broken field. */
  protected static read<T extends object>(defaults: T): T {
    const record = inShape(game.mgrRecord.getData(this.RECORD_KEY!), defaults);
    lendRecord(this, record);
    return record;
  }
  static loadRecord(): void {}
  static saveRecord(): void {}
  static onRegisterNetworkResponseListeners(): void {}

  static loadFirstManagers(): void {
    for (const manager of Manager._managerInstances) if (!loadsLater(manager)) manager.onLoad();
  }
  static loadAfterManagers(): void {
    for (const manager of Manager._managerInstances) if (loadsLater(manager)) manager.onLoad();
  }
  static loadAppointManager(key: string): void {
    Manager._managerInstances.find((manager) => manager.RECORD_KEY === key)?.onLoad();
  }
}

const loadsLater = (manager: typeof Manager): boolean => manager.RECORD_KEY !== null && Manager.afterManagerNames.includes(manager.RECORD_KEY);
