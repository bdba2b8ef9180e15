import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import type { Actor } from '@/world/actors/Actor';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { WORK } from '@/world/work/kinds';
import { mayWork } from '@/world/work/mayWork';
import { tellFestivals } from '@/world/work/tellFestivals';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { polygonAlgorithm } from '@/zvframework/tools/geometry';
import { drawByWeight, random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { GoSeaBaseConfigRow } from './rows';
import type { GoSeaArea } from './world/GoSeaArea';
import type { GoSeaCreature } from './world/GoSeaCreature';

export { GO_SEA_CREATURE_CATCH_TYPE, GO_SEA_CREATURE_MOVE_TYPE, GO_SEA_CREATURE_TYPE } from './rows';
export const INITIAL_BEHAVIOR = { none: 0, rampage: 1 } as const;
export const GO_SEA_ABNORMAL_STATE = { poison: 'poison', electriced: 'electriced', caught: 'caught' } as const;
type AbnormalState = keyof typeof GO_SEA_ABNORMAL_STATE;
export type Range = readonly [low: number, high: number];

/** A creature on the beach. */
export interface SeaCreature {
  uid: number;
  areaId: number;
  creatureId: number;
  seaCreature: GoSeaCreature | null;
  initX: number;
  initY: number;
  initialBehavior: (typeof INITIAL_BEHAVIOR)[keyof typeof INITIAL_BEHAVIOR];
}
interface GoSeaRecord {
  count: number;
  received: number[];
  /** Game day of the last outing: there is one a day, because the tide goes out once. */
  lastDay: number;
}

const START = { x: 2302, y: -2311 } as const;
/** View during an outing: towards the sea, where the waves come from. */
const SEAWARD = { up: 0, zoom: 0.92 } as const;
/** The option by which 鲁伯 offers an outing. Its hours leave two hours of light. */
const OUTING = { id: 526_002_010, once: 'day' } as const;
const SKIN = 'normal012';
const MASK = 10_003_391;
const [CRAB, RAZOR_CLAM] = [10_003_301, 10_003_316];
const OWNER = 'goSea';
/** A swarm after a big wave: its area, the distance between creatures and from the edges, and how far each may stand off its line. */
const SWARM = { areaId: 2, step: 200, margin: 100, jitter: 30 } as const;
/** A big wave takes one in this many of the creatures caught. */
const CATCHES_PER_LOSS = 3;
/** Chances that a big wave brings crabs, or razor clams. */
const SWARM_CHANCE = { crabs: 0.4, clams: 0.4 } as const;
export const CATCH_DIALOG = 'vGoSeaCreatureDetailDialog';

/**
 * Outings to the beach at low tide. Small waves replace the lowest creatures; a big one takes a third of the bucket unless the player hides. Beach,
 * waves and creatures are on the map (`world/`) and tell this manager what happens there.
 */
export class mgrGoSea extends GameManager {
  static override readonly RECORD_KEY = 'mgrGoSea';
  static readonly verbs: VerbsOf<'sea.go'> = { 'sea.go': { run: () => mgrGoSea.tryGoSea() } };
  static baseConfig: GoSeaBaseConfigRow;
  private static record: GoSeaRecord;

  static goSeaArea: GoSeaArea | null = null;
  static goSeaAreaXRange: Range = [0, 0];
  static goSeaAreaYRange: Range = [0, 0];
  /** Range of y for creatures: small waves begin at its lower end, and the big one reaches the upper one. */
  static readonly creatureYRange: Range = [-2780, -2250];
  static curGoSeaCreatures: Record<number, SeaCreature> = {};
  static UID = 1;
  static bInAreaGoSea = false;
  /** Whether the player is under the tub while a big wave goes over it. */
  static bRoleInHide = false;
  static catchedCreatures: Record<number, number> = {};
  /** Creatures within reach, in the order in which the player came to them. */
  static canCatchCreatureUIDs: number[] = [];
  static canCatchPoolIds: number[] = [];
  static smallLangTriggerDuration = 0;
  static smallLangPassTime = 0;
  static bWaitingBigLang = false;
  static restBigLangTime = 0;
  /** Seconds until the next big wave is in sight. */
  private static calmTime = 0;
  private static bStartGoSea = false;
  private static startedAt = 0;
  private static abnormalState: AbnormalState | null = null;

  static override onLoad(): void {
    mgrGoSea.baseConfig = cfg.get_go_sea_base_config_db(1)!;
    mgrGoSea.record = mgrGoSea.read<GoSeaRecord>({ count: 0, received: listOf(0), lastDay: 0 });
    mgrGoSea.bStartGoSea = false;
    mgrGoSea.startedAt = 0;
    mgrGoSea.bInAreaGoSea = false;
    mgrGoSea.curGoSeaCreatures = {};
    mgrGoSea.catchedCreatures = {};
    mgrGoSea.calmDown();
  }

  static readonly freshShift = { bucket: mapOf(0), startedAt: 0 };
  /** Called at the next start if the page was closed during an outing. The outing goes on if the tide is still out. */
  static settleShift({ bucket, startedAt }: typeof mgrGoSea.freshShift): void {
    if (mgrGoSea.restOf(startedAt) > 0) mgrGoSea.startGoSea({ bucket, startedAt });
    else mgrGoSea.pourOut(bucket);
  }
  /** Puts the catch into the bag, however an outing ends. */
  private static pourOut(bucket: Record<number, number>): void {
    game.mgrShift.close('mgrGoSea');
    for (const [creatureId, amount] of Object.entries(bucket))
      if (amount > 0 && cfg.get_go_sea_creature_db(creatureId)) game.mgrBag.addItemAmount(Number(creatureId), amount, '');
  }

  // ——— an outing

  static isStartedGoSea(): boolean {
    return mgrGoSea.bStartGoSea;
  }
  static isWentToday(): boolean {
    return mgrGoSea.record.lastDay === game.mgrGameTimer.getCurDayIndex();
  }
  /** Called when the player asks for an outing at the pier. */
  static tryGoSea(): void {
    const { hours } = cfg.get_fix_NPC_option_db(OUTING.id)!;
    if (mayWork({ ...hours, also: [[mgrGoSea.isWentToday(), '今天的潮已经退过了，明天再来吧!']] })) mgrGoSea.startGoSea();
  }
  static startGoSea(before?: typeof mgrGoSea.freshShift): void {
    const world = GameController.ins;
    if (mgrGoSea.bStartGoSea || !world) return;
    // The player is moved before the outing starts, because moving them ends any activity.
    world.transmitToPos(START.x, START.y);
    mgrGoSea.calmDown();
    mgrGoSea.catchedCreatures = { ...before?.bucket };
    mgrGoSea.bStartGoSea = true;
    mgrGoSea.bInAreaGoSea = true;
    mgrGoSea.startedAt = before?.startedAt ?? game.mgrGameTimer.getCurTime();
    mgrGoSea.keepBucket();
    game.mgrGame.setTempSkin(SKIN, OWNER);
    game.mgrGame.setTempHeadwearId(MASK);
    game.mgrGame.setVehicleNoneTag(OWNER, true);
    world.wantedView = SEAWARD;
    mgrGoSea.clearSeaCreature();
    mgrGoSea.tryGenerateGoSeaCreature();
    mgrGoSea.tryGenerateShuiBo();
    game.mgrTip.showMsgTip(before ? '潮还没回来，接着赶！' : '开始赶海咯！');
    game.mgrSound.play(SOUND.tideMusic);
    if (!before) mgrGoSea.addGoSeaCount();
  }
  /** Game seconds until the water is back. */
  static getRestTime(): number {
    return mgrGoSea.restOf(mgrGoSea.startedAt);
  }
  private static restOf(startedAt: number): number {
    return Math.max(0, mgrGoSea.baseConfig.outingTime - game.mgrGameTimer.elapsed(startedAt));
  }
  /** Ends the outing if time is up or the player has left the beach, but not in the middle of a catch. */
  static tryEndGoSea(): void {
    if (!mgrGoSea.bStartGoSea || mgrGoSea.bCatching) return;
    if (mgrGoSea.getRestTime() > 0 && mgrGoSea.bInAreaGoSea) return;
    game.mgrTip.showMsgTip('涨潮了，回岸！');
    mgrGoSea.comeAshore();
  }
  /** Ends the outing and shows the catch with its worth. */
  static comeAshore(): void {
    const items = mgrGoSea.getCatchedCreatureArr().map(({ creatureId, amount }) => ({ itemId: creatureId, amount }));
    mgrGoSea.exitGoSea();
    const worth = items.reduce((sum, { itemId, amount }) => sum + amount * (cfg.get_go_sea_creature_db(itemId)?.sellPrice ?? 0), 0);
    game.mgrTip.addGotItemsTip(items, { place: 'BuildingSeafoodMarket', name: '潮汐海鲜市场', pays: game.mgrGameVip.proceedsOf(worth) });
  }
  static exitGoSea(): void {
    if (!mgrGoSea.bStartGoSea) return;
    mgrGoSea.bStartGoSea = false;
    const catched = mgrGoSea.catchedCreatures;
    mgrGoSea.catchedCreatures = {};
    mgrGoSea.pourOut(catched);
    game.mgrGame.setTempSkin('', OWNER);
    game.mgrGame.setTempHeadwearId(0);
    game.mgrGame.setVehicleNoneTag(OWNER, false);
    DialogBase.CUR_VIEWS[CATCH_DIALOG]?.closeDialog(true);
    mgrGoSea.removeAll();
    mgrGoSea.calmDown();
    GameController.ins?.lookAsUsual();
    game.mgrPhone.playCurMusic();
    game.mgrTask.commitData('MSG_FINISH_FUN_ANY', 1);
    tellFestivals({ workId: WORK.fishing, bWell: true });
  }
  /** Clears waves and injuries for the next outing. */
  private static calmDown(): void {
    mgrGoSea.smallLangTriggerDuration = 0;
    mgrGoSea.smallLangPassTime = 0;
    mgrGoSea.bWaitingBigLang = false;
    mgrGoSea.restBigLangTime = 0;
    mgrGoSea.calmTime = randomFloat(...mgrGoSea.baseConfig.bigLangIntervals);
    mgrGoSea.abnormalState = null;
    mgrGoSea.canCatchCreatureUIDs = [];
    mgrGoSea.canCatchPoolIds = [];
    mgrGoSea.endHide();
  }

  // ——— creatures on the beach

  private static get bCatching(): boolean {
    return DialogBase.CUR_VIEWS[CATCH_DIALOG] !== undefined;
  }
  /** Places new creatures in every area. `band`: only those whose y falls into this range. */
  static tryGenerateGoSeaCreature(band?: Range): void {
    if (!GameController.ins) return;
    cfg.forDb_go_sea_area_db((_id, { id: areaId, pathPoint, width, height, creatureAmountRange, creatureWeights }) => {
      const middle = game.mgrGame.getPathPointData(pathPoint);
      if (!middle) return;
      for (let left = random(...creatureAmountRange); left > 0; left--) {
        const id = drawByWeight(creatureWeights)!;
        const uid = mgrGoSea.UID++;
        const [x, y] = [middle.x + randomFloat(-width, width), middle.y + randomFloat(-height, height)];
        if (!band || (band[0] <= y && y <= band[1])) mgrGoSea.place(uid, areaId, id, x, y, INITIAL_BEHAVIOR.none);
      }
    });
  }
  private static place(uid: number, areaId: number, creatureId: number, initX: number, initY: number, initialBehavior: 0 | 1): void {
    const creature: SeaCreature = { uid, areaId, creatureId, seaCreature: null, initX, initY, initialBehavior };
    mgrGoSea.curGoSeaCreatures[uid] = creature;
    creature.seaCreature = mgrGoSea.addToWorld('GoSeaCreature', uid) as GoSeaCreature;
  }
  private static addToWorld(name: string, id: number): Actor {
    const world = GameController.ins!;
    return world.addActor(NPCBase.getNpcLogicEntity(name, id, world.node)!);
  }

  /** Removes the creatures within one of the ranges; without a range, all of them. */
  static clearSeaCreature(xRange?: Range, yRange?: Range): void {
    if (mgrGoSea.bCatching || !GameController.ins) return;
    const illegal = [xRange, yRange].find((range) => range && range.length !== 2);
    if (illegal) {
      console.error('清除范围非法！', illegal);
      return;
    }
    const within = (at: number, range?: Range) => range !== undefined && range[0] < at && at < range[1];
    for (const { uid, seaCreature } of Object.values(mgrGoSea.curGoSeaCreatures)) {
      if (!seaCreature) continue;
      if ((!xRange && !yRange) || within(seaCreature.x, xRange) || within(seaCreature.y, yRange)) mgrGoSea.clearSeaCreatureByUID(uid);
    }
  }
  static clearSeaCreatureByUID(uid: number): void {
    const actor = mgrGoSea.curGoSeaCreatures[uid]?.seaCreature;
    delete mgrGoSea.curGoSeaCreatures[uid];
    if (!actor) return;
    GameController.ins?.removeActor(actor);
    actor.destory();
  }
  private static removeAll(): void {
    for (const { uid } of Object.values(mgrGoSea.curGoSeaCreatures)) mgrGoSea.clearSeaCreatureByUID(uid);
  }
  static getCreatureInfo(uid: number): SeaCreature | null {
    return mgrGoSea.curGoSeaCreatures[uid] ?? null;
  }
  static isAreaHaveCreature(areaId: number): boolean {
    return Object.values(mgrGoSea.curGoSeaCreatures).some((creature) => creature.areaId === areaId);
  }
  /** Adds the water rings of the pools, unless they are still there from an earlier outing. */
  static tryGenerateShuiBo(): void {
    const there = new Set([...GameController.ins!.actorsMap.values()].filter(({ name }) => name === 'GoSeaShuiBo').map(({ id }) => id));
    cfg.forDb_go_sea_area_db((_id, { id, bPool }) => bPool && !there.has(id) && mgrGoSea.addToWorld('GoSeaShuiBo', id));
  }

  // ——— creatures within reach

  static addCanCatchCreatureUID(uid: number): void {
    if (!mgrGoSea.canCatchCreatureUIDs.includes(uid)) mgrGoSea.canCatchCreatureUIDs.push(uid);
  }
  static removeCanCatchCreatureUID(uid: number): void {
    mgrGoSea.canCatchCreatureUIDs = mgrGoSea.canCatchCreatureUIDs.filter((one) => one !== uid);
  }
  static canCatchCreatureAreaId(areaId: number): void {
    if (!mgrGoSea.canCatchPoolIds.includes(areaId)) mgrGoSea.canCatchPoolIds.push(areaId);
  }
  static removeCanCatchCreatureAreaId(areaId: number): void {
    mgrGoSea.canCatchPoolIds = mgrGoSea.canCatchPoolIds.filter((one) => one !== areaId);
  }
  /** The creature that the player would catch now; 0 for none. */
  static getCurCatchCreatureUID(): number {
    mgrGoSea.canCatchCreatureUIDs = mgrGoSea.canCatchCreatureUIDs.filter((uid) => mgrGoSea.getCreatureInfo(uid));
    const [nearest] = mgrGoSea.canCatchCreatureUIDs;
    if (nearest) return nearest;
    for (const areaId of mgrGoSea.canCatchPoolIds) {
      const uids = Object.values(mgrGoSea.curGoSeaCreatures)
        .filter((creature) => creature.areaId === areaId)
        .map(({ uid }) => uid);
      if (uids.length > 0) return Math.min(...uids);
    }
    return 0;
  }

  /** Catches a creature. Returns false if it is gone, for example because a wave was quicker. */
  static tryCatch(uid: number): boolean {
    const creature = mgrGoSea.getCreatureInfo(uid)?.seaCreature;
    creature?.tryCatchCreature();
    return Boolean(creature);
  }

  // ——— the bucket

  static catchCreature(uid: number): void {
    const creature = mgrGoSea.curGoSeaCreatures[uid];
    if (!creature) return;
    const { creatureId } = creature;
    mgrGoSea.catchedCreatures[creatureId] = (mgrGoSea.catchedCreatures[creatureId] ?? 0) + 1;
    mgrGoSea.keepBucket();
    mgrGoSea.clearSeaCreatureByUID(uid);
  }
  private static keepBucket(): void {
    game.mgrShift.keep('mgrGoSea', { bucket: { ...mgrGoSea.catchedCreatures }, startedAt: mgrGoSea.startedAt });
  }
  static getCatchedCreatureArr(): { creatureId: number; amount: number }[] {
    return Object.entries(mgrGoSea.catchedCreatures)
      .filter(([, amount]) => amount > 0)
      .map(([creatureId, amount]) => ({ creatureId: Number(creatureId), amount }));
  }
  static getCatchedCreatureAmount(): number {
    return mgrGoSea.getCatchedCreatureArr().reduce((sum, { amount }) => sum + amount, 0);
  }

  // ——— waves

  static getLangTargetHeight(reach: number): number {
    const [low, high] = mgrGoSea.creatureYRange;
    return low + (high - low) * reach;
  }
  static tryTriggerSmallLang(dt: number): void {
    if (!mgrGoSea.bStartGoSea || mgrGoSea.bWaitingBigLang) return;
    const { smallLangIntervals, smallLangRange } = mgrGoSea.baseConfig;
    if (mgrGoSea.smallLangTriggerDuration === 0) mgrGoSea.smallLangTriggerDuration = randomFloat(...smallLangIntervals);
    mgrGoSea.smallLangPassTime += dt;
    if (mgrGoSea.smallLangPassTime < mgrGoSea.smallLangTriggerDuration) return;
    mgrGoSea.smallLangTriggerDuration = 0;
    mgrGoSea.smallLangPassTime = 0;
    const targetHeight = mgrGoSea.getLangTargetHeight(randomFloat(...smallLangRange));
    MsgHandler.sendMsg(MESSAGE.MSG_GO_SEA_TRIGGER_SMALL_LANG, { targetHeight });
  }
  static waitingTriggerBigLang(dt: number): void {
    if (!mgrGoSea.bStartGoSea) return;
    if (!mgrGoSea.bWaitingBigLang) mgrGoSea.watchTheSea(dt);
    else if (game.mgrAd.bInVideo) mgrGoSea.callOffBigLang();
    else {
      mgrGoSea.restBigLangTime -= dt;
      if (mgrGoSea.restBigLangTime <= 0) mgrGoSea.breakBigLang();
    }
  }
  private static watchTheSea(dt: number): void {
    mgrGoSea.calmTime -= dt;
    // The last catch is safe: no wave comes after the end of the time.
    if (mgrGoSea.calmTime > 0 || mgrGoSea.getRestTime() === 0) return;
    mgrGoSea.bWaitingBigLang = true;
    mgrGoSea.restBigLangTime = mgrGoSea.baseConfig.bigLangWarning;
  }
  /** Calls off a big wave that the player couldn't see because of a video. */
  private static callOffBigLang(): void {
    mgrGoSea.waitForNextBigLang();
    mgrGoSea.endHide();
  }
  private static waitForNextBigLang(): void {
    mgrGoSea.bWaitingBigLang = false;
    mgrGoSea.calmTime = randomFloat(...mgrGoSea.baseConfig.bigLangIntervals);
  }
  private static breakBigLang(): void {
    mgrGoSea.waitForNextBigLang();
    MsgHandler.sendMsg(MESSAGE.MSG_GO_SEA_TRIGGER_BIG_LANG);
    if (!mgrGoSea.bRoleInHide) mgrGoSea.washAway();
  }
  private static washAway(): void {
    const amount = mgrGoSea.getCatchedCreatureAmount();
    if (amount === 0) return;
    game.mgrTip.showMsgTip('已抓的部分海鲜被冲跑了！大浪记得要躲避哦！');
    for (let left = Math.floor(amount / CATCHES_PER_LOSS); left > 0; left--) {
      const { creatureId } = randomOne(mgrGoSea.getCatchedCreatureArr())!;
      mgrGoSea.catchedCreatures[creatureId]!--;
    }
    mgrGoSea.keepBucket();
  }

  /** Called when a wave is over: the player comes out of hiding. */
  static endHide(): void {
    mgrGoSea.bRoleInHide = false;
    GameController.ins?.role?.parts.beach.endGoSeaHide();
  }

  // ——— events of a big wave

  static triggerSpecialEvent(): void {
    const draw = random();
    if (draw < SWARM_CHANCE.crabs) mgrGoSea.triggerManyCrab();
    else if (draw < SWARM_CHANCE.crabs + SWARM_CHANCE.clams) mgrGoSea.triggerManyChengZi();
  }
  /** Fills the beach with crabs that run off to the right. */
  static triggerManyCrab(): void {
    mgrGoSea.swarm(1 / 3, () => mgrGoSea.getBigLangCreatureId1() ?? CRAB, INITIAL_BEHAVIOR.rampage);
  }
  static triggerManyChengZi(): void {
    mgrGoSea.swarm(1, () => mgrGoSea.getBigLangCreatureId2() ?? RAZOR_CLAM, INITIAL_BEHAVIOR.none);
  }
  /** Replaces all creatures with a swarm, line by line. `part`: how much of each line is filled, from the left. */
  private static swarm(part: number, kind: () => number, behavior: 0 | 1): void {
    mgrGoSea.clearSeaCreature();
    const { areaId, step, margin, jitter } = SWARM;
    const lines = polygonAlgorithm(mgrGoSea.goSeaArea?.effectArea ?? [], step);
    for (const [y, spans] of Object.entries(lines))
      for (const { x1, x2 } of spans) {
        const end = x1 + (x2 - x1) * part - margin;
        for (let x = x1 + margin; x < end; x += step) {
          const off = () => randomFloat(-jitter, jitter);
          mgrGoSea.place(mgrGoSea.UID++, areaId, kind(), x + off(), Number.parseInt(y, 10) + off(), behavior);
        }
      }
  }
  static getBigLangCreatureId1(): number | undefined {
    return drawByWeight(mgrGoSea.baseConfig.bigLangCreature1Weights);
  }
  static getBigLangCreatureId2(): number | undefined {
    return drawByWeight(mgrGoSea.baseConfig.bigLangCreature2Weights);
  }

  // ——— injuries

  static enterAbnormalState(state: AbnormalState): void {
    mgrGoSea.abnormalState = state;
    GameController.ins?.after(mgrGoSea.baseConfig.abnormalTime, () => {
      if (mgrGoSea.abnormalState === state) mgrGoSea.abnormalState = null;
    });
  }
  static getCurAbnormalState(): AbnormalState | null {
    return mgrGoSea.abnormalState;
  }

  // ——— rewards for regular visits

  static addGoSeaCount(): void {
    mgrGoSea.record.count++;
    mgrGoSea.record.lastDay = game.mgrGameTimer.getCurDayIndex();
    mgrGoSea.save(mgrGoSea.record);
    game.mgrOptions.use(OUTING);
  }
  static getGoSeaCount(): number {
    return mgrGoSea.record.count;
  }
  static isReceivedGoSeaCountReward(rewardId: number): boolean {
    return mgrGoSea.record.received.includes(rewardId);
  }
  static tryReceiveGoSeaCountReward(rewardId: number): boolean {
    const row = cfg.get_go_sea_reward_db(rewardId);
    if (!row || mgrGoSea.record.count < row.goSeaCount || mgrGoSea.isReceivedGoSeaCountReward(rewardId)) return false;
    mgrGoSea.record.received.push(rewardId);
    mgrGoSea.save(mgrGoSea.record);
    const [itemId, amount] = row.reward;
    game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTip.addGotItemTip(itemId, amount);
    return true;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGoSea: typeof mgrGoSea;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    'sea.go': object;
  }
}
