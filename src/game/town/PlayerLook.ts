import { people } from '#content/town/people';
import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import { ASSET, assets } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import type { Skeleton } from '@/engine/skeleton';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { randomOne } from '@/zvframework/tools/random';
import type { VehicleRow } from './rows';
import { wear } from './wear';
import type { WorldRecord } from './worldRecord';

const PLAIN = 'normal';
const HEADWEAR = 'maozi';
const TALL_SCALE = 1.06;
const HAIR = 'tou';
/** Map units a second of somebody on foot. */
const WALK = 160;
/** Seconds until the tricycle gets faster again, and how often it does. */
const SPEED_LEVEL = 1.5;
const SPEED_LEVELS = 5;

/** What the role wears and rides, and how tall it is. */
export abstract class PlayerLook extends MapData {
  protected static record: WorldRecord;
  /** Rows of each vehicle, the first for its first level. */
  static vehicleConfigs = new Map<number, VehicleRow[]>();
  /** Clothes for a scene, by whoever asked for them: the last one counts. */
  private static tempSkins = new Map<string, string>();
  /** On the head for a while, in place of what the role wears there; 0 without. */
  private static tempHeadwearId = 0;
  /** All that can be worn on the head hangs on one figure, which is kept. */
  private static wardrobe: Spine | null = null;
  /** Seconds that the tricycle has been rolling. */
  private static rolled = 0;
  /** Why the role goes on foot though it has a vehicle. */
  private static noneTags = new Set<string>();

  protected static loadLook(): void {
    PlayerLook.tempSkins = new Map();
    PlayerLook.tempHeadwearId = 0;
    PlayerLook.noneTags = new Set();
    PlayerLook.wardrobe ??= game.mgrPool.get('spine', SPINE_DB_ID.kzhujue_maozi);
    PlayerLook.rolled = 0;
    PlayerLook.vehicleConfigs = new Map();
    cfg.forDb_vehicle_db((_id, row) => {
      const levels = PlayerLook.vehicleConfigs.get(row.itemId) ?? [];
      PlayerLook.vehicleConfigs.set(row.itemId, [...levels, row]);
      PlayerLook.record.vehicleInfos[row.itemId] ??= { lv: 0, dis: 0 };
    });
  }
  static saveRecord(): void {
    PlayerLook.save.call(game.mgrGame, PlayerLook.record);
  }

  // ——— clothes

  static getCurClothId(): number {
    return PlayerLook.record.clothId;
  }
  /** What a piece carries holds while it is worn. */
  static setClothId(id: number): void {
    for (const buff of cfg.get_role_cloth_db(PlayerLook.record.clothId)?.buffIds ?? []) game.mgrBuff.removeBuff(buff);
    for (const buff of cfg.get_role_cloth_db(id)?.buffIds ?? []) game.mgrBuff.addBuff(buff);
    PlayerLook.record.clothId = id;
    PlayerLook.saveRecord();
  }
  static getCurHeadwearId(): number {
    return PlayerLook.record.headwearId;
  }
  static setHeadwearId(id: number): void {
    PlayerLook.record.headwearId = id;
    PlayerLook.saveRecord();
  }

  static getCurCloakId(): number {
    return PlayerLook.record.cloakId;
  }
  static setCloakId(id: number): void {
    PlayerLook.record.cloakId = id;
    PlayerLook.saveRecord();
  }

  /** Clothes for a scene or a shift. Whoever puts them on takes them off again, with an empty name. */
  static setTempSkin(name: string, owner = ''): void {
    PlayerLook.tempSkins.delete(owner);
    if (name) PlayerLook.tempSkins.set(owner, name);
  }
  static setTempHeadwearId(id: number): void {
    PlayerLook.tempHeadwearId = id;
  }
  static getRoleSkinByClothId(clothId: number, _headwearId = 0): string {
    return cfg.get_role_cloth_db(clothId)?.skinName ?? PLAIN;
  }
  static getCurRoleSkin(): string {
    return [...PlayerLook.tempSkins.values()].at(-1) ?? PlayerLook.getRoleSkinByClothId(PlayerLook.record.clothId);
  }
  /** Dresses any figure of the role as the role is dressed now, at its height. Cheap when nothing has changed. */
  static tryUpdateRoleAppearance(figure: Spine): void {
    figure.trySetSkin(PlayerLook.getCurRoleSkin());
    PlayerLook.changeRoleHeadwear(figure.skeleton);
    PlayerLook.tryChangeRoleToTall(figure);
    game.mgrEmote.changeRoleEmote(figure.skeleton);
  }
  /** Puts on what the role wears on its head, or something else, and its hair as that leaves it. Nothing goes over a hat that belongs to the clothes: they have no hair. */
  static changeRoleHeadwear(skeleton: Skeleton, id = PlayerLook.tempHeadwearId || PlayerLook.record.headwearId): void {
    const hair = skeleton.getAttachment(HAIR, 'hair');
    const row = hair && !assets.exists(hair.picture, ASSET.spriteFrame) ? undefined : cfg.get_role_headwear_db(id);
    wear(skeleton, HEADWEAR, row && PlayerLook.wardrobe?.skeleton.getAttachment(row.slotName, row.attName));
    game.mgrHaircut.changeRoleHair(skeleton, row?.bCoversHair ?? false);
  }
  /** For somebody who is made up on the spot: as one of those looks who play in this town. */
  static generateRolePartInfo(): { clothId: number; headwearId: number; hairStyleId: number; hairDyeId: number } {
    const { cloth, headwear, hair, dye } = randomOne(people)!.look;
    return { clothId: cloth, headwearId: headwear, hairStyleId: hair, hairDyeId: dye };
  }

  // ——— height

  static isTall(): boolean {
    return PlayerLook.record.bTall;
  }
  static setTall(tall: boolean): void {
    PlayerLook.record.bTall = tall;
    PlayerLook.saveRecord();
  }
  static isShowedTall(): boolean {
    return PlayerLook.record.bShowTall;
  }
  static isShowedShort(): boolean {
    return PlayerLook.record.bShowShort;
  }
  static getHeight(): number {
    return PlayerLook.record.bShowTall ? 178 : 165;
  }
  static tryChangeRoleToTall(figure: Node): void {
    figure.scaleY = Math.abs(figure.scaleX) * (PlayerLook.record.bTall ? TALL_SCALE : 1);
  }
  /** The morning after: once in a life each. */
  static tryShowHeight(): void {
    const { bTall, bShowTall, bShowShort } = PlayerLook.record;
    if (bTall && !bShowTall) PlayerLook.showTall();
    else if (!bTall && bShowTall && !bShowShort) PlayerLook.showShort();
  }
  static showTall(): void {
    PlayerLook.record.bShowTall = true;
    PlayerLook.saveRecord();
    game.mgrTip.alertPrompt('长高了', '裤脚短了一截，门框也矮了一点。你量了量：178cm！', '太好了');
  }
  static showShort(): void {
    PlayerLook.record.bShowShort = true;
    PlayerLook.saveRecord();
    game.mgrTip.alertPrompt('变回来了', '鞋垫没换，人却矮了回去。还是从前的裤子合身。', '也好');
  }

  /** A food that makes tall adds its chance once a day, until it has worked. */
  static eatFoodTryTall(chance: number): void {
    const { record } = PlayerLook;
    const day = game.mgrGameTimer.getCurDayIndex();
    if (record.bTall || record.bShowTall || record.lastTryTallDay === day) return;
    record.lastTryTallDay = day;
    record.becomeTallRatio += chance;
    if (platform.random() < record.becomeTallRatio) Object.assign(record, { becomeTallRatio: 0, bTall: true });
    PlayerLook.saveRecord();
  }
  static eatFoodTryShort(chance: number): void {
    const { record } = PlayerLook;
    const day = game.mgrGameTimer.getCurDayIndex();
    if (!record.bTall || record.bShowShort || record.lastTryShortDay === day) return;
    record.lastTryShortDay = day;
    record.becomeShortRatio += chance;
    if (platform.random() < record.becomeShortRatio) Object.assign(record, { becomeShortRatio: 0, bTall: false });
    PlayerLook.saveRecord();
  }

  // ——— vehicles, by their items

  /** What the role rides now; 0 on foot. */
  static getCurVehicleId(): number {
    return PlayerLook.noneTags.size > 0 ? 0 : PlayerLook.record.trailVehicleId || PlayerLook.record.vehicleId;
  }
  static setVehicleId(id: number): void {
    PlayerLook.record.vehicleId = id;
    PlayerLook.saveRecord();
  }
  /** The shared one that was lent for the day. */
  static get trailVehicleId(): number {
    return PlayerLook.record.trailVehicleId;
  }
  static setTrailVehicleId(id: number): void {
    PlayerLook.record.trailVehicleId = id;
    PlayerLook.saveRecord();
  }
  /** In the morning all goes back that was worn or ridden without being owned. */
  static returnLent(): void {
    const { record } = PlayerLook;
    const isLent = (id: number) => id > 0 && game.mgrBag.getItemAmountIncludeWarehouse(id) <= 0;
    if (isLent(record.clothId)) PlayerLook.setClothId(0);
    if (isLent(record.vehicleId)) record.vehicleId = 0;
    record.trailVehicleId = 0;
    PlayerLook.saveRecord();
  }
  /** Each reason counts until whoever gave it takes it back. */
  static setVehicleNoneTag(tag: string, on: boolean): void {
    if (on) PlayerLook.noneTags.add(tag);
    else PlayerLook.noneTags.delete(tag);
  }
  static getVehicleInfo(id: number): { lv: number; dis: number } {
    return PlayerLook.record.vehicleInfos[id] ?? { lv: 0, dis: 0 };
  }
  static getVehicleLv(id: number): number {
    return PlayerLook.getVehicleInfo(id).lv;
  }
  static getVehicelData(id: number, level = 0): VehicleRow | undefined {
    return PlayerLook.vehicleConfigs.get(id)?.[level];
  }
  static getCurVehicelData(): VehicleRow | undefined {
    const id = PlayerLook.getCurVehicleId();
    return id ? PlayerLook.getVehicelData(id, PlayerLook.getVehicleLv(id)) : undefined;
  }
  /** Map units that were ridden: a vehicle has to be used before it can be made better. */
  static addVehicleDis(way: number): void {
    const info = PlayerLook.record.vehicleInfos[PlayerLook.getCurVehicleId()];
    if (info) info.dis += way;
  }

  // The tricycle starts at a walk, and reaches the speed of its row if nobody stops it.

  static addYGBCMoveLevel(dt: number): void {
    PlayerLook.rolled += dt;
  }
  static resetYGBCSpeedLevel(): void {
    PlayerLook.rolled = 0;
  }
  /** 0–1. */
  private static get swing(): number {
    return Math.min(1, Math.floor(PlayerLook.rolled / SPEED_LEVEL) / SPEED_LEVELS);
  }
  static getYGBCSpeed(): number {
    const top = PlayerLook.getCurVehicelData()?.speed ?? WALK;
    return WALK + (top - WALK) * PlayerLook.swing;
  }
  static getYGBCMoveAnim(): string {
    return PlayerLook.swing < 1 ? 'zxz_walk' : 'zxz_run';
  }

  static canUpgradeVehicle(id: number, bTip = false): boolean {
    const info = PlayerLook.getVehicleInfo(id);
    const row = PlayerLook.getVehicelData(id, info.lv);
    const refuse = (why: string): false => {
      if (bTip) game.mgrTip.showMsgTip(why);
      return false;
    };
    if (!row || !PlayerLook.getVehicelData(id, info.lv + 1)) return refuse('当前已达最大等级');
    if (info.dis < row.distance) return refuse('尚未行驶足够距离');
    return row.upNeedItems.every(([item, amount]) => game.mgrBag.getItemAmount(item) >= amount) || refuse('尚未拥有所需材料');
  }
  static doUpgradeVehicle(id: number, bTip = false): boolean {
    if (!PlayerLook.canUpgradeVehicle(id, bTip)) return false;
    const info = PlayerLook.record.vehicleInfos[id]!;
    for (const [item, amount] of PlayerLook.getVehicelData(id, info.lv)!.upNeedItems) game.mgrBag.addItemAmount(item, -amount, '');
    info.lv++;
    PlayerLook.saveRecord();
    game.mgrTip.showMsgTip('升级载具成功');
    return true;
  }
}
