import type { Point } from '@/engine/geometry';
import type { Placements } from '@/world/mapFile';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { time } from '@/zvframework/tools/texts';
import { firstSight } from './firstSight';
import { PlayerLook } from './PlayerLook';
import { SmallRewards } from './SmallRewards';
import { freshWorld, type NpcState } from './worldRecord';

/** Game seconds for which a privilege of the takeaway app lasts. */
const TAKEAWAY_VIP = 86_400;

/** The world as data: what the map holds, what the role wears and rides, and where everybody was. */
export class mgrGame extends SmallRewards {
  static override readonly RECORD_KEY = 'mgrGame';

  /** Seconds on the player's clock: when this life was opened, and when he last hammered at a box. */
  static inercialClickStartTime = 0;
  static lastInercialClickTime = 0;

  static override onLoad(): void {
    mgrGame.inercialClickStartTime = time();
    mgrGame.lastInercialClickTime = 0;
    PlayerLook.record = mgrGame.read(freshWorld());
    mgrGame.loadMap();
    mgrGame.loadLook();
    mgrGame.loadRewards();
  }

  /** For what changes all the time: it goes with the next write, and asks for none. */
  private static keep(): void {
    if (!mgrGame.bLoadFailed) game.mgrGameTimer.setData(mgrGame.RECORD_KEY, PlayerLook.record);
  }

  /** Fetches what every town begins with, while the player still chooses a life. */
  static preload(): void {
    game.mgrDirector.preloadRess(firstSight, () => {});
  }
  /** `then`: once the player is there. */
  static enterGameScene(then?: () => void): void {
    game.mgrDirector.warpSceneWithEffect(game.mgrGameRole.gameRoleId === 2 ? 'vGameScene2' : 'vGameScene', {}, then);
  }

  /** Place of anything on the map by its name; the zero point for a name that is nowhere. */
  static getNpcPos(name = 'role', index = 0): Point {
    if (name === 'role') return mgrGame.getRolePos();
    const id = mgrGame.mapId;
    const standing = (datas: Record<number, Placements>): Point | undefined => datas[id]?.[name]?.[index];
    return (
      standing(mgrGame.decorateDatas) ??
      standing(mgrGame.decorateInteractive) ??
      standing(mgrGame.buildingDatas) ??
      (mgrGame.npcDatas[id]?.[name] && (mgrGame.getNpcState(name, index) ?? mgrGame.npcDatas[id][name][index])) ??
      standing(mgrGame.mapBuilds) ??
      standing(mgrGame.carWallDatas) ?? { x: 0, y: 0 }
    );
  }

  /** Where to walk for something: a point of the plan, or free ground before whoever has that name. */
  static getWayTo(name: string): Point | undefined {
    const point = mgrGame.getPathPointData(name);
    if (point) return point;
    // What there are several of is counted from one.
    const place = [0, 1].map((index) => mgrGame.getNpcPos(name, index)).find(({ x, y }) => x !== 0 || y !== 0);
    return place && mgrGame.before(place);
  }

  // ——— where everybody was

  static getRolePos(): Point {
    return PlayerLook.record.rolePos;
  }
  static setRolePos({ x, y }: Point): void {
    PlayerLook.record.rolePos = { x, y };
    mgrGame.keep();
  }

  /** Off the town nothing falls from the sky. */
  static isIndoor(): boolean {
    return mgrGame.getCurInArea(mgrGame.getRolePos()) !== undefined;
  }

  static getSavePointPos(): Point | null {
    return PlayerLook.record.lastSavePointPos;
  }
  static setSavePointPos({ x, y }: Point): void {
    PlayerLook.record.lastSavePointPos = { x, y };
    mgrGame.save(PlayerLook.record);
  }

  static getNpcState(name: string, id: number): NpcState | undefined {
    return PlayerLook.record.npcPoss[name]?.[id];
  }
  static setNpcState(name: string, id: number, x: number, y: number, state: number, param: unknown = 0): void {
    const states = (PlayerLook.record.npcPoss[name] ??= {});
    states[id] = Object.assign(states[id] ?? {}, { x, y, state, param });
    mgrGame.keep();
  }

  static getPedestrainInfo(id: number): { posX: number; posY: number } | undefined {
    return PlayerLook.record.pedestrainInfos[id];
  }
  static setPedestrainInfo(id: number, posX: number, posY: number): void {
    const { pedestrainInfos } = PlayerLook.record;
    pedestrainInfos[id] = Object.assign(pedestrainInfos[id] ?? {}, { posX, posY });
    mgrGame.keep();
  }
  /** A day that was begun again must not keep anybody from littering: a time to come counts as now. */
  static getPedestrainLastThrowGarbageTime(id: number): number {
    const now = game.mgrGameTimer.getCurTime();
    const info = PlayerLook.record.pedestrainInfos[id];
    if (info && !((info.lastThrowGarbageTime ?? Number.POSITIVE_INFINITY) <= now)) mgrGame.setPedestrainLastThrowGarbageTime(id);
    return info?.lastThrowGarbageTime ?? now;
  }
  static setPedestrainLastThrowGarbageTime(id: number): void {
    const info = PlayerLook.record.pedestrainInfos[id];
    if (!info) return;
    info.lastThrowGarbageTime = game.mgrGameTimer.getCurTime();
    mgrGame.keep();
  }

  static getDrivingCarNpcInfo(id: number): (Point & { state: number; index: number }) | undefined {
    return PlayerLook.record.drivingCarNpcInfos[id];
  }
  /** `index` is how far somebody is on his route. */
  static setDrivingCarNpcInfo(id: number, x: number, y: number, state: number, index: number): void {
    PlayerLook.record.drivingCarNpcInfos[id] = { x, y, state, index };
    mgrGame.keep();
  }

  static setNpcPunished(name: string): void {
    PlayerLook.record.punishedNpcs[name] = true;
    mgrGame.saveRecord();
  }
  /** Whoever was sent away is back at his place the next morning. */
  static forgivePunished(): void {
    PlayerLook.record.punishedNpcs = {};
    mgrGame.saveRecord();
  }
  static isPunishing(name: string): boolean {
    return PlayerLook.record.punishedNpcs[name] ?? false;
  }

  // ——— privileges of the takeaway app

  static unlockMeituanVip(): void {
    mgrGame.beginVip('meituanVipStartTime');
  }
  static unlockPaotuiVip(): void {
    mgrGame.beginVip('paotuiVipStartTime');
  }
  private static beginVip(which: 'meituanVipStartTime' | 'paotuiVipStartTime'): void {
    PlayerLook.record[which] = game.mgrGameTimer.getCurTime();
    mgrGame.saveRecord();
  }
  /** Game seconds; above 0 the food costs less. */
  static getMeituanVipLeftTime(): number {
    return Math.max(0, PlayerLook.record.meituanVipStartTime + TAKEAWAY_VIP - game.mgrGameTimer.getCurTime());
  }
  /** Above 0 a delivery is free. */
  static getPaotuiVipLeftTime(): number {
    return Math.max(0, PlayerLook.record.paotuiVipStartTime + TAKEAWAY_VIP - game.mgrGameTimer.getCurTime());
  }

  // ——— versions for testers: they see more in less time

  static isAlphaTest(): boolean {
    return game.mgrSdk.getCopNumberValueByKey('b_alpha_test') === 1;
  }
  static getAlphaTestAddScale(): number {
    return mgrGame.isAlphaTest() ? 2 : 1;
  }
  static getAlphaTestGiftItems(): readonly [itemId: number, count: number][] {
    return [
      [ItemConst.ITEM_ID_GOLD, 100],
      [ItemConst.ITEM_ID_FREE_AD_TICKET, 5],
    ];
  }
  static tryAlphaTestGift(): void {
    if (mgrGame.isAlphaTest() && !PlayerLook.record.bAlphaTestGift) game.mgrDirector.openDialog('vAlphaTestGiftDialog');
  }
  static doTakeAlphaTestGift(): void {
    if (PlayerLook.record.bAlphaTestGift) return;
    PlayerLook.record.bAlphaTestGift = true;
    mgrGame.saveRecord();
    for (const [itemId, count] of mgrGame.getAlphaTestGiftItems()) game.mgrBag.addItemAmount(itemId, count, '');
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGame: typeof mgrGame;
  }
}
