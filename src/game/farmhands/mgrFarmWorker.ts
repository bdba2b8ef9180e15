/*
 * Puts together the manager of the farm workers: a class with the life cycle, to which the
 * functions of the neighbouring modules are added as static members. The state isn't kept in the
 * class but in `hands`, which those modules can share. On load, the state of the previous life is
 * cleared, the lookups are built from the tables and the record is read. On start, the record is
 * repaired, and only then does passing time begin to move the work along.
 */
import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import * as atBed from './atBed';
import * as codes from './codes';
import * as draw from './draw';
import * as fields from './fields';
import { freshField, freshRecord, freshWarden, type HandsRecord, hands, mendWareHouses, PLACES } from './record';
import * as staff from './staff';
import * as supplies from './supplies';
import * as talents from './talents';
import * as warehouse from './warehouse';
import * as work from './work';
import { FieldWork } from './world/FieldWork';

/**
 * The exports of the other modules are assigned onto this class. None of them may have the name of
 * a getter here, because assigning to a property without a setter throws. Where two modules export
 * the same name, the later one in the list wins.
 */
class FarmHands extends GameManager {
  static override readonly RECORD_KEY = 'mgrFarmWorker_v3';
  static readonly verbs: VerbsOf<'farmhands.join'> = {
    'farmhands.join': {
      run: ({ workers }) => {
        for (const workerId of workers) staff.addNewWorker(workerId);
        // After the loop, so that the saved record holds all workers of the list.
        hands.save();
      },
    },
  };

  /**
   * These are getters because loading replaces `hands.record` and the lookups; a value copied once
   * would go stale.
   */
  static get curWardenId(): number {
    return hands.record.curWardenId;
  }
  static get poolDatas() {
    return hands.poolDatas;
  }
  static get talentConfigs() {
    return hands.talentConfigs;
  }
  static get workerStarCfgs() {
    return hands.workerStarCfgs;
  }
  static get workerLevelCfgs() {
    return hands.workerLevelCfgs;
  }
  static get fragment2WorkerId() {
    return hands.fragment2WorkerId;
  }
  static get item2WorkerId() {
    return hands.item2WorkerId;
  }

  /** Creates the field work of an actor from another feature who can be hired for the fields. */
  static fieldWork(...who: ConstructorParameters<typeof FieldWork>): FieldWork {
    return new FieldWork(...who);
  }

  static override onLoad(): void {
    // Neither of these two is part of the record, so reading a save wouldn't reset them.
    hands.atWork.clear();
    hands.passed = 0;
    // Until this line `hands.save` does nothing. `saveRecord` doesn't use `this`, so it can be
    // passed on as a plain function.
    hands.save = FarmHands.saveRecord;
    FarmHands.rebuildCfg();
    FarmHands.loadRecord();
  }
  /** Runs in `onStart`, because the favour of the wardens is loaded by then. */
  static override onStart(): void {
    FarmHands.loadDefault();
    // Comes after the repair, so that the work starts from workers and fields that agree.
    game.mgrGameTimer.whileTimePasses(work.workThrough);
  }

  static loadRecord(): void {
    hands.record = mgrFarmWorker.read<HandsRecord>(freshRecord());
    // Turns 0 or a missing time into −1, which stands for a record that was never updated.
    hands.record.lastUpdateTime ||= -1;
  }
  static saveRecord(): void {
    mgrFarmWorker.save(hands.record);
  }
  static rebuildCfg(): void {
    // Makes a flat table searchable by two columns: a row for worker 301 at level 2 is found at
    // `[301][2]`. If two rows share both values, the later one stays.
    const byTwo = <Row>(rows: Record<number, Row>, first: keyof Row, second: keyof Row): Record<number, Record<number, Row>> => {
      const found: Record<number, Record<number, Row>> = {};
      for (const row of Object.values(rows)) (found[Number(row[first])] ??= {})[Number(row[second])] = row;
      return found;
    };
    const workers = Object.values(cfg.get_farm_worker_db_map());
    const pools: typeof hands.poolDatas = {};
    // A pool has several rows, which are kept in the order of the table.
    for (const row of Object.values(cfg.get_farm_worker_draw_pool_db_map())) (pools[row.poolId] ??= []).push(row);
    // Changes `hands` in place, because other modules hold the same object. Workers whose item id
    // is 0 are left out of the last two lookups, or they would all end up under the key 0.
    Object.assign(hands, {
      poolDatas: pools,
      workerStarCfgs: byTwo(cfg.get_farm_worker_upgrade_db_map(), 'workerId', 'starLevel'),
      workerLevelCfgs: byTwo(cfg.get_farm_worker_develop_db_map(), 'workerId', 'level'),
      talentConfigs: byTwo(cfg.get_farm_worker_talent_db_map(), 'talentId', 'level'),
      fragment2WorkerId: Object.fromEntries(workers.filter((one) => one.fragmentItemId).map(({ id, fragmentItemId }) => [fragmentItemId, id])),
      item2WorkerId: Object.fromEntries(workers.filter((one) => one.unlockItemId).map(({ id, unlockItemId }) => [unlockItemId, id])),
    });
  }

  /** Adds missing records of wardens and fields, and makes workers and fields agree on who works where. */
  static loadDefault(): void {
    const { allWardens, allWorkers, allFieldInfos } = hands.record;
    for (const { id } of Object.values(cfg.get_farm_warden_db_map()))
      allWardens[id] ??= freshWarden(id, staff.getWardenMaxWorkDuration(id), staff.getWardenMaxMood(id));
    // A warden who isn't in the tables counts as none.
    if (!cfg.get_farm_warden_db(hands.record.curWardenId)) hands.record.curWardenId = 0;
    for (const { id } of Object.values(cfg.get_farm_field_db_map())) allFieldInfos[id] ??= freshField(id);
    // The entries are listed before the loop begins, so deleting a worker doesn't disturb it.
    for (const [id, worker] of Object.entries(allWorkers)) {
      if (!cfg.get_farm_worker_db(id)) {
        delete allWorkers[Number(id)];
        continue;
      }
      // The key decides, not the stored id. It is set first because both limits below are looked
      // up by it.
      worker.id = Number(id);
      worker.startLevel = clamp(Math.floor(worker.startLevel), 1, staff.getMaxStarLevel(worker.id));
      worker.level = clamp(Math.floor(worker.level), 1, staff.getCurMaxLevel(worker.id));
    }
    // Runs after unknown workers are deleted, so that their ids no longer count as present.
    for (const [id, field] of Object.entries(allFieldInfos)) {
      field.id = Number(id);
      mendWareHouses(field);
      const seen = new Set<number>();
      // A place keeps its worker only if the worker names this field, too, and has no earlier
      // place on it. With worker 301 naming field 1, the places 301, 301, 777 become 301, 0, 0 if
      // 777 is unknown. Going through `PLACES` also gives each field exactly three places.
      field.workerIds = PLACES.map((place) => {
        const workerId = field.workerIds[place] ?? 0;
        const bHere = allWorkers[workerId]?.hireFields.includes(field.id) && !seen.has(workerId);
        seen.add(workerId);
        return bHere ? workerId : 0;
      });
    }
    // The other direction, which needs the mended places: fields 1, 1, 7 become just 1 if field 7
    // doesn't exist. The order stays, since the first field is the one taken first.
    for (const worker of Object.values(allWorkers))
      worker.hireFields = [...new Set(worker.hireFields)].filter((fieldId) => allFieldInfos[fieldId]?.workerIds.includes(worker.id));
    FarmHands.saveRecord();
  }
}

/** The workers on the player's fields. What each of these files exports is a part of the manager. */
export const mgrFarmWorker = Object.assign(FarmHands, {
  ...codes,
  ...atBed,
  ...fields,
  ...talents,
  ...staff,
  ...supplies,
  ...warehouse,
  ...work,
  ...draw,
});

/**
 * Gives the argument of `run` above its type.
 */
declare module '@/game/options/rows' {
  interface Verbs {
    'farmhands.join': { workers: number[] };
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrFarmWorker: typeof mgrFarmWorker;
  }
}
