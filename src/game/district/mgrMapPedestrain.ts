import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomArr } from '@/zvframework/tools/random';
import { listOf } from '@/zvframework/tools/shape';
import { MINUTE } from '@/zvframework/tools/time';

/** Visitors who stroll through the new district. More of them come the more prosperous it is. */
export class mgrMapPedestrain extends GameManager {
  static override readonly RECORD_KEY = 'mgrMapPedestrain';
  /** Rows of `pedestrain_new_map_db` of the visitors who are in the district now. */
  private static persons: number[] = [];
  /** Seconds since the last visitor came. */
  private static since = 0;

  static override onLoad(): void {
    const { persons } = mgrMapPedestrain.read({ persons: listOf(0) });
    mgrMapPedestrain.persons = [...new Set(persons)].filter((id) => cfg.get_pedestrain_new_map_db(id));
    mgrMapPedestrain.since = 0;
  }
  private static saveRecord(): void {
    mgrMapPedestrain.save({ persons: mgrMapPedestrain.persons });
  }
  static getPersons(): readonly number[] {
    return mgrMapPedestrain.persons;
  }

  static tryUpdate(dt: number): void {
    if (!game.mgrMapBuild.isOpenNewMap()) return;
    for (const id of game.mgrMapEvent.fightNpcIds) if (!mgrMapPedestrain.persons.includes(id)) mgrMapPedestrain.tryCreateNewPerson(id);
    mgrMapPedestrain.since += dt;
    if (mgrMapPedestrain.since >= mgrMapPedestrain.getCreateSpace()) mgrMapPedestrain.tryCreateNewPerson();
  }
  static getCreateSpace(): number {
    const prosperity = game.mgrMapBuild.getProsperity();
    const reached = Object.values(cfg.get_build_map_walkers_map()).filter(({ prosperous }) => prosperous <= prosperity);
    return MINUTE / (reached.at(-1)?.walkerCount ?? 1);
  }

  /** Sends a visitor into the district. `wanted`: their row, or 0 for any who isn't there yet. */
  static tryCreateNewPerson(wanted = 0): void {
    const { persons } = mgrMapPedestrain;
    const id = wanted || randomArr(Object.values(cfg.get_pedestrain_new_map_db_map()).flatMap((row) => (persons.includes(row.id) ? [] : row.id)));
    if (!id) return;
    const row = cfg.get_pedestrain_new_map_db(id);
    if (!row) {
      console.error(`tryCreateNewPerson data is null, id${id}`);
      return;
    }
    if (persons.includes(id)) return;
    persons.push(id);
    mgrMapPedestrain.saveRecord();
    mgrMapPedestrain.since = 0;
    const start = game.mgrGame.getPathPointData(row.pathPoints[0]!);
    if (start) game.mgrGame.setPedestrainInfo(id, start.x, start.y);
    MsgHandler.sendMsg('MSG_NEW_MAP_PEDESTRAIN_ADD', id);
  }
  /** Removes a visitor who has left. */
  static destroyPerson(id: number): void {
    if (!mgrMapPedestrain.persons.includes(id)) return;
    mgrMapPedestrain.persons = mgrMapPedestrain.persons.filter((other) => other !== id);
    mgrMapPedestrain.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrMapPedestrain: typeof mgrMapPedestrain;
  }
}
