import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { addPiece, allPieces, changePiece, clearUnknown, type Houses, noHouses, picturesOf, removePiece } from '@/world/home/HomeRecord';
import { FURNITURE_USE_TYPE, type FurnitureType } from '@/world/home/rows';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';
import type { ManorDecorateRow } from './rows';

/** What lies on the floor of a house, and what is on its wall: ids of `furniture_db`, 0 is as it was built. */
interface Coverings {
  floorId: number;
  wallId: number;
}
interface HouseManorRecord {
  houseInfo: Houses;
  houseWallAndFloorInfo: Record<number, Coverings>;
  /** Blocks of the land that the player has cleared, by their first column and row. */
  changedFoundation: Record<number, Record<number, boolean>>;
}
const { floor, wall } = FURNITURE_USE_TYPE;

/** The house in the country: what stands and hangs in it, and how comfortable that makes it. */
export class mgrHouseManor extends GameManager {
  static override readonly RECORD_KEY = 'mgrHouseManor';
  private static record: HouseManorRecord;
  private static prosperity = 0;

  static override onLoad(): void {
    mgrHouseManor.record = mgrHouseManor.read<HouseManorRecord>({
      houseInfo: noHouses(),
      houseWallAndFloorInfo: mapOf({ floorId: 0, wallId: 0 }),
      changedFoundation: mapOf(mapOf(false)),
    });
    clearUnknown(mgrHouseManor.record.houseInfo);
    mgrHouseManor.refreshProsperity();
  }
  private static saveRecord(): void {
    mgrHouseManor.refreshProsperity();
    mgrHouseManor.save(mgrHouseManor.record);
  }

  // ——— placing

  /** −1: there are enough of them. */
  static addHouseData(houseId: number, roomId: number, furnitureId: number, x: number, y: number, type: FurnitureType): number {
    const { houseInfo } = mgrHouseManor.record;
    const placed = allPieces(houseInfo).filter((one) => one.furnitureId === furnitureId).length;
    if (placed >= (cfg.get_furniture_db(furnitureId)?.maxAmount ?? 0)) {
      game.mgrTip.showMsgTip('已达最大放置数量！');
      return -1;
    }
    const idx = addPiece(houseInfo, houseId, roomId, { furnitureId, x, y, type });
    game.mgrBag.addItemAmount(furnitureId, -1, ITEM_REASON_DB_ID.furniturePlaced);
    game.mgrTask.commitData('MSG_MANOR_HOUSE_PUT_FUNITURE', 1);
    mgrHouseManor.saveRecord();
    return idx;
  }
  static changeHouseData(idx: number, x?: number, y?: number, type?: FurnitureType): void {
    if (changePiece(mgrHouseManor.record.houseInfo, idx, x, y, type)) mgrHouseManor.saveRecord();
  }
  static deleteHouseData(idx: number): void {
    const furnitureId = removePiece(mgrHouseManor.record.houseInfo, idx);
    if (!furnitureId) return;
    game.mgrBag.addItemAmount(furnitureId, 1, ITEM_REASON_DB_ID.furnitureTaken);
    mgrHouseManor.saveRecord();
  }

  /** Floors and papers are not used up: they can be changed as often as one likes. */
  static setFloorId(houseId: number, furnitureId: number): void {
    mgrHouseManor.record.houseWallAndFloorInfo[houseId] = { ...mgrHouseManor.getHouseWallAndFloorInfo(houseId), floorId: furnitureId };
    mgrHouseManor.saveRecord();
  }
  static setWallId(houseId: number, furnitureId: number): void {
    mgrHouseManor.record.houseWallAndFloorInfo[houseId] = { ...mgrHouseManor.getHouseWallAndFloorInfo(houseId), wallId: furnitureId };
    mgrHouseManor.saveRecord();
  }

  // ——— asking

  static getHouseData(houseId: number): Houses[number] {
    return mgrHouseManor.record.houseInfo[houseId] ?? {};
  }
  static getHouseWallAndFloorInfo(houseId: number): Readonly<Coverings> {
    return mgrHouseManor.record.houseWallAndFloorInfo[houseId] ?? { floorId: 0, wallId: 0 };
  }
  static getHouseFurniturePrefabs(houseId: number): string[] {
    return picturesOf(mgrHouseManor.record.houseInfo, houseId);
  }
  /** What the player holds of that kind, one of `FURNITURE_USE_TYPE`. */
  static getCanUseFurnitureIds(useType: number): number[] {
    return Object.values(cfg.get_furniture_db_map()).flatMap(({ id, type }) => (type === useType && game.mgrBag.getItemAmount(id) >= 1 ? id : []));
  }

  static getDecorateDbData(decorateId: number): ManorDecorateRow | undefined {
    return cfg.get_manor_decorate_db(decorateId);
  }
  static isFoundationChanged(col: number, row: number): boolean {
    return mgrHouseManor.record.changedFoundation[col]?.[row] ?? false;
  }

  static refreshProsperity(): void {
    const { houseInfo, houseWallAndFloorInfo } = mgrHouseManor.record;
    const worth = (furnitureId: number, kind?: number): number => {
      const row = cfg.get_furniture_db(furnitureId);
      return row && (!kind || row.type === kind) ? row.prosperous : 0;
    };
    const pieces = allPieces(houseInfo).map(({ furnitureId }) => worth(furnitureId));
    const covered = Object.values(houseWallAndFloorInfo).flatMap(({ floorId, wallId }) => [worth(floorId, floor), worth(wallId, wall)]);
    mgrHouseManor.prosperity = [...pieces, ...covered].reduce((sum, one) => sum + one, 0);
  }
  static getProsperity(): number {
    return mgrHouseManor.prosperity;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrHouseManor: typeof mgrHouseManor;
  }
}
