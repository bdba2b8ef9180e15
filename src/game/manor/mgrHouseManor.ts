import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { addPiece, allPieces, changePiece, type Houses, picturesOf, removePiece } from '@/world/home/HomeRecord';
import { FURNITURE_USE_TYPE, type FurnitureType } from '@/world/home/rows';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import * as comfort from './land/comfort';
import * as lands from './land/land';
import * as moving from './land/moving';
import * as placing from './land/placing';
import * as producing from './land/producing';
import * as workshop from './land/workshop';
import { type Coverings, getBuildingLevelConfig, newRecord } from './record';
import { MANOR_BUILD_TYPE, MANOR_GRID_W } from './rows';

const { land } = lands;

/** The house in the country and its land. The rules of the land are in `land/`; this class manages the furniture of the house. */
export class mgrHouseManor extends GameManager {
  static override readonly RECORD_KEY = 'mgrHouseManor';
  static readonly MANOR_GRID_W = MANOR_GRID_W;
  static readonly MANOR_BUILD_TYPE = MANOR_BUILD_TYPE;
  static readonly FURNITURE_USE_TYPE = FURNITURE_USE_TYPE;

  static override onLoad(): void {
    mgrHouseManor.loadRecord();
    mgrHouseManor.show(() => land);
    comfort.refreshProsperity();
  }
  static loadRecord(): void {
    lands.openLand(mgrHouseManor.read(newRecord()));
  }
  static saveRecord(): void {
    comfort.refreshProsperity();
    mgrHouseManor.save(land.record);
  }
  static get baseConfig() {
    return lands.baseConfig();
  }

  static readonly getBuildInfo = lands.getBuildInfo;
  static readonly getDecorateInfo = lands.getDecorateInfo;
  static readonly getDecorateDbData = lands.getDecorateDbData;
  static readonly getBuildingLevelConfig = getBuildingLevelConfig;
  static readonly getBuildingInfos = lands.allBuildings;
  static readonly getDecorateInfos = lands.allDecorates;

  static readonly refreshProsperity = comfort.refreshProsperity;
  static readonly getProsperity = comfort.getProsperity;
  static readonly getComfortLevel = comfort.getComfortLevel;

  static readonly isBuildingPutFull = placing.isBuildingPutFull;
  static readonly isDecoratePutFull = placing.isDecoratePutFull;
  static readonly canBuild = placing.canBuild;
  static readonly tryDoCreateBuild = placing.tryDoCreateBuild;
  static readonly tryDoRemoveBuild = placing.tryDoRemoveBuild;
  static readonly tryDoCreateDecorate = placing.tryDoCreateDecorate;
  static readonly tryDoRemoveDecorate = placing.tryDoRemoveDecorate;
  static readonly changeBuildOrDecorateColRow = placing.changeBuildOrDecorateColRow;
  static readonly isBuildNeedTipTag = placing.isBuildNeedTipTag;
  static readonly tryCleanBuildTipTag = placing.tryCleanBuildTipTag;
  static readonly getManorHouseId = placing.getManorHouseId;
  static readonly setManorHouseId = placing.setManorHouseId;
  static readonly isFoundationChanged = placing.isFoundationChanged;
  static readonly getChangedFoundationNum = placing.getChangedFoundationNum;
  static readonly changeFoundation = placing.changeFoundation;

  static readonly tryUpdate = producing.tryUpdate;
  static readonly isGenerateFull = producing.isGenerateFull;
  static readonly getNextGenerateTime = producing.getNextGenerateTime;
  static readonly receiveBuildingProduce = producing.receiveBuildingProduce;
  static readonly finishGenerate = producing.finishGenerate;
  static readonly isMaxLevel = producing.isMaxLevel;
  static readonly canUpgrade = producing.canUpgrade;
  static readonly tryDoUpgradeBuild = producing.tryDoUpgradeBuild;
  static readonly getStoreHouseCoin = producing.getStoreHouseCoin;
  static readonly receiveHouseCoin = producing.receiveHouseCoin;
  static readonly fullHouseCoin = producing.fullHouseCoin;
  static readonly getRestAdFengYunCoinCount = producing.getRestAdFengYunCoinCount;
  static readonly getRestAdHouseCoinCount = producing.getRestAdHouseCoinCount;
  static readonly addAdFengYunCount = producing.addAdFengYunCount;
  static readonly addAdHouseCount = producing.addAdHouseCount;

  static readonly getHaveCoreIds = workshop.getHaveCoreIds;
  static readonly getUnlokedCoreBuildingItemIds = workshop.getUnlokedCoreBuildingItemIds;
  static readonly canMakeCoreBuilding = workshop.canMakeCoreBuilding;
  static readonly tryMakeCoreBuilding = workshop.tryMakeCoreBuilding;

  static readonly isOpenManor = moving.isOpenManor;
  static readonly hasHomestead = moving.hasHomestead;
  static readonly _debugMoveIn = moving._debugMoveIn;

  // ——— furniture

  static getPutFunitureNum(furnitureId: number): number {
    return allPieces(land.record.houseInfo).filter((one) => one.furnitureId === furnitureId).length;
  }
  /** Places a piece of furniture and returns its number; −1 if the limit is reached. */
  static addHouseData(houseId: number, roomId: number, furnitureId: number, x: number, y: number, type: FurnitureType): number {
    const { houseInfo } = land.record;
    if (mgrHouseManor.getPutFunitureNum(furnitureId) >= (cfg.get_furniture_db(furnitureId)?.maxAmount ?? 0)) {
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
    if (changePiece(land.record.houseInfo, idx, x, y, type)) mgrHouseManor.saveRecord();
  }
  static deleteHouseData(idx: number): void {
    const furnitureId = removePiece(land.record.houseInfo, idx);
    if (!furnitureId) return;
    game.mgrBag.addItemAmount(furnitureId, 1, ITEM_REASON_DB_ID.furnitureTaken);
    mgrHouseManor.saveRecord();
  }

  /** Lays a floor. Floors and wallpaper are not used up. */
  static setFloorId(houseId: number, furnitureId: number): void {
    land.record.houseWallAndFloorInfo[houseId] = { ...mgrHouseManor.getHouseWallAndFloorInfo(houseId), floorId: furnitureId };
    mgrHouseManor.saveRecord();
  }
  static setWallId(houseId: number, furnitureId: number): void {
    land.record.houseWallAndFloorInfo[houseId] = { ...mgrHouseManor.getHouseWallAndFloorInfo(houseId), wallId: furnitureId };
    mgrHouseManor.saveRecord();
  }

  // ——— furniture, walls and floors

  static getHouseData(houseId: number): Houses[number] {
    return land.record.houseInfo[houseId] ?? {};
  }
  static getHouseWallAndFloorInfo(houseId: number): Readonly<Coverings> {
    return land.record.houseWallAndFloorInfo[houseId] ?? { floorId: 0, wallId: 0 };
  }
  /** Whether a floor or wallpaper is in use. It stays in the bag all the same. */
  static isLaid(furnitureId: number): boolean {
    return Object.values(land.record.houseWallAndFloorInfo).some(({ floorId, wallId }) => furnitureId === floorId || furnitureId === wallId);
  }
  static getHouseFurniturePrefabs(houseId: number): string[] {
    return picturesOf(land.record.houseInfo, houseId);
  }
  /** Returns the player's furniture of a kind, one of `FURNITURE_USE_TYPE`. */
  static getCanUseFurnitureIds(useType: number): number[] {
    return Object.values(cfg.get_furniture_db_map()).flatMap(({ id, type }) => (type === useType && game.mgrBag.getItemAmount(id) >= 1 ? id : []));
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrHouseManor: typeof mgrHouseManor;
  }
}
