import { cfg } from '@/cfg';
import type { ItemReason } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { nearest, wanderers } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { surpriseIn } from './surprises';

type GarbageType = (typeof GARBAGE_TYPE)[keyof typeof GARBAGE_TYPE];

/** The fields of saved litter. An entry without a place or an item is dropped. */
const litter: Garbage = {
  x: 0,
  y: 0,
  itemId: 0,
  amount: 0,
  uuid: 0,
  qualityGuaranteeHour: -1,
  disappearDayIndex: null,
  type: 0,
  bTemp: false,
};

/** Something that lies on the ground and can be picked up. */
export interface Garbage {
  x: number;
  y: number;
  itemId: number;
  amount: number;
  uuid: number;
  /** Days for which the item keeps after it was picked up; −1 for ever. */
  qualityGuaranteeHour: number;
  /** Day on which the litter disappears; 0 or null: never. */
  disappearDayIndex: number | null;
  type: GarbageType;
  /** Whether the thing is a prop of a scene in the street. */
  bTemp: boolean;
}

/** Litter that 柴叔 buys. */
const SCRAP = [101, 102, 103, 104];
/** Building material that workers have lost, with the words that tell who needs it. */
const LOST: Readonly<Record<number, string>> = {
  104003301: '捡了留着，以后建材厂收',
  104003303: '捡了留着，以后建材厂收',
  104003310: '捡了留着，以后建材厂收',
  104003201: '修车用得上',
};
const CARDBOARD = 102;
/** Types of litter that passers-by and workers drop. A step that asks for litter leads to any of them. */
const STREET: readonly number[] = [GARBAGE_TYPE.simple, GARBAGE_TYPE.sand, GARBAGE_TYPE.stone];

/** Pieces of litter near the place of arrival in a new life. */
const ARRIVAL_LITTER = 5;
/** Map units from a corner to the litter beside it. */
const BESIDE = 50;

/** Everything that lies about in the town: litter, mushrooms, gifts from the sky. */
export class mgrGarbage extends GameManager {
  static override readonly RECORD_KEY = 'mgrGarbage';
  private static record = { garbages: {} as Record<string, Garbage>, UUID: 0, bChangeSand: false, told: [] as number[] };

  static override onLoad(): void {
    mgrGarbage.loadRecord();
    const here = '就在脚边，弯个腰';
    wanderers.litter = { where: () => mgrGarbage.wayToNext(SCRAP) ?? mgrGarbage.wayToNext(), gone: '街上刚扫过，过会儿再来捡', here };
    wanderers.cardboard = { where: () => mgrGarbage.wayToNext([CARDBOARD]), gone: '街上这会儿没有纸壳，过会儿再来', here };
  }
  /** Returns the nearest thing in the streets; with `itemIds`, the nearest of these. */
  private static wayToNext(itemIds?: readonly number[]): Point | undefined {
    const lying = mgrGarbage.all().filter((one) => STREET.includes(one.type) && !one.bTemp && (itemIds?.includes(one.itemId) ?? true));
    return nearest(lying.filter((one) => !MapData.getCurInArea(one)));
  }
  /** Called when the map is loaded. */
  static override onStart(): void {
    mgrGarbage.loadDefault();
  }
  static loadRecord(): void {
    mgrGarbage.record = mgrGarbage.read({ garbages: mapOf(litter), UUID: 0, bChangeSand: false, told: listOf(0) });
    for (const [uuid, garbage] of Object.entries(mgrGarbage.record.garbages)) garbage.uuid = Number(uuid);
  }
  static loadDefault(): void {
    if (mgrGarbage.record.UUID === 0) mgrGarbage.strewArrival();
    if (!mgrGarbage.record.bChangeSand) mgrGarbage.changeSand();
    mgrGarbage.clearGarbageInPath();
  }
  /** Puts litter at the corners nearest to the place of arrival, so that a new life finds something on its first walk. */
  private static strewArrival(): void {
    const { mgrGame } = game;
    const arrival = mgrGame.getPathPointData('role');
    if (!arrival) return;
    const walks = Object.values(cfg.get_pedestrain_db_map()).filter(({ type }) => type === 'simple');
    const corners = [...new Set(walks.flatMap(({ pathPoints }) => pathPoints))].flatMap((name) => mgrGame.getPathPointData(name) ?? []);
    const things = walks.flatMap(({ throwGarbageItems }) => throwGarbageItems);
    const near = corners.sort((a, b) => pDistance(a, arrival) - pDistance(b, arrival)).slice(0, ARRIVAL_LITTER);
    for (const [i, { x, y }] of near.entries()) {
      const [itemId, amount] = things[i % things.length]!;
      mgrGarbage.addGarbage(x + BESIDE, y, itemId, amount, -1, null);
    }
  }
  /** For old saves, in which sand carriers had no rounds: removes their sand once and sends them back to the start. */
  private static changeSand(): void {
    cfg.forDb_pedestrain_db((_id, { id, type, pathPoints }) => {
      const first = game.mgrGame.getPathPointData(pathPoints[0]!);
      if (type === 'sand' && first) game.mgrGame.setPedestrainInfo(id, first.x, first.y);
    });
    mgrGarbage.collectAll(mgrGarbage.getAllGarbagesByType(GARBAGE_TYPE.sand));
    mgrGarbage.record.bChangeSand = true;
    mgrGarbage.saveRecord();
  }
  static saveRecord(): void {
    mgrGarbage.save(mgrGarbage.record);
  }

  static get garbages(): Readonly<Record<string, Garbage>> {
    return mgrGarbage.record.garbages;
  }
  private static all(): Garbage[] {
    return Object.values(mgrGarbage.record.garbages);
  }
  /** Returns the 元 that 柴叔 pays for this litter; 0 if he doesn't buy it. */
  static worthOf({ itemId, amount }: Garbage): number {
    return SCRAP.includes(itemId) ? amount * (cfg.get_item_template_db(itemId)?.sellItemAmount ?? 0) : 0;
  }
  /**
   * Returns a tip about litter near the player and who buys it, or undefined. Each kind is told once, and all scrap counts as one kind. The first tip
   * of a life comes for any find, and also tells what picking up `costs`.
   */
  static tellWorth(garbage: Garbage, costs: string): string | undefined {
    const { itemId, amount } = garbage;
    const { told } = mgrGarbage.record;
    const { name = '' } = cfg.get_item_template_db(itemId) ?? {};
    const bFirst = told.length === 0;
    const bScrap = SCRAP.includes(itemId);
    const wanted = bScrap ? `，废品站收${formatNumToStr(mgrGarbage.worthOf(garbage))}元` : itemId in LOST ? `，${LOST[itemId]}` : '';
    if (told.includes(itemId) || !(wanted || bFirst)) return undefined;
    told.push(...(bScrap ? SCRAP : [itemId]));
    mgrGarbage.saveRecord();
    return `地上有${bScrap ? `${amount}个` : ''}${name}${wanted}。${bFirst ? costs : ''}`;
  }
  /** Whether the player has been told what picking something up costs. */
  static isKnown(): boolean {
    return mgrGarbage.record.told.length > 0;
  }
  static getGarbageInfo(uuid: number): Garbage | undefined {
    return mgrGarbage.record.garbages[uuid];
  }

  /**
   * Puts something on the ground for the player to pick up.
   * @piece street
   */
  static addGarbage(
    x: number,
    y: number,
    itemId: number,
    amount: number,
    qualityGuaranteeHour = -1,
    disappearDayIndex: number | null = 0,
    type: GarbageType = 0,
    bTemp = false,
  ): number {
    const uuid = mgrGarbage.record.UUID++;
    mgrGarbage.record.garbages[uuid] = { x, y, itemId, amount, uuid, qualityGuaranteeHour, disappearDayIndex, type, bTemp };
    mgrGarbage.saveRecord();
    MsgHandler.sendMsg('MSG_NEW_GARBAGE', uuid);
    return uuid;
  }
  static collect(uuid: number): void {
    if (!mgrGarbage.getGarbageInfo(uuid)) return;
    delete mgrGarbage.record.garbages[uuid];
    mgrGarbage.saveRecord();
  }
  /**
   * Gives the player a find. Returns whether it went into the bag, because some finds are opened on the spot. The three reasons are for the bag's
   * log: `owing` makes up for a negative amount, `fresh` is for items that keep only some days, `other` for the rest.
   */
  static take(
    { uuid, itemId, amount, qualityGuaranteeHour: keeps }: Garbage,
    [owing, fresh, other]: readonly [ItemReason, ItemReason, ItemReason],
  ): boolean {
    mgrGarbage.collect(uuid);
    const surprise = surpriseIn(itemId);
    if (surprise) {
      surprise();
      return false;
    }
    const { mgrBag, mgrGameTimer } = game;
    if (keeps > 0) {
      const owed = -mgrBag.getItemAmount(itemId);
      if (owed > 0) mgrBag.addItemAmount(itemId, owed, owing, true);
      mgrBag.addItemAmount(itemId, amount, fresh, false, { made: mgrGameTimer.getCurDayIndex(), keeps });
    } else mgrBag.addItemAmount(itemId, amount, other);
    return true;
  }
  private static collectAll(garbages: readonly Garbage[]): void {
    for (const { uuid } of garbages) mgrGarbage.collect(uuid);
  }

  static clearOverdue(): void {
    const today = game.mgrGameTimer.getCurDayIndex();
    mgrGarbage.collectAll(mgrGarbage.all().filter(({ disappearDayIndex }) => disappearDayIndex && disappearDayIndex <= today));
  }
  static clearTemp(): void {
    mgrGarbage.collectAll(mgrGarbage.all().filter(({ bTemp }) => bTemp));
  }
  /** Removes what lies where nobody can walk. Without a loaded map it does nothing. */
  static clearGarbageInPath(): void {
    if (game.mgrGame.isWalkable(game.mgrGame.getPathPointData('role') ?? { x: 0, y: 0 }))
      mgrGarbage.collectAll(mgrGarbage.all().filter((garbage) => !game.mgrGame.isWalkable(garbage)));
  }

  static getAllGarbagesByType(type: GarbageType): Garbage[] {
    return mgrGarbage.all().filter((garbage) => garbage.type === type);
  }
  static getAllCattleShit(): Garbage[] {
    return mgrGarbage.getAllGarbagesByType(GARBAGE_TYPE.cattleShit);
  }
  static getGarbageAmount(type: GarbageType = 0): number {
    return mgrGarbage.getAllGarbagesByType(type).length;
  }
  /** Number of things on the ground, by type. */
  static get curGarbageCounts(): Record<number, number> {
    return Object.fromEntries(Object.values(GARBAGE_TYPE).map((type) => [type, mgrGarbage.getGarbageAmount(type)]));
  }
  static getAllGarbages(): Garbage[] {
    return mgrGarbage.all().filter(({ itemId }) => SCRAP.includes(itemId));
  }
  static getItemAmountInMap(itemId: number): number {
    return mgrGarbage.all().reduce((sum, garbage) => sum + (garbage.itemId === itemId ? garbage.amount : 0), 0);
  }
  /** Returns the chance that another piece of litter is dropped: the fuller the streets, the smaller, and 0 at `maxCount`. */
  static getGarbageGenerateRatio(ratio: number, type: GarbageType = 0, maxCount = 1): number {
    return ratio * (1 - mgrGarbage.getGarbageAmount(type) / maxCount);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGarbage: typeof mgrGarbage;
  }
}
