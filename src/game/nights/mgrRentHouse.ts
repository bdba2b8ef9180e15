import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID, type ItemReason } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { onPage, wanderers } from '@/zvframework/leadTo';
import { clamp } from '@/zvframework/tools/data';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { drawRoom } from './ownRoom';
import { rentLook, sceneOf } from './roomLooks';

export const RENT_LOW = 1;
export const RENT_MID = 2;
export const RENT_HIGHT = 3;
export const RENT_CONFIG: Record<number, { price: number; name: string; statisId: ItemReason; desc: string }> = {
  [RENT_LOW]: { price: 625, name: '毛坯房', statisId: ITEM_REASON_DB_ID.emptyRoomRented, desc: '只有最基础的房子框架,但可以满足个人居住需求' },
  [RENT_MID]: { price: 1250, name: '温馨房', statisId: ITEM_REASON_DB_ID.warmRoomRented, desc: '拥有了一些生活所需设备,住在这心情也不会那么压抑' },
  [RENT_HIGHT]: { price: 2500, name: '豪华房', statisId: ITEM_REASON_DB_ID.fineRoomRented, desc: '豪华配置,设备齐全,住在这劳累一扫而光' },
};

/** Days for which a rent pays. */
export const MONTH = 30;
const VOUCHER_DAYS = 10;
/** The voucher for ten days in the simplest room. */
export const VOUCHER = 113_000_010;
/** Name of the place to which a step leads if the voucher in the bag fulfils it. */
const IN_BAG = 'roomVoucher';
const RENTED = '租房成功! 晚上有着落了!';
/** What is said first in each kind of room: by 小满, the sister's little brother, if he is there, or else by the player. */
const firstWords: Record<number, { role: string; NPCBrother: string }> = {
  [RENT_LOW]: { role: '门能锁。……再锁一遍，真好听。', NPCBrother: '姐，有门了。我试了，能开，也能关。' },
  [RENT_MID]: { role: '床垫先躺下的，我只是跟着。', NPCBrother: '姐，有窗帘！太阳进来得先敲门。' },
  [RENT_HIGHT]: { role: '有地毯，有一架子书。今晚先看看，再睡。', NPCBrother: '姐，有地毯！我走了七步，一步都没响。' },
};

/** Rooms that the player rents by the month. Each has its own last day. */
export class mgrRentHouse extends GameManager {
  static override readonly RECORD_KEY = 'mgrRentHouse';
  /** The day on which the month of each room began. */
  private static rentData: Record<number, number> = {};
  /** The value of `rentData` when a voucher was last used for the room. The last ten days of that month cost nothing. */
  private static given: Record<number, number> = {};
  /** Kinds of rooms in which `firstWords` have been said. */
  private static praised: number[] = [];

  static readonly verbs: VerbsOf<'room.prolong'> = {
    'room.prolong': {
      price: () => RENT_CONFIG[mgrRentHouse.getRentHoseId()]?.price ?? 0,
      run: () => void mgrRentHouse.rentHose(mgrRentHouse.getRentHoseId()),
    },
  };

  static override onLoad(): void {
    const { rentData, given, praised } = mgrRentHouse.read({ rentData: mapOf(0), given: mapOf(0), praised: listOf(0) });
    Object.assign(mgrRentHouse, { rentData, given, praised });
  }
  private static store(): void {
    mgrRentHouse.save({ rentData: mgrRentHouse.rentData, given: mgrRentHouse.given, praised: mgrRentHouse.praised });
  }
  private static get today(): number {
    return game.mgrGameTimer.getCurDayIndex();
  }

  /** Rents a room for a month, or prolongs it. */
  static rentHose(id: number): boolean {
    if (id <= 0) {
      Object.assign(mgrRentHouse, { rentData: {}, given: {} });
      mgrRentHouse.store();
      return true;
    }
    const { price, statisId } = RENT_CONFIG[id]!;
    if (!game.mgrBag.pay(price, statisId)) return game.mgrTip.refuse('金钱不足!');
    game.mgrTask.commitData('MSG_HOUSING_COST', price);
    const before = mgrRentHouse.getRentHoseId();
    mgrRentHouse.rentData[id] = mgrRentHouse.isRent(id) ? mgrRentHouse.rentData[id]! + MONTH : mgrRentHouse.today;
    game.mgrTask.commitData('MSG_RENT_HOUSE', mgrRentHouse.getRentHoseId());
    mgrRentHouse.tellRented(id, before);
    mgrRentHouse.store();
    game.mgrSdk.statisCommonEvent(50_004, String(mgrRentHouse.today));
    return true;
  }
  /** Rents a room for ten days, with a voucher. */
  static rentHoseByItem(id: number, itemId: number): void {
    if (id <= 0) {
      console.error('租房id错误');
      return;
    }
    if (game.mgrBag.getItemAmount(itemId) < 1) return;
    const before = mgrRentHouse.getRentHoseId();
    if (before > id) {
      game.mgrTip.showMsgTip(`${RENT_CONFIG[before]!.name}还能住${mgrRentHouse.getLeftRentDay()}天，住完再用，券先留着`);
      return;
    }
    game.mgrBag.addItemAmount(itemId, -1, RENT_CONFIG[id]!.statisId);
    const start = mgrRentHouse.isRent(id) ? mgrRentHouse.rentData[id]! : mgrRentHouse.today - MONTH;
    mgrRentHouse.rentData[id] = start + VOUCHER_DAYS;
    mgrRentHouse.given[id] = mgrRentHouse.rentData[id];
    mgrRentHouse.tellRented(id, before);
    mgrRentHouse.store();
  }
  /** Whether the player has a voucher for a room, and no rented room. */
  static hasVoucher(): boolean {
    return mgrRentHouse.getRentHoseId() === 0 && game.mgrBag.getItemAmount(VOUCHER) >= 1;
  }
  static readonly useVoucher = (): void => mgrRentHouse.rentHoseByItem(RENT_LOW, VOUCHER);
  /**
   * Returns where a step leads if the voucher fulfils it, because it asks for the simplest room or a bed for tonight; undefined for any other step.
   */
  static wayByVoucher(taskId: number): string | undefined {
    const { exeMsg, exeValue = 0 } = cfg.get_base_task_db(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0) ?? {};
    const bServes = exeMsg === 'MSG_RENT_HOUSE' ? exeValue <= RENT_LOW : exeMsg === 'MSG_SELECT_HOTEL' && !game.mgrNight.hasBed();
    return bServes && mgrRentHouse.hasVoucher() && game.mgrPlot.isTaskExecuting(taskId) ? IN_BAG : undefined;
  }
  /** Tells the player about the new room. */
  private static tellRented(id: number, before: number): void {
    const { name } = RENT_CONFIG[id]!;
    if (!before) game.mgrTip.showMsgTip(RENTED);
    else if (id > before) game.mgrTip.showMsgTip(`${name}租好了！今晚就搬进去!`);
    else game.mgrTip.showMsgTip(`${name}租好了！还有${mgrRentHouse.getLeftRentDay(id)}天!`);
  }
  /** Returns what is said first in the present room, once for each kind of room. */
  static takeFirstWords(id: number): { who: 'role' | 'NPCBrother'; says: string } | undefined {
    if (mgrRentHouse.praised.includes(id) || !firstWords[id]) return undefined;
    mgrRentHouse.praised.push(id);
    mgrRentHouse.store();
    const who = game.mgrBrother.isWithHer() ? 'NPCBrother' : 'role';
    return { who, says: firstWords[id][who] };
  }

  static getRentConsume(id: number): number {
    return RENT_CONFIG[id]!.price;
  }
  static getLeftRentDay(id = mgrRentHouse.getRentHoseId()): number {
    const start = mgrRentHouse.rentData[id];
    return start === undefined ? 0 : Math.max(0, MONTH - (mgrRentHouse.today - start));
  }
  /** Days left that the player has paid for, and not a voucher. */
  static getPaidDaysLeft(id: number): number {
    const givenUntil = (mgrRentHouse.given[id] ?? Number.NEGATIVE_INFINITY) + MONTH;
    return mgrRentHouse.getLeftRentDay(id) - clamp(givenUntil - mgrRentHouse.today, 0, VOUCHER_DAYS);
  }
  /** Whether the rent of all the player's rooms ends tonight. */
  static isLastNight(): boolean {
    return Math.max(...Object.keys(RENT_CONFIG).map((id) => mgrRentHouse.getLeftRentDay(Number(id)))) === 1;
  }
  /** 元 that the player has paid for rooms whose month begins today. */
  static getRentPaidToday(): number {
    const begun = Object.keys(mgrRentHouse.rentData).filter((id) => mgrRentHouse.rentData[Number(id)] === mgrRentHouse.today);
    return begun.reduce((sum, id) => sum + mgrRentHouse.getRentConsume(Number(id)), 0);
  }
  static isRent(id: number): boolean {
    return mgrRentHouse.getLeftRentDay(id) > 0;
  }
  /** The picture of the present room by day: `scene/<name>`. */
  static getRoomByDay(): string {
    return `${sceneOf(rentLook)}Day`;
  }
  /** Draws the present room by day, with the things that the player has brought into it. */
  static readonly drawRoom = drawRoom;
  /** Id of the best rented room, or 0. */
  static getRentHoseId(): number {
    return [RENT_HIGHT, RENT_MID, RENT_LOW].find((id) => mgrRentHouse.isRent(id)) ?? 0;
  }
}

wanderers[IN_BAG] = onPage('vBagDialog', 'BuildingRentedhouse', { itemId: VOUCHER });

declare module '@/game/options/rows' {
  interface Verbs {
    /** Prolongs the present room by a month. */
    'room.prolong': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrRentHouse: typeof mgrRentHouse;
  }
}
