import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomOne } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';
import { RedPackets } from '../RedPackets';
import { registerLights } from './registerLights';

/** What the cloud over the square is doing. */
export const CLOUD = { gathers: 0, sneezes: 1, rests: 2 } as const;
/** Seconds between two fireworks of other people, and after which nobody waits for one who has lost his way. */
const OTHERS = { between: 20, atMost: 60 } as const;

/** A thing, and what one of it costs. */
export interface PurchaseOffer {
  costItemId: number;
  buyItemId: number;
  price: number;
  /** For all that the player has. */
  max: number;
}
interface Launch {
  itemId: number;
  /** Seconds of the wall clock. */
  time: number;
}
interface Awaited extends Launch, Point {}

/** Fireworks by hand and out of the rack, their secret orders, and the cloud that they tickle. */
export class Fireworks extends RedPackets {
  /** Seconds of the wall clock at the last launch by hand, and from the rack. */
  static fireworksLastRolePlayTime = 0;
  static fireworksLastGroupPlayTime = 0;
  static bInAreaFireworks = false;
  /** Somebody of the street is on his way to launch one. */
  static bInOtherPlayerFire = false;
  private static lastOtherFireTime = 0;
  /** How far each secret order has come, and what answers those that are complete. */
  static fireworksEggRecord: Record<number, Launch[]> = {};
  static fireworksWaitPlay: Awaited[] = [];

  static override onLoad(): void {
    super.onLoad();
    registerLights();
    Object.assign(this, {
      fireworksLastRolePlayTime: 0,
      fireworksLastGroupPlayTime: 0,
      bInAreaFireworks: false,
      bInOtherPlayerFire: false,
      lastOtherFireTime: 0,
      fireworksWaitPlay: [],
    });
    this.resetFireworksRecord();
  }
  static get fireworksConfig() {
    return cfg.get_year2024_fireworks_config_db(1)!;
  }
  static override update(seconds: number, bHere: boolean): void {
    super.update(seconds, bHere);
    game.mgrNewYear2024.tryUpdateFireworks(seconds);
  }

  static isCanOtherPlayerFire(): boolean {
    const since = time() - this.lastOtherFireTime;
    return since > (game.mgrNewYear2024.bInOtherPlayerFire ? OTHERS.atMost : OTHERS.between);
  }
  static setOtherPlayerLastFireTime(): void {
    this.lastOtherFireTime = time();
  }

  // ——— buying

  /** So many for so much each, or nothing at all. */
  static buyFireworks({ costItemId, buyItemId, price }: PurchaseOffer, count: number): boolean {
    const { mgrBag } = game;
    if (count < 1 || mgrBag.getItemAmount(costItemId) < count * price) return false;
    mgrBag.addItemAmount(costItemId, -count * price, '');
    mgrBag.giveAndShow([[buyItemId, count]]);
    return true;
  }

  // ——— launching

  /** Whether the player may throw or light one now; it is in his hand afterwards. */
  static takeFirework(itemId: number): boolean {
    const { mgrBag, mgrTip, mgrNewYear2024: feast } = game;
    if (time() - feast.fireworksLastRolePlayTime <= feast.fireworksConfig.roleEmitCd) return mgrTip.refuse('等一下再放吧');
    if (mgrBag.getItemAmount(itemId) < 1) return false;
    mgrBag.addItemAmount(itemId, -1, '');
    return true;
  }
  /** Out of the hand; the next one has to wait a little. */
  static throwFirework(itemId: number): void {
    MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_EMIT_BY_ROLE', { itemId });
    game.mgrNewYear2024.fireworksLastRolePlayTime = time();
  }
  /** Takes what stands in the rack and lights it. Nothing is taken when something of it is missing. */
  static launchRack(itemIds: readonly number[]): boolean {
    const { mgrBag, mgrTask, mgrNewYear2024: feast } = game;
    const bThere = itemIds.every((id) => mgrBag.getItemAmount(id) >= itemIds.filter((other) => other === id).length);
    if (itemIds.length === 0 || !bThere || !feast.isRackCool()) return false;
    for (const id of itemIds) mgrBag.addItemAmount(id, -1, '');
    feast.fireworksLastGroupPlayTime = time();
    MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_EMIT_BY_DIALOG', { itemIds: [...itemIds] });
    mgrTask.commitData('MSG_YEAR2024_FIREWORKS_PLAY', itemIds.length);
    return true;
  }
  static isRackCool(): boolean {
    const { fireworksConfig, fireworksLastGroupPlayTime } = game.mgrNewYear2024;
    return time() - fireworksLastGroupPlayTime > fireworksConfig.emitCd;
  }
  /** Somebody who sets them up like this is on the way to something. */
  static isRightBeginning(itemIds: readonly number[]): boolean {
    if (itemIds.length === 0) return false;
    return Object.values(cfg.get_year2024_fireworks_egg_db_map()).some(
      ({ ids }) => ids.length > itemIds.length && itemIds.every((id, i) => id === ids[i]),
    );
  }

  // ——— secret orders

  static resetFireworksRecord(): void {
    this.fireworksEggRecord = {};
    cfg.forDb_year2024_fireworks_egg_db((id) => {
      this.fireworksEggRecord[Number(id)] = [];
    });
  }
  /** One more has gone up from there. */
  static fireworksPlayRecord(itemId: number, x: number, y: number): void {
    const now = time();
    for (const { id, ids } of Object.values(cfg.get_year2024_fireworks_egg_db_map())) {
      const launches = (this.fireworksEggRecord[id] ??= []);
      const last = launches.at(-1);
      if (last && ids[launches.length] !== itemId) {
        launches.length = 0;
        console.log(`彩蛋 ${id} 中断`);
        continue;
      }
      // Too long a pause begins the order anew.
      if (last && now - last.time >= this.fireworksConfig.eggSpace) launches.length = 0;
      if (ids[launches.length] !== itemId) continue;
      launches.push({ itemId, time: now });
      console.log(`彩蛋 ${id} 进度${launches.length}`);
      if (launches.length < ids.length || launches.length < 2) continue;
      this.fireworksWaitPlay.push({ itemId: id, time: now, x, y });
      console.log(`彩蛋 ${id} 等待播放，清空其他`);
      game.mgrTask.commitData('MSG_YEAR2024_FIREWORKS_EGG_TRIG', 1);
      this.resetFireworksRecord();
      return;
    }
  }
  static recordFireworksEggBigRewardCount(): void {
    game.mgrNewYear2024.record.fireworksEggBigRewardCount++;
    game.mgrNewYear2024.saveRecord();
  }

  /** A box has come down, and lies there until somebody takes it, also tomorrow. */
  static addFireworksEggBox({ x, y }: Readonly<Point>): void {
    game.mgrNewYear2024.record.fireworksEggBoxes.push({ x, y });
    game.mgrNewYear2024.saveRecord();
  }
  /** Gives the box that he picks up, once. */
  static takeFireworksEggBox({ x, y }: Readonly<Point>): void {
    const { mgrNewYear2024: feast } = game;
    const boxes = feast.record.fireworksEggBoxes;
    const at = boxes.findIndex((box) => box.x === x && box.y === y);
    if (at < 0) return;
    boxes.splice(at, 1);
    feast.openFireworksEggBox();
    feast.saveRecord();
  }
  static openFireworksEggBox(): void {
    const { mgrBag, mgrDrop, mgrNewYear2024: feast } = game;
    const { eggBigRewardIds, eggBigRewardRatioAbout, eggSimpleDropId } = feast.fireworksConfig;
    const [first, each] = eggBigRewardRatioAbout;
    const wanted = eggBigRewardIds.filter((id) => mgrBag.getItemAmount(id) <= 0);
    if (wanted.length > 0 && random(1, 100) < first + each * feast.record.fireworksEggBigRewardCount) {
      feast.record.fireworksEggBigRewardCount = 0;
      mgrBag.giveAndShow([[randomOne(wanted)!, 1]]);
      feast.saveRecord();
    } else mgrBag.giveAndShow(mgrDrop.drop(eggSimpleDropId).map(({ itemId, amount }) => [itemId, amount]));
  }

  // ——— the cloud

  /** What the player launches tickles it. */
  static tickleCloud(): void {
    const { record } = game.mgrNewYear2024;
    if (record.fireworksInCloudState !== CLOUD.gathers) return;
    record.fireworksInCloudCount++;
    game.mgrNewYear2024.saveRecord();
  }
  static tryUpdateFireworks(seconds: number): void {
    const { record, fireworksConfig: config } = game.mgrNewYear2024;
    record.fireworksInCloudPassTime += seconds;
    const { fireworksInCloudCount: count, fireworksInCloudPassTime: passed, fireworksInCloudState: state } = record;
    if (state === CLOUD.gathers && count >= config.cloudMax) {
      this.changeCloud(CLOUD.sneezes);
      MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_CLOUD_BEGIN');
    } else if (state === CLOUD.sneezes && passed >= config.cloudRedBagDurTime) this.changeCloud(CLOUD.rests);
    else if (state === CLOUD.rests && passed >= config.cloudCdTime) this.changeCloud(CLOUD.gathers);
  }
  private static changeCloud(fireworksInCloudState: number): void {
    Object.assign(game.mgrNewYear2024.record, { fireworksInCloudState, fireworksInCloudCount: 0, fireworksInCloudPassTime: 0 });
    game.mgrNewYear2024.saveRecord();
  }
}
