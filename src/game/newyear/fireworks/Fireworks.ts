import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomOne } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';
import { RedPackets } from '../RedPackets';
import { registerLights } from './registerLights';

/** States of the cloud over the square. Enough fireworks make it sneeze, and red packets fall. */
export const CLOUD = { gathers: 0, sneezes: 1, rests: 2 } as const;
/**
 * `between`: seconds between two fireworks of other players. `atMost`: seconds after which the next one may come even if the last player never
 * arrived.
 */
const OTHERS = { between: 20, atMost: 60 } as const;

/** A thing for sale and its price. */
export interface PurchaseOffer {
  costItemId: number;
  buyItemId: number;
  price: number;
  /** Most pieces that the player can afford. */
  max: number;
}
interface Launch {
  itemId: number;
  /** Seconds of the real clock. */
  time: number;
}
interface Awaited extends Launch, Point {}

/** Fireworks from the hand and from the rack, secret orders of fireworks with a reward, and the cloud over the square. */
export class Fireworks extends RedPackets {
  /** Real seconds of the last launch from the hand, and from the rack. */
  static fireworksLastRolePlayTime = 0;
  static fireworksLastGroupPlayTime = 0;
  static bInAreaFireworks = false;
  /** Whether another player is on the way to launch a firework. */
  static bInOtherPlayerFire = false;
  private static lastOtherFireTime = 0;
  /** `fireworksEggRecord`: launches so far for each secret order. `fireworksWaitPlay`: completed orders whose effect still has to be shown. */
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

  /** Buys `count` pieces, or nothing if the player can't pay for all of them. */
  static buyFireworks({ costItemId, buyItemId, price }: PurchaseOffer, count: number): boolean {
    const { mgrBag } = game;
    if (count < 1 || mgrBag.getItemAmount(costItemId) < count * price) return false;
    mgrBag.addItemAmount(costItemId, -count * price, '');
    mgrBag.giveAndShow([[buyItemId, count]]);
    return true;
  }

  // ——— launching

  /** Takes a firework from the bag into the player's hand. Returns whether it may be launched now. */
  static takeFirework(itemId: number): boolean {
    const { mgrBag, mgrTip, mgrNewYear2024: feast } = game;
    if (Math.abs(time() - feast.fireworksLastRolePlayTime) <= feast.fireworksConfig.roleEmitCd) return mgrTip.refuse('等一下再放吧');
    if (mgrBag.getItemAmount(itemId) < 1) return false;
    mgrBag.addItemAmount(itemId, -1, '');
    return true;
  }
  /** Launches the firework in the player's hand and begins a short pause. */
  static throwFirework(itemId: number): void {
    MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_EMIT_BY_ROLE', { itemId });
    game.mgrNewYear2024.fireworksLastRolePlayTime = time();
  }
  /** Launches all fireworks of the rack. If one of them is missing nothing happens. */
  static launchRack(itemIds: readonly number[]): boolean {
    const { mgrBag, mgrTask, mgrNewYear2024: feast } = game;
    const bThere = itemIds.every((id) => mgrBag.getItemAmount(id) >= itemIds.filter((other) => other === id).length);
    if (itemIds.length === 0 || !bThere || !feast.isRackCool()) return false;
    for (const id of itemIds) mgrBag.addItemAmount(id, -1, '');
    feast.fireworksLastGroupPlayTime = time();
    // A secret order that is complete in the rack counts even if the player launched something else just before.
    if (Object.values(cfg.get_year2024_fireworks_egg_db_map()).some(({ ids }) => ids.join() === itemIds.join())) this.resetFireworksRecord();
    MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_EMIT_BY_DIALOG', { itemIds: [...itemIds] });
    mgrTask.commitData('MSG_YEAR2024_FIREWORKS_PLAY', itemIds.length);
    return true;
  }
  static isRackCool(): boolean {
    const { fireworksConfig, fireworksLastGroupPlayTime } = game.mgrNewYear2024;
    return Math.abs(time() - fireworksLastGroupPlayTime) > fireworksConfig.emitCd;
  }
  /** Whether these fireworks are the beginning of a secret order. */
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
  /** Counts a launch for all secret orders. */
  static fireworksPlayRecord(itemId: number, x: number, y: number): void {
    const now = time();
    for (const { id, ids } of Object.values(cfg.get_year2024_fireworks_egg_db_map())) {
      const launches = (this.fireworksEggRecord[id] ??= []);
      const last = launches.at(-1);
      // A pause that is too long starts the order anew.
      if (last && now - last.time >= this.fireworksConfig.eggSpace) launches.length = 0;
      else if (last && ids[launches.length] !== itemId) {
        launches.length = 0;
        console.log(`彩蛋 ${id} 中断`);
        continue;
      }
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

  /** Saves the place of a box that a secret order has dropped. It lies there until the player takes it, even on later days. */
  static addFireworksEggBox({ x, y }: Readonly<Point>): void {
    game.mgrNewYear2024.record.fireworksEggBoxes.push({ x, y });
    game.mgrNewYear2024.saveRecord();
  }
  /** Opens and removes the box that the player picks up. */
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

  // ——— cloud

  /** Counts a launch of the player towards the next sneeze of the cloud. */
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
