import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { E_JOB_ID, play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { random } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { learnFromShift } from './playMethods';

/** The result so far of a shift for the town. It is saved during the shift, so that nothing is lost if the page closes. */
export const freshShift = {
  playMethodId: 0,
  /** Delivered bricks by kind. They are in the bag already. */
  moved: mapOf(0),
  /** 元 for filled baskets that are still to be paid. */
  money: 0,
  /** Gift boxes from the site that aren't opened yet. */
  boxes: 0,
  cleanValue: 0,
  /** The part of `cleanValue` that came from double pay. */
  doubled: 0,
  cleanCount: 0,
  /** Progress of each house, 0 to 1, before its first mud was washed away. */
  before: mapOf(0),
  /** Share of the shift for which the player stayed, 0 to 1: only that costs hours and strength. */
  worked: 1,
};
export type TownShift = typeof freshShift;
/** An item that a shift for the town has brought. */
export interface Reward {
  itemId: number;
  amount: number;
}

export type Amounts = Readonly<Record<number, number>>;
/** The data for the last screen of a shift. */
export interface TownRun {
  playMethodId: number;
  /** Share of the shift for which the player stayed; undefined: all of it. */
  worked?: number;
  addExp: number;
  /** Things that are in the bag already. */
  rewards: Reward[];
  cleanValue?: number;
  /** The part of `cleanValue` that came from double pay. */
  doubled?: number;
  cleanCount?: number;
  /** Progress of each house before the player washed at its door. */
  before?: Amounts;
  movedBrickInfos?: Amounts;
  movedSteelInfos?: Amounts;
  movedWoodInfos?: Amounts;
  fishAmount?: number;
}

/** `BRICKS` plus the kind of a brick is its item id. */
const BRICKS = 10_002_114;

export const keepShift = (shift: Partial<TownShift>): void => game.mgrShift.keep('mgrCataclysm2', { ...freshShift, ...shift });

/** Pays the shift, once, and returns what the last screen shows. */
export function bookShift(shift: TownShift): TownRun {
  game.mgrShift.close('mgrCataclysm2');
  return {
    ...(shift.playMethodId === play_method.clean ? bookMud(shift) : bookBricks(shift)),
    playMethodId: shift.playMethodId,
    worked: shift.worked,
  };
}
export const settleShift = (shift: TownShift): unknown => game.mgrDirector.openDialog('vWorkEndDialog', bookShift(shift));

/** Pays a wage for the town on the spot, and adds it to what the last screen shows. */
export function payOut<T extends Reward>(rewards: T[], money: number): (T | Reward)[] {
  if (money <= 0) return rewards;
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, money, PAID_FOR.rebuilding);
  return [...rewards, { itemId: ItemConst.ITEM_ID_GOLD, amount: money }];
}

function bookMud({ cleanValue, doubled, cleanCount, before, worked }: TownShift): Omit<TownRun, 'playMethodId'> {
  game.mgrTask.commitData('MSG_FINISH_CLEAN_STREET', 1);
  const value = Math.round(cleanValue);
  if (value > 0) {
    game.mgrJob.finishedWork();
    tellFestivals({ workId: WORK.washing, bWell: true });
  }
  const done = 0.2 * value;
  // For a whole shift the experience is rounded up.
  const addExp = learnFromShift(play_method.clean, 'cleam_buff1', done, Math.ceil(done + 5) - done, worked);
  // The table gives the finds of a whole shift. For a shorter shift a part of them is given. Fractions are rounded at random, so that many short
  // shifts bring as much as a long one.
  const pace = Math.round(value / worked);
  const band = Object.values(cfg.get_clean_street_reward_db_map()).findLast(({ cleanValueRange: [from, to] }) => from <= pace && pace <= to);
  const found = band && value > 0 ? game.mgrDrop.drop(band.rewardDropId) : [];
  const rewards = found.map(({ itemId, amount }) => ({ itemId, amount: Math.floor(amount * worked + random()) })).filter(({ amount }) => amount > 0);
  for (const { itemId, amount } of rewards) game.mgrBag.addItemAmount(itemId, amount, '');
  return { addExp, rewards: payOut(rewards, value), cleanValue, doubled, cleanCount, before };
}
function bookBricks({ moved, money, boxes, worked }: TownShift): Omit<TownRun, 'playMethodId'> {
  const count = Object.values(moved).reduce((sum, amount) => sum + amount, 0);
  if (count > 0) {
    // Bricks for the town also count for tasks that ask for a shift with bricks.
    game.mgrTask.commitData('MSG_FINISH_JOB', 1, String(E_JOB_ID.moveBrick));
    game.mgrJob.finishedWork();
    tellFestivals({ workId: WORK.bricks, bWell: true });
  }
  const addExp = learnFromShift(play_method.moveBrick, 'move_brick_buff3', 0.8 * count, 5, worked);
  const rewards = Object.entries(moved).map(([kind, amount]) => ({ itemId: BRICKS + Number(kind), amount }));
  const dropId = cfg.get_play_method_db(play_method.moveBrick)?.dropId ?? 0;
  for (let i = 0; i < boxes; i++)
    for (const found of game.mgrDrop.drop(dropId)) {
      game.mgrBag.addItemAmount(found.itemId, found.amount, '');
      rewards.push(found);
    }
  return { addExp, rewards: payOut(rewards, money), movedBrickInfos: { ...moved } };
}
