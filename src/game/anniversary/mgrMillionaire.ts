import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { random, randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { type GridType, millionaire_grid_type, ring } from './board';
import type { MillionaireBaseConfigRow } from './rows';

export const move_type = { run: 1, jump: 2 } as const;
export interface Onward {
  type: (typeof move_type)[keyof typeof move_type];
  pathGridIds: number[];
}
export interface GridInfo {
  type: GridType;
  itemId: number;
  amount: number;
  moveStep: number;
  transmitId: number;
}
const TICKET = ItemConst.ITEM_ID_ANNIVERSARY_WORK_TICKET;
const { none, item, move, transmit } = millionaire_grid_type;
/** 元 on a square when the tables give no item for it. */
const MONEY = 100;
const FACES = 6;

const grids = () => mapOf<GridInfo>({ type: none, itemId: 0, amount: 0, moveStep: 0, transmitId: 0 });
const fresh = () => ({
  millionaireGridInfo: grids(),
  roleGridId: 1,
  bCanAdRoll: false,
  /** The two dice of a paid throw, until the player has chosen one. */
  thrownDice: listOf(0),
});

/** The dice board of 永兴节. A move is settled as soon as the player chooses a die; the screen then shows it step by step. */
export class mgrMillionaire extends GameManager {
  static override readonly RECORD_KEY = 'mgrMillionaire';
  private static record = fresh();
  /** Copy of the record for the screen, which shows the move later than it is settled. */
  private static millionaireGridInfo_temp = grids();
  private static roleGridId_temp = 1;

  static override onLoad(): void {
    mgrMillionaire.loadRecord();
    mgrMillionaire.resetMillionaireGridInfo_temp();
  }
  static override onStart(): void {
    mgrMillionaire.loadDefault();
  }
  static loadRecord(): void {
    const record = mgrMillionaire.read(fresh());
    // A square outside the ring would make it longer than the board that players see.
    for (const id of Object.keys(record.millionaireGridInfo)) if (!ring[Number(id) - 1]) delete record.millionaireGridInfo[id];
    if (!ring[record.roleGridId - 1]) record.roleGridId = 1;
    mgrMillionaire.record = record;
  }
  static saveRecord(): void {
    mgrMillionaire.save(mgrMillionaire.record);
  }
  /** Reports doors that have no partner, or more than one. */
  static loadDefault(): void {
    const doors = new Map<number, number>();
    for (const { type, transmitId } of Object.values(mgrMillionaire.record.millionaireGridInfo))
      if (type === transmit) doors.set(transmitId, (doors.get(transmitId) ?? 0) + 1);
    for (const [id, count] of doors) if (count !== 2) game.mgrTip.showMsgTip(`大富翁出错!id为${id}的传送门数量为${count}`);
  }
  static get baseConfig(): MillionaireBaseConfigRow {
    return cfg.get_millionaire_base_config_db(1)!;
  }

  // ——— squares of the board

  static isCanGridChangeType(type: GridType): boolean {
    return type === none || type === item;
  }
  static getMillionaireGridInfo(gridId: number): GridInfo | undefined {
    return mgrMillionaire.record.millionaireGridInfo[gridId];
  }
  static getMillionaireGridInfo_temp(gridId: number): GridInfo | undefined {
    return mgrMillionaire.millionaireGridInfo_temp[gridId];
  }
  static getMaxGridId(): number {
    return Math.max(0, ...Object.keys(mgrMillionaire.record.millionaireGridInfo).map(Number));
  }
  /** Keeps a square that has changed in play, and updates one whose fixed kind is no longer the same. */
  static tryInitMillionaireGridInfo(gridId: number, type: GridType, moveStep: number, doorGroupId: number): void {
    const known = mgrMillionaire.getMillionaireGridInfo(gridId);
    if (!known || (!mgrMillionaire.isCanGridChangeType(type) && known.type !== type))
      mgrMillionaire.generateMillionaireGridInfo(gridId, type, moveStep, doorGroupId);
  }
  static generateMillionaireGridInfo(gridId: number, type: GridType, moveStep: number, doorGroupId: number): void {
    const thing = type === item ? mgrMillionaire.drawThing() : { itemId: 0, amount: 0 };
    mgrMillionaire.record.millionaireGridInfo[gridId] = { type, ...thing, moveStep, transmitId: doorGroupId };
    mgrMillionaire.saveRecord();
  }
  private static drawThing(): { itemId: number; amount: number } {
    const { millionaireDropId1, millionaireDropId2 } = mgrMillionaire.baseConfig;
    const found = game.mgrDrop.drop(millionaireDropId1)[0] ?? game.mgrDrop.drop(millionaireDropId2)[0];
    if (found) return { itemId: found.itemId, amount: found.amount };
    game.mgrTip.showMsgTip('暂未配置大富翁掉落!用100货币代替');
    return { itemId: ItemConst.ITEM_ID_GOLD, amount: MONEY };
  }
  static randomGenerateItemGrid(): void {
    const free = Object.entries(mgrMillionaire.record.millionaireGridInfo).filter(([, { type }]) => type === none);
    const chosen = randomOne(free);
    if (chosen) mgrMillionaire.generateMillionaireGridInfo(Number(chosen[0]), item, 0, 0);
  }
  /** Returns the other door; 0 if it has none, undefined if this square is no door. */
  static getTransmitAnotherGridId(gridId: number): number | undefined {
    const here = mgrMillionaire.getMillionaireGridInfo(gridId);
    if (here?.type !== transmit) return undefined;
    const other = Object.entries(mgrMillionaire.record.millionaireGridInfo).find(
      ([id, { type, transmitId }]) => Number(id) !== gridId && type === transmit && transmitId === here.transmitId,
    );
    return other ? Number(other[0]) : 0;
  }

  // ——— throwing the die and moving

  static getRoleGridId(): number {
    return mgrMillionaire.record.roleGridId;
  }
  static isCanAdRoll(): boolean {
    return mgrMillionaire.record.bCanAdRoll;
  }
  static setAdRoll(bCan: boolean): void {
    mgrMillionaire.record.bCanAdRoll = bCan;
    mgrMillionaire.saveRecord();
  }
  /** Pays the tickets for a throw. Returns false if the player has too few. */
  static tryRollDice(): boolean {
    const { costTicketNum } = mgrMillionaire.baseConfig;
    if (game.mgrBag.getItemAmount(TICKET) < costTicketNum) return game.mgrTip.refuse('打工券数量不足！');
    game.mgrBag.addItemAmount(TICKET, -costTicketNum, '');
    return true;
  }
  /** Returns the two dice of which the player chooses one, or nothing if none are thrown. */
  static getThrownDice(): readonly number[] {
    const { thrownDice } = mgrMillionaire.record;
    return thrownDice.length === 2 && thrownDice.every((die) => die >= 1 && die <= FACES) ? thrownDice : [];
  }
  static throwDice(): readonly number[] {
    if (mgrMillionaire.getThrownDice().length === 0 && mgrMillionaire.tryRollDice()) {
      mgrMillionaire.record.thrownDice = [random(1, FACES), random(1, FACES)];
      mgrMillionaire.saveRecord();
    }
    return mgrMillionaire.getThrownDice();
  }
  /** Moves the player by the chosen die. Returns false if no die shows this number. */
  static chooseDie(value: number): boolean {
    if (!mgrMillionaire.getThrownDice().includes(value)) return false;
    mgrMillionaire.record.thrownDice = [];
    mgrMillionaire.roleMoveStep_data(value);
    game.mgrTask.commitData('MSG_ANNIVERSARY_ROLL', 1);
    return true;
  }
  /** Moves the player by a number of their choice, once for a video. */
  static useAdRoll(value: number): boolean {
    if (!mgrMillionaire.record.bCanAdRoll) return false;
    mgrMillionaire.record.bCanAdRoll = false;
    mgrMillionaire.roleMoveStep_data(value);
    return true;
  }

  /** Returns the square that many steps away. `bRound`: the way passes the start. */
  private static walk(from: number, steps: number): { to: number; bRound: boolean } {
    const length = mgrMillionaire.getMaxGridId();
    const to = from + steps;
    if (to > length) return { to: to - length, bRound: true };
    if (to < 1) return { to: to + length, bRound: true };
    return { to, bRound: false };
  }
  /** `left`: brooms that may still move the player in this throw. It ends a ring that has nothing but brooms. */
  static roleMoveStep_data(steps: number, left = mgrMillionaire.getMaxGridId()): void {
    const { record } = mgrMillionaire;
    const { to, bRound } = mgrMillionaire.walk(record.roleGridId, steps);
    record.roleGridId = to;
    if (bRound) record.bCanAdRoll = true;
    mgrMillionaire.triggerGridEvent_data(left);
    mgrMillionaire.saveRecord();
  }
  private static triggerGridEvent_data(left: number): void {
    const { record } = mgrMillionaire;
    const here = mgrMillionaire.getMillionaireGridInfo(record.roleGridId);
    if (here?.type === item) {
      game.mgrBag.addItemAmount(here.itemId, here.amount, '');
      // First lays out the next gift, so that it can't appear where the player stands.
      mgrMillionaire.randomGenerateItemGrid();
      mgrMillionaire.generateMillionaireGridInfo(record.roleGridId, none, 0, 0);
    } else if (here?.type === move && left > 0) mgrMillionaire.roleMoveStep_data(here.moveStep, left - 1);
    else if (here?.type === transmit) record.roleGridId = mgrMillionaire.getTransmitAnotherGridId(record.roleGridId) || record.roleGridId;
  }

  // ——— the board as the screen shows it

  static resetMillionaireGridInfo_temp(): void {
    mgrMillionaire.millionaireGridInfo_temp = structuredClone(mgrMillionaire.record.millionaireGridInfo);
    mgrMillionaire.roleGridId_temp = mgrMillionaire.record.roleGridId;
  }
  /** Returns the squares on the way, in order. */
  static roleMoveStep_view(steps: number): number[] {
    return Array.from({ length: Math.abs(steps) }, () => {
      mgrMillionaire.roleGridId_temp = mgrMillionaire.walk(mgrMillionaire.roleGridId_temp, Math.sign(steps)).to;
      return mgrMillionaire.roleGridId_temp;
    });
  }
  /** Returns the move that follows from the square where the player has arrived. `landed`: called with the gift that lay there. */
  static triggerGridEvent_view(landed: (thing: GridInfo) => void): Onward | undefined {
    const here = mgrMillionaire.getMillionaireGridInfo_temp(mgrMillionaire.roleGridId_temp);
    if (here?.type === item) landed(here);
    if (here?.type === move) return { type: move_type.run, pathGridIds: mgrMillionaire.roleMoveStep_view(here.moveStep) };
    const other = here?.type === transmit && mgrMillionaire.getTransmitAnotherGridId(mgrMillionaire.roleGridId_temp);
    return other ? { type: move_type.jump, pathGridIds: [other] } : undefined;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrMillionaire: typeof mgrMillionaire;
  }
}
