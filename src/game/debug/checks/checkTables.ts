/*
 * Runs the table checks one after another over the same reader and turns their findings into
 * console lines and a boolean. The order of calls counts: configCheckInit precedes all checks,
 * configCheckStart names the heading before a check reports, and isHaveConfigError is asked last.
 */
import { cfg } from '@/cfg';
import { ASSET } from '@/engine/assets';
import { game } from '@/zvframework/game';
import { petLevels, ranchAnimals } from './animals';
import type { Row, TableCheck, TableReader } from './check';
import { forecast } from './forecast';
import { radioNews, robotTower } from './shows';
import { bargains, rawStones, stoneFlaws } from './stones';
import { brickStages, dragonBoat, producerEvents } from './work';

/**
 * This is also the order of the reported lines, which the tests compare.
 */
const checks: readonly TableCheck[] = [
  forecast,
  brickStages,
  producerEvents,
  petLevels,
  dragonBoat,
  ranchAnimals,
  rawStones,
  stoneFlaws,
  bargains,
  radioNews,
  robotTower,
];

/** Reads the tables of the current life. */
const asPlayed: TableReader = {
  // The id becomes a text key, so 7 and '7' find the same row.
  row: (table, id) => cfg.getDb(table)[String(id)] as Row | undefined,
  rows: (table) => Object.values(cfg.getDb(table)) as Row[],
};

/** Checks all tables, reports faults in the console and returns whether there were none. Missing pictures and screens are reported by the loader. */
export function checkTables({ row, rows }: TableReader = asPlayed): boolean {
  const { mgrDebug, mgrDirector } = game;
  mgrDebug.configCheckInit();
  // Since run is taken out of its object, a check can't rely on `this`.
  for (const { heading, run } of checks) {
    mgrDebug.configCheckStart(heading);
    run({
      row,
      rows,
      report: (line) => mgrDebug.configCheckOutput(line),
      request: (picture) => mgrDirector.loadRes(String(picture), ASSET.spriteFrame, () => {}),
    });
  }
  mgrDirector.loadRes('cfg/prefabs', ASSET.json, (_error, prefabs) => {
    for (const path of (prefabs?.data ?? []) as string[]) mgrDirector.loadRes(path, ASSET.prefab, () => {});
  });
  // Nothing here waits for the loads, so a callback that comes later can't change the result.
  const wrong = mgrDebug.isHaveConfigError();
  if (wrong) console.log('%c配置检查完成!请处理所有的错误!', 'color: #ff0000');
  else console.log('%c配置检查完成!没有错误!', 'color: #00f000');
  return !wrong;
}
