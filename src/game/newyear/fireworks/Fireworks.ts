import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomOne } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';
import { RedPackets } from '../RedPackets';
import { registerLights } from './registerLights';

/** States of the cloud over the square. */
export const CLOUD = { gathers: 0, sneezes: 1, rests: 2 } as const;
/** Seconds between two fireworks of other players, and the longest wait for a player who got lost. */
const OTHERS = { between: 20, atMost: 60 } as const;

/** A thing for sale and its price. */
export interface PurchaseOffer {
  costItemId: number;
  buyItemId: number;
  price: number;
  /** The most that the player can afford. */
  max: number;
}
interface Launch {
  itemId: number;
  /** Time in seconds of the wall clock. */
  time: number;
}
interface Awaited extends Launch, Point {}

/** Fireworks by hand and from the rack, secret orders of launches, and the cloud over the square. */
export class Fireworks extends RedPackets {
  /** Time of the last launch by hand and from the rack, in seconds of the wall clock. */
  static fireworksLastRolePlayTime = 0;
  static fireworksLastGroupPlayTime = 0;
  static bInAreaFireworks = false;
  /** Whether another player is on the way to launch a firework. */
  static bInOtherPlayerFire = false;
  private static lastOtherFireTime = 0;
  /** Launches made so far for each secret order, and the answers to complete orders that are still to play. */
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

  /** Buys `count` of the offer, or nothing when it can't be paid in full. */
  static buyFireworks({ costItemId, buyItemId, price }: PurchaseOffer, count: number): boolean {
    const { mgrBag } = game;
    if (count < 1 || mgrBag.getItemAmount(costItemId) < count * price) return false;
    mgrBag.addItemAmount(costItemId, -count * price, '');
    mgrBag.giveAndShow([[buyItemId, count]]);
    return true;
  }

  // ——— launching

  /** Takes a firework into the player's hand. Answers whether it may be launched now. */
  static takeFirework(itemId: number): boolean {
    const { mgrBag, mgrTip, mgrNewYear2024: feast } = game;
    if (Math.abs(time() - feast.fireworksLastRolePlayTime) <= feast.fireworksConfig.roleEmitCd) return mgrTip.refuse('等一下再放吧');
    if (mgrBag.getItemAmount(itemId) < 1) return false;
    mgrBag.addItemAmount(itemId, -1, '');
    return true;
  }
  /** Launches the firework in the player's hand; a short pause follows. */
  static throwFirework(itemId: number): void {
    MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_EMIT_BY_ROLE', { itemId });
    game.mgrNewYear2024.fireworksLastRolePlayTime = time();
  }
  /** Launches all fireworks in the rack. Nothing is spent when one of them is missing. */
  static launchRack(itemIds: readonly number[]): boolean {
    const { mgrBag, mgrTask, mgrNewYear2024: feast } = game;
    const bThere = itemIds.every((id) => mgrBag.getItemAmount(id) >= itemIds.filter((other) => other === id).length);
    if (itemIds.length === 0 || !bThere || !feast.isRackCool()) return false;
    for (const id of itemIds) mgrBag.addItemAmount(id, -1, '');
    feast.fireworksLastGroupPlayTime = time();
    // What was thrown before doesn't spoil a secret order that stands complete in the rack.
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
  /** Counts a launch for the secret orders. */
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

  /** Remembers a fallen box. It lies there until the player takes it, also on later days. */
  static addFireworksEggBox({ x, y }: Readonly<Point>): void {
    game.mgrNewYear2024.record.fireworksEggBoxes.push({ x, y });
    game.mgrNewYear2024.saveRecord();
  }
  /** Opens a box that the player picks up, and removes it. */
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

  /** Counts a launch by the player towards the cloud's next sneeze. */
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
