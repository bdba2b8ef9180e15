import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { ItemAmount } from '@/game/bag/rows';
import type { VerbsOf } from '@/game/options/verbs';
import { pictureOf } from '@/world/home/Furniture';
import type { PlacedFurniture } from '@/world/home/HomeDialog';
import { type FurnitureType, furniture_interactive_type, furniture_type } from '@/world/home/rows';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { nightsAtHome } from './nightsAtHome';

type Rooms = Record<number, PlacedFurniture[]>;
interface HouseDecorationRecord {
  /** Houses, their rooms, and what stands in them. */
  houseInfo: Record<number, Rooms>;
}
/** As many kinds of things as are shown at once. */
const PAGE = 15;

const rooms = (): Rooms => mapOf(listOf({ idx: 0, furnitureId: 0, x: 0, y: 0, type: furniture_type.front as FurnitureType }));

/** What stands where in the player's houses. A piece lies in the bag or stands in a room, never both. */
export class mgrHouseDecoration extends GameManager {
  static override readonly RECORD_KEY = 'mgrHouseDecoration';
  private static record: HouseDecorationRecord;

  static override onLoad(): void {
    for (const place of nightsAtHome) game.mgrNight.addPlace(place);
    mgrHouseDecoration.record = mgrHouseDecoration.read<HouseDecorationRecord>({ houseInfo: mapOf(rooms()) });
  }
  private static saveRecord(): void {
    mgrHouseDecoration.save(mgrHouseDecoration.record);
  }
  private static get lists(): PlacedFurniture[][] {
    return Object.values(mgrHouseDecoration.record.houseInfo).flatMap((house) => Object.values(house));
  }

  // ——— placing

  /** Takes one out of the bag and answers its number in the house. */
  static addHouseData(houseId: number, roomId: number, furnitureId: number, x: number, y: number, type: FurnitureType): number {
    const { houseInfo } = mgrHouseDecoration.record;
    const idx = mgrHouseDecoration.getUniqueIdx(houseId);
    houseInfo[houseId] ??= {};
    (houseInfo[houseId][roomId] ??= []).push({ idx, furnitureId, x, y, type });
    game.mgrBag.addItemAmount(furnitureId, -1, ITEM_REASON_DB_ID.k69);
    mgrHouseDecoration.saveRecord();
    return idx;
  }
  /** What is missing or 0 stays as it is. */
  static changeHouseData(idx: number, x?: number, y?: number, type?: FurnitureType): void {
    const piece = mgrHouseDecoration.lists.flat().find((one) => one.idx === idx);
    if (!piece) return;
    Object.assign(piece, x && { x }, y && { y }, type && { type });
    mgrHouseDecoration.saveRecord();
  }
  /** Gives it back to the bag. */
  static deleteHouseData(idx: number): void {
    for (const list of mgrHouseDecoration.lists) {
      const at = list.findIndex((one) => one.idx === idx);
      if (at < 0) continue;
      const [piece] = list.splice(at, 1);
      game.mgrBag.addItemAmount(piece!.furnitureId, 1, ITEM_REASON_DB_ID.k70);
      mgrHouseDecoration.saveRecord();
      return;
    }
  }

  // ——— asking

  static getHouseData(houseId: number): Rooms {
    return mgrHouseDecoration.record.houseInfo[houseId] ?? {};
  }
  /** The pictures that a house needs. */
  static getHouseFurniturePrefabs(houseId: number): string[] {
    const pictures = Object.values(mgrHouseDecoration.getHouseData(houseId))
      .flat()
      .flatMap(({ furnitureId, type }) => {
        const row = cfg.get_furniture_db(furnitureId);
        return row ? pictureOf(row, type) : [];
      });
    return [...new Set(pictures)];
  }
  /** The smallest number that no piece of any house has. */
  static getUniqueIdx(_houseId?: number): number {
    const taken = new Set(mgrHouseDecoration.lists.flat().map(({ idx }) => idx));
    let idx = 1;
    while (taken.has(idx)) idx++;
    return idx;
  }
  /** What waits in the bag. */
  static getCanUseFurnitureIds(): number[] {
    return Object.values(cfg.get_furniture_db_map()).flatMap(({ id }) => (game.mgrBag.getItemAmount(id) >= 1 ? id : []));
  }
  static getBedAmount(houseId: number): number {
    const pieces = Object.values(mgrHouseDecoration.getHouseData(houseId)).flat();
    return pieces.filter(({ furnitureId }) => cfg.get_furniture_db(furnitureId)?.interactiveType === furniture_interactive_type.lie).length;
  }

  // ——— moving out

  static recoveryAllFurnituresByHouseId(houseId: number): void {
    const pieces = Object.values(mgrHouseDecoration.getHouseData(houseId)).flat();
    mgrHouseDecoration.record.houseInfo[houseId] = {};
    for (const { furnitureId } of pieces) game.mgrBag.addItemAmount(furnitureId, 1, ITEM_REASON_DB_ID.k71);
    mgrHouseDecoration.saveRecord();
  }
  /** Out of all houses at once, and shows what has come. */
  static recoveryAllFurnitures(): void {
    const amounts = new Map<number, number>();
    for (const { furnitureId } of mgrHouseDecoration.lists.flat()) amounts.set(furnitureId, (amounts.get(furnitureId) ?? 0) + 1);
    mgrHouseDecoration.record.houseInfo = {};
    for (const [furnitureId, amount] of amounts) game.mgrBag.addItemAmount(furnitureId, amount, '');
    mgrHouseDecoration.saveRecord();
    const show = (items: ItemAmount[]): void => {
      if (items.length === 0) return;
      game.mgrDirector.openDialog('vGetItem10Dialog', { itemInfos: items.slice(0, PAGE), fOnDialogClose: () => show(items.slice(PAGE)) });
    };
    show([...amounts]);
  }

  /** For who builds the game. */
  static _debugGetAllFurniture(): void {
    for (const { id } of Object.values(cfg.get_furniture_db_map())) game.mgrBag.addItemAmount(id, 5, '');
  }

  static readonly verbs: VerbsOf<'home.enter'> = {
    'home.enter': {
      test: ({ type }) => (game.mgrHouseBuy.isHaveHouseType(type, true) ? null : '这里还没有你的房子'),
      run: ({ type }) => game.mgrDirector.openDialog('vHouseBrowsingDialog', { houseId: game.mgrHouseBuy.getHaveHouseIdByType(type) }),
    },
  };
}

declare module '@/zvframework/game' {
  interface Game {
    mgrHouseDecoration: typeof mgrHouseDecoration;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    /** The player comes home to his house of that type (`house_type`). */
    'home.enter': { type: number };
  }
}
