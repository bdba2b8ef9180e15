import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import {
  addPiece,
  allPieces,
  changePiece,
  clearUnknown,
  freeIdx,
  type Houses,
  noHouses,
  type PlacedFurniture,
  picturesOf,
  removePiece,
} from '@/world/home/HomeRecord';
import { homePlans } from '@/world/home/plans';
import { FURNITURE_USE_TYPE, type FurnitureType, furniture_interactive_type } from '@/world/home/rows';
import { house_type, live_type } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { nightsAtHome } from './nightsAtHome';

const [SHOP, AGENT] = ['BuildingFurnitureShop', 'BuildingHouseAgent'];
/** The `house_type` of each `live_type`. */
const homes: Partial<Record<number, number>> = {
  [live_type.small_house]: house_type.small,
  [live_type.medium_house]: house_type.medium,
  [live_type.villa]: house_type.villa,
};

/** Id of the house on the family's own land. */
const COTTAGE = 1;
const isBed = ({ furnitureId }: PlacedFurniture): boolean => cfg.get_furniture_db(furnitureId)?.interactiveType === furniture_interactive_type.lie;
const bedsIn = (rooms: readonly [string, readonly PlacedFurniture[]][]): number => rooms.flatMap(([, placed]) => placed).filter(isBed).length;

/** The furniture in the player's houses. A piece is either in the bag or in a room. */
export class mgrHouseDecoration extends GameManager {
  static override readonly RECORD_KEY = 'mgrHouseDecoration';
  private static record: { houseInfo: Houses };

  static override onLoad(): void {
    for (const place of nightsAtHome) game.mgrNight.addPlace(place);
    mgrHouseDecoration.record = mgrHouseDecoration.read({ houseInfo: noHouses() });
    clearUnknown(mgrHouseDecoration.record.houseInfo);
    const home = () => game.mgrGame.getWayTo(game.mgrHouseBuy.getLastNightSleepPos(0));
    wanderers.familyHome = { bDoor: true, where: home };
    const wayToBeds = () => {
      const beds = mgrHouseDecoration.getMissingBeds();
      if (!beds || beds.toBuy) return game.mgrGame.getWayTo(beds ? SHOP : AGENT);
      return beds.from ? game.mgrGame.getWayTo(beds.from.house) : home();
    };
    wanderers.familyBeds = { bDoor: true, where: wayToBeds };
  }
  private static saveRecord(): void {
    mgrHouseDecoration.save(mgrHouseDecoration.record);
  }

  // ——— placing

  /** Takes a piece out of the bag, and returns its number in the house. */
  static addHouseData(houseId: number, roomId: number, furnitureId: number, x: number, y: number, type: FurnitureType): number {
    const idx = addPiece(mgrHouseDecoration.record.houseInfo, houseId, roomId, { furnitureId, x, y, type });
    game.mgrBag.addItemAmount(furnitureId, -1, ITEM_REASON_DB_ID.furniturePlaced);
    mgrHouseDecoration.saveRecord();
    return idx;
  }
  static changeHouseData(idx: number, x?: number, y?: number, type?: FurnitureType): void {
    if (changePiece(mgrHouseDecoration.record.houseInfo, idx, x, y, type)) mgrHouseDecoration.saveRecord();
  }
  /** Puts a piece back into the bag. */
  static deleteHouseData(idx: number): void {
    const furnitureId = removePiece(mgrHouseDecoration.record.houseInfo, idx);
    if (!furnitureId) return;
    game.mgrBag.addItemAmount(furnitureId, 1, ITEM_REASON_DB_ID.furnitureTaken);
    mgrHouseDecoration.saveRecord();
  }

  // ——— furniture and beds in the houses

  static getHouseData(houseId: number): Houses[number] {
    return mgrHouseDecoration.record.houseInfo[houseId] ?? {};
  }
  static getHouseFurniturePrefabs(houseId: number): string[] {
    return picturesOf(mgrHouseDecoration.record.houseInfo, houseId);
  }
  static getUniqueIdx(_houseId?: number): number {
    return freeIdx(mgrHouseDecoration.record.houseInfo);
  }
  /** Furniture in the bag, without floors and wallpaper. */
  static getCanUseFurnitureIds(): number[] {
    return Object.values(cfg.get_furniture_db_map()).flatMap(({ id, type }) =>
      (type === FURNITURE_USE_TYPE.onFloor || type === FURNITURE_USE_TYPE.onWall) && game.mgrBag.getItemAmount(id) >= 1 ? id : [],
    );
  }
  /** Beds in a house, or only those on the ground floor, where everybody sleeps. */
  private static countBeds(houseId: number, bBelow = false): number {
    const ground = homePlans[cfg.get_house_db(houseId)?.prefab ?? '']?.rooms ?? [];
    const rooms = Object.entries(mgrHouseDecoration.getHouseData(houseId));
    return bedsIn(rooms.filter(([roomId]) => !bBelow || ground.some(({ id }) => id === Number(roomId))));
  }
  /** Whether the bed in which the player last lay down still stands on the upper floor. */
  static isOwnBedUpstairs(houseId: number): boolean {
    const above = homePlans[cfg.get_house_db(houseId)?.prefab2 ?? '']?.rooms ?? [];
    const pieces = above.flatMap(({ id }) => mgrHouseDecoration.getHouseData(houseId)[id] ?? []);
    const own = game.mgrAtHome.getBed(live_type.villa);
    return own?.villaFloor === 2 && pieces.some((piece) => isBed(piece) && piece.x === own.x && piece.y === own.y);
  }
  private static countMissing(beds: number): number {
    return Math.max(0, (game.mgrHouseBuy.isSisterComed() ? 4 : 3) - beds);
  }

  /** Beds that the family still needs in a house. */
  static countBedsMissingIn(houseId: number): number {
    return mgrHouseDecoration.countMissing(mgrHouseDecoration.countBeds(houseId, true));
  }
  /** Counts the beds in the family's own home. `below`: only those on the ground floor, where the family sleeps. Undefined without such a home. */
  private static getFamilyBeds(): { all: number; below: number } | undefined {
    const live = game.mgrHouseBuy.getParentsLiveType();
    if (live === live_type.manor) {
      const all = bedsIn(Object.entries(game.mgrHouseManor.getHouseData(COTTAGE)));
      return { all, below: all };
    }
    const home = homes[live];
    const houseId = home && game.mgrHouseBuy.getHaveHouseIdByType(home);
    return houseId ? { all: mgrHouseDecoration.countBeds(houseId), below: mgrHouseDecoration.countBeds(houseId, true) } : undefined;
  }
  /** Returns the player's other houses that have beds, the one with the most first. */
  private static findOtherBeds(): { beds: number; says: string; house: string }[] {
    const { mgrHouseBuy } = game;
    const live = mgrHouseBuy.getParentsLiveType();
    const others = nightsAtHome.flatMap(({ type, says, house = '' }) => {
      const kind = type === live ? undefined : homes[type];
      const houseId = kind && mgrHouseBuy.isHaveHouseType(kind, true) ? mgrHouseBuy.getHaveHouseIdByType(kind) : undefined;
      const beds = houseId ? mgrHouseDecoration.countBeds(houseId) : 0;
      return beds ? { beds, says, house } : [];
    });
    return others.sort((a, b) => b.beds - a.beds);
  }
  /**
   * Returns how many beds the family lacks in its own home, how many of them have to be bought, and their lowest price. Undefined without such a
   * home. `from`: a house of the player's from which beds can be fetched instead.
   */
  static getMissingBeds(): { missing: number; toBuy: number; price: number; from?: { says: string; house: string } } | undefined {
    const has = mgrHouseDecoration.getFamilyBeds();
    if (!has) return undefined;
    const beds = Object.values(cfg.get_furniture_db_map()).filter(({ interactiveType }) => interactiveType === furniture_interactive_type.lie);
    const missing = mgrHouseDecoration.countMissing(has.below);
    const upstairs = has.all - has.below;
    const lacking = missing - upstairs - beds.reduce((sum, { id }) => sum + game.mgrBag.getItemAmount(id), 0);
    const others = lacking > 0 ? mgrHouseDecoration.findOtherBeds() : [];
    const toBuy = Math.max(0, lacking - others.reduce((sum, other) => sum + other.beds, 0));
    const from = toBuy ? undefined : others[0];
    return { missing, toBuy, price: toBuy * Math.min(...beds.map(({ price }) => price)), ...(from && { from }) };
  }

  // ——— clearing the houses

  static recoveryAllFurnituresByHouseId(houseId: number): void {
    const pieces = Object.values(mgrHouseDecoration.getHouseData(houseId)).flat();
    mgrHouseDecoration.record.houseInfo[houseId] = {};
    for (const { furnitureId } of pieces) game.mgrBag.addItemAmount(furnitureId, 1, ITEM_REASON_DB_ID.furnitureCleared);
    mgrHouseDecoration.saveRecord();
  }
  /** Moves the furniture of all houses into the bag, and shows the player what has come back. */
  static recoveryAllFurnitures(): void {
    const amounts = new Map<number, number>();
    for (const { furnitureId } of allPieces(mgrHouseDecoration.record.houseInfo)) amounts.set(furnitureId, (amounts.get(furnitureId) ?? 0) + 1);
    mgrHouseDecoration.record.houseInfo = {};
    for (const [furnitureId, amount] of amounts) game.mgrBag.addItemAmount(furnitureId, amount, '');
    mgrHouseDecoration.saveRecord();
    if (amounts.size > 0) game.mgrDirector.openDialog('vGetItem10Dialog', { itemInfos: [...amounts] });
  }

  /** For developers: gives all furniture. */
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
    /** Enters the player's house of that type (`house_type`). */
    'home.enter': { type: number };
  }
}
