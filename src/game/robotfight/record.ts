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
  /** What lies on it, worked out from where the props are; 0 is nothing. */
  propId: number;
}

export const newRecord = () => ({
  /** 0: none yet. */
  robotId: 0,
  robotLevel: 1,
  robotExp: 0,
  /** Prop → its level, 1 at first. */
  haveProps: mapOf(1),
  receivedRobotLevelRewardIds: listOf(0),
  rankLevel: 1,
  /** Game days on which tasks and supply, training, and lessons of the ladder were last as new. */
  lastDayRefreshTime: 0,
  /** Floor → how often somebody was beaten there. */
  towerPassInfo: mapOf(0),
  /** Row → column → cell, both from 1, the lowest row first. */
  bagGridInfos: mapOf(mapOf<BagCell>({ state: 1, propId: 0 })),
  /** Prop → the cell on which its own first cell lies. */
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

/** What all rules of the robots change. `mgrHappyFight` sets it afresh whenever a life is loaded. */
export const hall = {
  record: newRecord(),
  /** 1 up, 2 down, 0 not yet moved. */
  lastLevelChange: 0 as 0 | 1 | 2,
};

export const fileByLevel = <Row extends { level: number }>(rows: readonly Row[], key: (row: Row) => number): ByLevel<Row> => {
  const filed: ByLevel<Row> = {};
  for (const row of rows) (filed[key(row)] ??= {})[row.level] = row;
  return filed;
};
export const byProp = <Row extends PropLevelRow>(rows: Record<string, Row>): ByLevel<Row> => fileByLevel(Object.values(rows), ({ propId }) => propId);

export const baseConfig = (): HappyFightBaseConfigRow => cfg.get_happy_fight_base_config_db(1)!;
/** After each change of the record. */
export const keep = (): void => game.mgrHappyFight.saveRecord();

/** Says why not, where somebody listens. */
