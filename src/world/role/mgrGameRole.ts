import { addRows, cfg, type TableSet, tablesOf } from '@/cfg';
import { ASSET, assets } from '@/engine/assets';
import { emptyRecord } from '@/world/items/ItemRecord';
import { countOf } from '@/world/items/stacks';
import type { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Manager } from '@/zvframework/Manager';
import type { Preload } from '@/zvframework/mgrDirector';
import { RecordKeyDict } from '@/zvframework/record/RecordKeyDict';
import { roleKey } from '@/zvframework/record/recordKeys';
import { roleManagers } from '@/zvframework/roleManagers';
import { slot } from '@/zvframework/slot';
import { TimeVersion } from '@/zvframework/TimeVersion';
import { inShape } from '@/zvframework/tools/shape';
import { addItemRows, replaceLottery } from './slotTables';

interface GameRoleRecord {
  backgroundId: number;
  __curVersionId: string;
}
export interface GameRoleDifResRow {
  id: string;
  role1: string;
  role2: string;
}
declare module '@/cfg' {
  interface Tables {
    game_role_dif_res_db: GameRoleDifResRow;
  }
}

/** Files that every life needs, but not the title screen: the rules of all features, their tables, and the ways and houses of the town. */
const forLife: readonly Preload[] = [
  { path: 'features', assetType: ASSET.json },
  { path: 'cfg/gameRole', assetType: ASSET.text },
  { path: 'cfg/ground1', assetType: ASSET.json },
  { path: 'cfg/buildingAndNpcData1', assetType: ASSET.json },
];

/** File of the rows and views that aren't needed on a first morning. A new player gets them after a while, or with the first dialog. */
const LATER = 'later';

function readTables(path: string): TableSet {
  const text = assets.cached(path, ASSET.text)?.data as string | undefined;
  return text ? tablesOf(text) : {};
}

/** The two role slots: which one is current, its tables and its managers. */
export class mgrGameRole extends Manager {
  static override readonly RECORD_KEY = 'mgrGameRole';
  /** 0 before any choice. */
  static gameRoleId = 0;
  static gameRoleDbs: TableSet | null = null;
  static cfgDbs: TableSet = {};
  static allCfg: TableSet | null = null;
  private static laterDbs: TableSet | null = null;
  private static record: GameRoleRecord = { backgroundId: 0, __curVersionId: '' };

  /** Name of the player's figure, and of their portraits. */
  static get figure(): 'role' | 'role2' {
    return mgrGameRole.gameRoleId === 2 ? 'role2' : 'role';
  }

  /** Empty, because this manager loads with each title screen, not with the other managers. */
  static override init(): void {}

  static override onLoad(): void {
    super.onLoad();
    mgrGameRole.loadRecord();
  }
  static override loadRecord(): void {
    mgrGameRole.record = mgrGameRole.read<GameRoleRecord>({ backgroundId: 0, __curVersionId: '' });
  }
  static override saveRecord(): void {
    game.mgrRecord.setData('mgrGameRole', mgrGameRole.record);
    game.mgrRecord._requestFlush('mgrGameRole');
  }

  // ——— tables

  /** Loads the tables of the title screen. */
  static loadTitleTables(): void {
    cfg.setAllDbs(readTables('cfg/title'));
  }
  /** Fetches what every life needs, once. It begins while the player still looks at the title. */
  static prepareLife(done: () => void): void {
    game.mgrDirector.preloadRess(forLife, () => {
      if (!mgrGameRole.gameRoleDbs) {
        mgrGameRole.gameRoleDbs = readTables('cfg/gameRole');
        addRows(mgrGameRole.gameRoleDbs, mgrGameRole.laterDbs ?? {});
        cfg.setAllDbs(mgrGameRole.gameRoleDbs);
        for (const manager of roleManagers()) manager.init();
        RecordKeyDict.tryShowErrorKeys();
      }
      // A saved life may need all rows at once.
      if ([1, 2].some((slot) => game.mgrGameTimer.getDayOf(slot))) void mgrGameRole.fetchLater();
      done();
    });
  }
  static loadSlotTables(done: () => void): void {
    const path = `cfg/cfg${mgrGameRole.gameRoleId}`;
    const wanted = [path];
    // A saved life may need these rows from its first moment.
    if (game.mgrGameTimer.getDayOf(mgrGameRole.gameRoleId) && !mgrGameRole.laterDbs) wanted.push(LATER);
    else assets.later(() => mgrGameRole.fetchLater());
    game.mgrDirector.preloadRess(
      wanted.map((one) => ({ path: one, assetType: ASSET.text })),
      () => {
        mgrGameRole.cfgDbs = readTables(path);
        mgrGameRole.takeLater();
        done();
      },
    );
  }
  /** Resolves when all rows are there. A file that doesn't come is asked for again, for as long as it is `wanted`. */
  static async fetchLater(wanted?: () => boolean): Promise<void> {
    if (mgrGameRole.laterDbs) return;
    await new Promise<void>((came, failed) => {
      const take = (error: Error | null) => {
        mgrGameRole.takeLater();
        if (error) failed(error);
        else came();
      };
      assets.load(LATER, ASSET.text, take, wanted);
    });
  }
  /** Adds the rows of `LATER` to the current life, and keeps them for other lives. */
  private static takeLater(): void {
    if (mgrGameRole.laterDbs || !assets.cached(LATER, ASSET.text)) return;
    const later = readTables(LATER);
    mgrGameRole.laterDbs = later;
    if (mgrGameRole.gameRoleDbs) addRows(mgrGameRole.gameRoleDbs, later);
    if (!mgrGameRole.allCfg) return;
    const tables: TableSet = {};
    addRows(tables, later);
    mgrGameRole.handleAboutLottey(tables);
    addRows(mgrGameRole.allCfg, tables);
  }

  /**
   * Puts the tables of all lives and those of one life into a new set. If both have a table of the same name, the life's own is used. The rows are
   * shared by all sets.
   */
  static mergeDbs(common: TableSet, role: TableSet): TableSet {
    const merged: TableSet = {};
    addRows(merged, common);
    for (const name of Object.keys(common).filter((table) => Object.hasOwn(role, table))) {
      console.warn(`[警告] 存在相同的表 合并失败 dbName=[${name}]`);
      delete merged[name];
    }
    addRows(merged, role);
    return merged;
  }
  static resetAllCfgDbs(): void {
    const tables = mgrGameRole.mergeDbs(mgrGameRole.gameRoleDbs ?? {}, mgrGameRole.cfgDbs);
    addItemRows(tables);
    mgrGameRole.handleAboutLottey(tables);
    mgrGameRole.allCfg = tables;
    cfg.setAllDbs(tables);
  }
  /** Where the lottery is forbidden, replaces it in all texts by another prize. */
  static handleAboutLottey(tables: TableSet): void {
    if (game.mgrLottery.isCopCloseLottery()) replaceLottery(tables);
  }

  /** Starts the current slot: its tables, then its managers. */
  static startConfigAddManagers(): void {
    try {
      mgrGameRole.resetAllCfgDbs();
      Manager.loadAfterManagers();
    } catch (error) {
      report(error, String(error));
    }
  }

  /** Lets every manager read its own record, then starts them, because some need others. A manager that fails never overwrites its record. */
  static loadRoleManagers(): void {
    // Ends everything that the managers began for the last game, even if the same slot starts again.
    slot.leave();
    const started = roleManagers().filter((manager) => attempt(manager, 'onLoad'));
    for (const manager of started) attempt(manager, 'onStart');
  }

  static getRoleRes(key: string, role = mgrGameRole.gameRoleId): string | undefined {
    const row = cfg.get_game_role_dif_res_db(key);
    return role === 1 ? row?.role1 : role === 2 ? row?.role2 : undefined;
  }

  // ——— the title screen

  /** 元 in any slot, whose managers needn't be loaded. `life`: another record of that slot. */
  static getSavedGold(slot: number, life: Record<string, unknown> = game.mgrRecord.rolePart(slot)): number {
    const { itemDatas } = inShape(life[roleKey('mgrItems', slot)], emptyRecord());
    return countOf(itemDatas[ItemConst.ITEM_ID_GOLD] ?? []);
  }

  static setBackgroundId(itemId: number): void {
    mgrGameRole.record.backgroundId = itemId;
    mgrGameRole.saveRecord();
    game.mgrTip.showMsgTip('背景更换成功!');
  }
  static getBackgroundId(): number {
    return mgrGameRole.record.backgroundId;
  }
  /** Version whose notices the player has seen. */
  static get curVersionId(): string {
    return mgrGameRole.record.__curVersionId;
  }
  static set curVersionId(id: string) {
    mgrGameRole.record.__curVersionId = id;
    mgrGameRole.saveRecord();
  }
}

function report(error: unknown, message: string): void {
  console.error(message, error);
  game.mgrSdk.statisCommonEvent(99999, '', '', `${TimeVersion.time}启动配置报错`, message, game.mgrGameTimer.outputCurRecord());
}

function attempt(manager: typeof GameManager, step: 'onLoad' | 'onStart'): boolean {
  try {
    manager.bLoadFailed = false;
    manager[step]();
    return true;
  } catch (error) {
    manager.bLoadFailed = true;
    report(error, `${manager.RECORD_KEY} failed in ${step}: ${String(error)}`);
    return false;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGameRole: typeof mgrGameRole;
  }
}
