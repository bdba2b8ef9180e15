import { overlaps, type Rect } from '@/engine/geometry';
import { enterGameScene } from '@/world/control/enterGameScene';
import { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import * as whereabouts from '@/world/whereabouts';
import { game } from '@/zvframework/game';
import { time } from '@/zvframework/tools/texts';
import * as buttons from './buttons';
import * as chessBoards from './chessBoards';
import * as clothes from './clothes';
import { firstSight } from './firstSight';
import * as height from './height';
import * as hostGifts from './hostGifts';
import * as takeawayVip from './takeawayVip';
import { freshTown, town } from './townRecord';
import * as vehicles from './vehicles';
import * as weddingDress from './weddingDress';

/** The town: its map, and under the same name all functions of the files in `parts`, which share its record. */
export class mgrGame extends MapData {
  static override readonly RECORD_KEY = 'mgrGame';
  static readonly enterGameScene = enterGameScene;

  /** Seconds on the player's clock: when this life was opened, and when the box for quick tapping was last shown. */
  static inercialClickStartTime = 0;
  static lastInercialClickTime = 0;
  /** Score of the last test paper for a job, because people talk about it. Forgotten when the game is closed. */
  private static testScore = 0;

  static override onLoad(): void {
    mgrGame.inercialClickStartTime = time();
    mgrGame.lastInercialClickTime = 0;
    mgrGame.testScore = 0;
    town.record = mgrGame.read(freshTown());
    whereabouts.openPlaces(town.record, mgrGame.keep);
    mgrGame.loadMap();
    clothes.openClothes();
    vehicles.openVehicles();
    hostGifts.awaitSideBar();
  }
  private static keep(bSoon: boolean): void {
    if (bSoon) mgrGame.saveRecord();
    else if (!mgrGame.bLoadFailed) game.mgrGameTimer.setData(mgrGame.RECORD_KEY, town.record);
  }
  static saveRecord(): void {
    mgrGame.save(town.record);
  }

  /** Loads what every town begins with, while the player still chooses a life. */
  static preload(): void {
    game.mgrDirector.preloadRess(firstSight, () => {});
  }

  /** Called each morning: takes back clothes and vehicles that the player only had on loan. */
  static returnLent(): void {
    const { record } = town;
    const isLent = (id: number) => id > 0 && game.mgrBag.getItemAmountIncludeWarehouse(id) <= 0;
    if (isLent(record.clothId)) clothes.setClothId(0);
    if (isLent(record.vehicleId)) record.vehicleId = 0;
    record.trailVehicleId = 0;
    mgrGame.saveRecord();
  }
  /** Forgets the places of animals that were sold. */
  static delectMoreRanchAnimeData(): void {
    whereabouts.forgetNpcStates((name, id) => /^ranch(Cattle|Sheep|Chicken)_/.test(name) && !game.mgrRanch.getCattleByUid(id));
  }
  static get trailVehicleId(): number {
    return town.record.trailVehicleId;
  }

  /** Whether a rectangle on the map can be seen on the screen now. */
  static isInScreenRole(rect: Rect): boolean {
    return GameController.ins !== null && overlaps(GameController.ins.visibleRect, rect);
  }
  /** Whether something on the map is updated in every frame, however far away it is. */
  static isMapElementBanQuadTree(name: string): boolean {
    return GameController.ins?.banQuadTreeActors.some((actor) => actor.name === name) ?? false;
  }

  static getTestScore(): number {
    return mgrGame.testScore;
  }
  static setTestScore(score: number): void {
    mgrGame.testScore = score;
  }
}

const parts = { ...whereabouts, ...clothes, ...height, ...vehicles, ...buttons, ...hostGifts, ...takeawayVip, ...chessBoards, ...weddingDress };
Object.assign(mgrGame, parts);

declare module '@/zvframework/game' {
  interface Game {
    mgrGame: typeof mgrGame & typeof parts;
  }
}
