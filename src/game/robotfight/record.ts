import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import type { BagGridState, HappyFightBaseConfigRow, PropLevelRow } from './rows';

export interface FightProp {
  propId: number;
  level: number;
}
/** A robot as it enters the ring. */
export interface RobotData {
  /** The owner's nickname, already decoded; empty for the player's own robot and for the game's. */
  base64Name: string;
  robotId: number;
  robotLevel: number;
  props: FightProp[];
}
export interface BagCell {
  state: BagGridState;
  /** The prop on this cell; 0 for none. Worked out from `propPutBagGrid`. */
  propId: number;
}

export const newRecord = () => ({
  /** 0 for none yet. */
  robotId: 0,
  robotLevel: 1,
  robotExp: 0,
  /** Level of each prop, 1 at first. */
  haveProps: mapOf(1),
  receivedRobotLevelRewardIds: listOf(0),
  rankLevel: 1,
  /**
   * Game days, counted from 1: when tasks and food orders were last renewed. `lastTrainTime` and `lastRankExpTime` say it of training and rank
   * experience.
   */
  lastDayRefreshTime: 0,
  /** By floor: how often the player has won there. */
  towerPassInfo: mapOf(0),
  /** By row and column, both counted from 1 with the lowest row first. */
  bagGridInfos: mapOf(mapOf<BagCell>({ state: 1, propId: 0 })),
  /** By prop: the cell on which its first cell lies. */
  propPutBagGrid: mapOf({ gridX: 0, gridY: 0 }),
  supplyUsedIds: listOf(0),
  supplyCurIds: listOf(0),
  supplyDoubleCount: 0,
  accumulateNum: 0,
  accumulateTakedArr: listOf(0),
  restTrainCount: 0,
  lastTrainTime: 0,
  restRankExpCount: 0,
  lastRankExpTime: 0,
  bFirstTip: false,
});

export type ByLevel<Row> = Record<number, Record<number, Row>>;

/** The state that all rules of the robots share. `mgrHappyFight` sets it anew whenever a life is loaded. */
export const hall = {
  record: newRecord(),
  /** Last change of the rank: 1 up, 2 down, 0 none yet. */
  lastLevelChange: 0 as 0 | 1 | 2,
};

export const fileByLevel = <Row extends { level: number }>(rows: readonly Row[], key: (row: Row) => number): ByLevel<Row> => {
  const filed: ByLevel<Row> = {};
  for (const row of rows) (filed[key(row)] ??= {})[row.level] = row;
  return filed;
};
export const byProp = <Row extends PropLevelRow>(rows: Record<string, Row>): ByLevel<Row> => fileByLevel(Object.values(rows), ({ propId }) => propId);

export const baseConfig = (): HappyFightBaseConfigRow => cfg.get_happy_fight_base_config_db(1)!;
/** Saves the record. Called after each change of it. */
export const keep = (): void => game.mgrHappyFight.saveRecord();
