import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { isSonsLife } from '@/world/role/whoseLife';
import { E_PLAYER_STATE, E_TASK_STATE } from '@/zvframework/Const';
import { feastMoment, feastTime, feastWindow, isFeast } from '@/zvframework/feasts';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { slot } from '@/zvframework/slot';
import { clamp } from '@/zvframework/tools/data';
import { drawByWeight, random, randomFloat, shuffle } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { DAY_MS } from '@/zvframework/tools/time';
import type { Anniversary2024BaseConfigRow } from './balloons/rows';
import type { Shot } from './balloons/Shot';

/** The task that gives the player a slingshot. */
export const SLINGSHOT_TASK = 19_020_001;
/** The slingshot task and the wishes of neighbours. All of them begin anew with the next festival. */
export const SERIES = [
  SLINGSHOT_TASK,
  ...[19_019_901, 19_019_940, 19_019_950, 19_019_960, 19_019_970, 19_019_980, 19_019_990],
  ...[19_020_050, 19_020_060, 19_020_070, 19_020_080, 19_020_090, 19_020_100, 19_020_110, 19_020_120],
] as const;
const { ITEM_ID_SLINGSHOT: SLINGSHOT, ITEM_ID_SLINGSHOT_BULLET: BULLET, ITEM_ID_ANNIVERSARY_2024_TICKET: TICKET } = Item;
const { ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT: FRAGMENT, ITEM_ID_ANNIVERSARY_2024_CLOTHES: CLOTHES } = Item;

/** The numbers stand in saves. */
export const balloon_state = { hide: 0, showing: 1, idle: 2, boom: 3 } as const;
export type BalloonState = (typeof balloon_state)[keyof typeof balloon_state];
export interface BalloonInfo {
  type: number;
  state: BalloonState;
  /** Seconds since 1970: the balloon's next try to come back counts from here. */
  startTime: number;
  generateRatio: number;
}
export interface Card {
  posId: number;
  itemId: number;
  amount: number;
  bRewarded: boolean;
}
export interface RoundCard extends Card {
  round: number;
}

/** Least and most marbles for a job or a won game. */
const MARBLES_PER_JOB = [3, 8] as const;
const DEGREES_PER_TAP = 2;
const SPEED = 900;
const CARDS_IN_POOL = 16;
const SCRAPS_PER_OUTFIT = 100;
/** Gifts in a row without a scrap of the festive clothes, after which some are certain. */
const GIFTS_BEFORE_SCRAPS = 6;

const cards = () => mapOf<Card>({ posId: 0, itemId: 0, amount: 0, bRewarded: false });
const fresh = () => ({
  bFirstTip: false,
  rewardRoundInfo: mapOf(mapOf<RoundCard>({ round: 0, posId: 0, itemId: 0, amount: 0, bRewarded: false })),
  balloonInfos: mapOf<BalloonInfo>({ type: 1, state: balloon_state.hide, startTime: 0, generateRatio: 0 }),
  specialRewardInfo: cards(),
  specialRefreshCount: 0,
  specialRewardShowRatio: mapOf(0),
  noFragmentCount: 0,
});

/** Balloons with gifts over the streets in the son's life, and the slingshot. Jobs bring the marbles for it. */
export class mgrAnniversary2024 extends GameManager {
  static override readonly RECORD_KEY = 'mgrAnniversary2024';
  static readonly verbs: VerbsOf<'balloons.look'> = {
    // Without a slingshot the player first learns where to get one.
    'balloons.look': {
      run: () => game.mgrDirector.openDialog(mgrAnniversary2024.mayLook() ? 'vAnniversary2024ActivityDialog' : 'vAnniversary2024StartDialog'),
    },
  };
  private static record = fresh();
  private static shootAngle = 0;
  private static bShooting = false;
  private static today = { second: 0, day: 0 };
  /** Marbles in the air, oldest first. */
  static bullets: Shot[] = [];
  /** The kind of balloon that each gift came from, by the item id of the gift. */
  static balloonGift2Type: Record<number, number> = {};
  static readonly bulletSpeed = SPEED;

  static override onLoad(): void {
    Object.assign(mgrAnniversary2024, { bullets: [], bShooting: false, balloonGift2Type: {}, today: { second: 0, day: 0 } });
    mgrAnniversary2024.loadRecord();
    slot.on(mgrAnniversary2024, { MSG_FESTIVE_WORK: ({ bWell }) => bWell && mgrAnniversary2024.getBulletReward() });
  }
  static override onStart(): void {
    mgrAnniversary2024.loadDefault();
  }
  static loadRecord(): void {
    mgrAnniversary2024.record = mgrAnniversary2024.read(fresh());
  }
  static saveRecord(): void {
    mgrAnniversary2024.save(mgrAnniversary2024.record);
  }
  static get baseConfig(): Anniversary2024BaseConfigRow {
    return cfg.get_anniversary2024_base_config_db(1)!;
  }
  static loadDefault(): void {
    const { record, baseConfig } = mgrAnniversary2024;
    [mgrAnniversary2024.shootAngle] = baseConfig.shootAngleRange;
    for (const row of Object.values(cfg.get_anniversary2024_lottery_round_db_map()))
      record.rewardRoundInfo[row.id] ??= mgrAnniversary2024.deal(row.id);
    for (const { id, giftItemId } of Object.values(cfg.get_balloon_type_db_map()))
      if (giftItemId) mgrAnniversary2024.balloonGift2Type[giftItemId] = id;
    if (game.mgrPlot.isTaskFinished(SLINGSHOT_TASK) && !game.mgrBag.getItemAmount(SLINGSHOT)) game.mgrBag.addItemAmount(SLINGSHOT, 1, '');
    for (const itemId of baseConfig.specialRewardIds) record.specialRewardShowRatio[itemId] ??= 0;
    mgrAnniversary2024.tryRefreshSpecialReward();
  }
  /** After the festival: pays the wishes that are fulfilled and removes all of them from the task card. */
  static endSeries(): void {
    if (mgrAnniversary2024.isInAnniversary()) return;
    const { mgrPlot, mgrTip } = game;
    for (const start of SERIES) {
      const { curTaskId } = mgrPlot.getTaskInfo(start) ?? {};
      if (!curTaskId) continue;
      if (mgrPlot.getTaskState(curTaskId) === E_TASK_STATE.Finished) {
        mgrPlot.obtainTaskReward(curTaskId, true);
        for (const [itemId, amount] of cfg.get_plot_main_task_db(curTaskId)!.rewardItems ?? []) mgrTip.addGotItemTip(itemId, amount);
      }
      mgrPlot.resetTask(start);
    }
  }
  private static deal(round: number): Record<number, RoundCard> {
    const prizes = Object.entries(cfg.get_anniversary2024_lottery_round_db(round)!).flatMap(([column, prize]) =>
      column.includes('reward') && Array.isArray(prize) ? [prize as [number, number]] : [],
    );
    shuffle(prizes);
    return Object.fromEntries(prizes.map(([itemId, amount], i) => [i + 1, { round, posId: i + 1, itemId, amount, bRewarded: false }]));
  }

  // ——— the festival

  /** Returns the day on which balloons fly, from 1; 0 while there are none. */
  static getDay(): number {
    // Counted once a second, because each balloon asks in each frame.
    const second = Math.floor(feastTime() / 1000);
    if (mgrAnniversary2024.today.second !== second) mgrAnniversary2024.today = { second, day: mgrAnniversary2024.countDay() };
    return mgrAnniversary2024.today.day;
  }
  private static countDay(): number {
    if (!isSonsLife() || !isFeast('anniversary')) return 0;
    const first = feastMoment('anniversary', mgrAnniversary2024.baseConfig.firstDay);
    return Math.max(0, Math.floor((feastTime() - first) / DAY_MS) + 1);
  }
  static isInAnniversary(): boolean {
    return mgrAnniversary2024.getDay() > 0;
  }
  /** Returns first and last moment of the balloons, each as month.day.hour. */
  static getDates(): string {
    const [, end] = feastWindow('anniversary');
    const tell = (moment: number): string => {
      const date = new Date(moment);
      return [date.getMonth() + 1, date.getDate(), date.getHours()].join('.');
    };
    return `${tell(feastMoment('anniversary', mgrAnniversary2024.baseConfig.firstDay))}-${tell(end)}`;
  }
  static tryFirstTip(): void {
    if (mgrAnniversary2024.record.bFirstTip || !mgrAnniversary2024.isInAnniversary() || !Condition.holds('QUIET==1', 'balloons')) return;
    game.mgrDirector.openDialog('vAnniversary2024StartDialog');
  }
  static mayLook(): boolean {
    return Condition.holds(mgrAnniversary2024.baseConfig.checkCondition, 'balloons');
  }
  /** Notes that the player has been told where to get a slingshot. */
  static doMarkFirstTip(): void {
    mgrAnniversary2024.record.bFirstTip = true;
    mgrAnniversary2024.saveRecord();
    game.mgrPlot.unlockNewTaskId(SLINGSHOT_TASK);
  }
  /** Gives marbles after a job or a won game. */
  static getBulletReward(): void {
    if (!mgrAnniversary2024.isInAnniversary()) return;
    const marbles = random(...MARBLES_PER_JOB);
    game.mgrBag.addItemAmount(BULLET, marbles, '');
    GameController.ins?.addItemTip(BULLET, marbles);
  }

  // ——— balloons over the streets

  static getBalloonInfo(spotId: number): BalloonInfo | undefined {
    return mgrAnniversary2024.record.balloonInfos[spotId];
  }
  static getAllBalloonInfos(): Record<number, BalloonInfo> {
    return mgrAnniversary2024.record.balloonInfos;
  }
  /** A burst balloon (`hide`) waits from now on before it can come back. */
  static changeBalloonState(spotId: number, state: BalloonState): void {
    const info = mgrAnniversary2024.getBalloonInfo(spotId);
    if (!info) return;
    info.state = state;
    if (state === balloon_state.hide) info.startTime = feastTime() / 1000;
    mgrAnniversary2024.saveRecord();
  }
  /** Returns how many balloons of a kind can be seen now. */
  static getBalloonTypeAmount(type: number): number {
    return Object.values(mgrAnniversary2024.record.balloonInfos).filter((info) => info.type === type && info.state !== balloon_state.hide).length;
  }
  static generateBalloonType(spotId: number): number {
    const isAllowed = (type: number): boolean => {
      const row = cfg.get_balloon_type_db(type);
      return row !== undefined && (!row.maxAmount || mgrAnniversary2024.getBalloonTypeAmount(type) < row.maxAmount);
    };
    return drawByWeight((cfg.get_balloon_pos_db(spotId)?.typeWeight ?? []).filter(([type]) => isAllowed(type))) ?? 1;
  }
  static tryUpdateBalloonInfo(spotId: number): void {
    const { balloonInfos } = mgrAnniversary2024.record;
    const { oriRatio, addRatio, generateInterval } = cfg.get_balloon_pos_db(spotId)!;
    const info = balloonInfos[spotId];
    if (!info) {
      const type = mgrAnniversary2024.generateBalloonType(spotId);
      balloonInfos[spotId] = { type, state: balloon_state.showing, startTime: 0, generateRatio: oriRatio };
      return;
    }
    const now = feastTime() / 1000;
    // `abs`, so that balloons come back even after the device's clock was set back.
    if (info.state !== balloon_state.hide || Math.abs(now - info.startTime) <= generateInterval) return;
    if (randomFloat(0, 1) < info.generateRatio) {
      const type = mgrAnniversary2024.generateBalloonType(spotId);
      Object.assign(info, { type, state: balloon_state.showing, startTime: now, generateRatio: oriRatio });
    } else {
      info.startTime += generateInterval;
      info.generateRatio += addRatio;
    }
    mgrAnniversary2024.saveRecord();
  }

  // ——— the slingshot

  static isInShoot(): boolean {
    return mgrAnniversary2024.bShooting;
  }
  /** Returns why the player can't shoot now, or null. */
  static enterShoot(): string | null {
    if (!mgrAnniversary2024.isInAnniversary()) return '天上没有气球，打谁去?';
    if (!GameController.ins?.role) return '先到街上去!';
    mgrAnniversary2024.bShooting = true;
    return null;
  }
  /** Puts the slingshot away, with the marbles that are still in the air. */
  static exitShoot(): void {
    mgrAnniversary2024.bShooting = false;
    for (const { bullet } of mgrAnniversary2024.bullets) GameController.ins?.role?.parts.slingshot.putBallonToPool(bullet);
    mgrAnniversary2024.bullets.length = 0;
  }
  /** Degrees from straight up, towards the side that the player faces. */
  static getShootAngle(): number {
    return mgrAnniversary2024.shootAngle;
  }
  private static turn(by: number): void {
    const [, least, most] = mgrAnniversary2024.baseConfig.shootAngleRange;
    mgrAnniversary2024.shootAngle = clamp(mgrAnniversary2024.shootAngle + by, least, most);
  }
  static upAngle(): void {
    mgrAnniversary2024.turn(-DEGREES_PER_TAP);
  }
  static downAngle(): void {
    mgrAnniversary2024.turn(DEGREES_PER_TAP);
  }
  static shoot(): void {
    const { mgrBag, mgrTip, mgrPlayerState } = game;
    const role = GameController.ins?.role;
    if (!role || !mgrAnniversary2024.bShooting) return;
    if (mgrBag.getItemAmount(BULLET) < 1) {
      mgrTip.showMsgTip('弹珠数量不足！');
      return;
    }
    mgrPlayerState.addStateByType(E_PLAYER_STATE.full, -mgrAnniversary2024.baseConfig.costFull);
    const { slingshot } = role.parts;
    slingshot.playShootBalloonAnim();
    mgrBag.addItemAmount(BULLET, -1, '');
    const angle = (mgrAnniversary2024.shootAngle * Math.PI) / 180;
    mgrAnniversary2024.bullets.push({
      xSpeed: -role.getForward() * SPEED * Math.sin(angle),
      ySpeed: SPEED * Math.cos(angle),
      bullet: slingshot.getBallonBulletFromPool(),
      movedX: 0,
      movedY: 0,
    });
  }

  // ——— rounds of cards

  static getRewardArrByRound(round: number): RoundCard[] {
    return Object.values(mgrAnniversary2024.record.rewardRoundInfo[round] ?? {}).sort((a, b) => a.posId - b.posId);
  }
  static isRewardedBigReward(round: number): boolean {
    const big = cfg.get_anniversary2024_lottery_round_db(round)?.bigRewardId;
    return mgrAnniversary2024.getRewardArrByRound(round).some(({ itemId, bRewarded }) => itemId === big && bRewarded);
  }
  /** Returns the round after the last one whose main prize is won, or that one if it is the last. */
  static getCurMaxRewardRound(): number {
    const rounds = Object.values(cfg.get_anniversary2024_lottery_round_db_map()).map(({ id }) => id);
    const found = Math.max(0, ...rounds.filter((round) => mgrAnniversary2024.isRewardedBigReward(round)));
    return rounds.includes(found + 1) ? found + 1 : found;
  }
  private static payCard(card: Card | undefined, cost: number, callback: () => void): boolean {
    const { mgrBag, mgrTip } = game;
    if (!card || card.bRewarded) return false;
    if (mgrBag.getItemAmount(TICKET) < cost) return mgrTip.refuse('券不足！');
    mgrBag.addItemAmount(TICKET, -cost, '');
    card.bRewarded = true;
    mgrBag.addItemAmount(card.itemId, card.amount, '');
    mgrAnniversary2024.saveRecord();
    mgrTip.addGotItemTip(card.itemId, card.amount, null, { fOnDialogClose: callback });
    return true;
  }
  static tryOpenReward({ round, posId }: Pick<RoundCard, 'round' | 'posId'>, callback: () => void): boolean {
    const card = mgrAnniversary2024.record.rewardRoundInfo[round]?.[posId];
    return mgrAnniversary2024.payCard(card, mgrAnniversary2024.baseConfig.costTicket, callback);
  }

  // ——— the special pool

  static getSpecialReward(): Card[] {
    return Object.values(mgrAnniversary2024.record.specialRewardInfo).sort((a, b) => a.posId - b.posId);
  }
  static getSpecialRefreshCount(): number {
    return mgrAnniversary2024.record.specialRefreshCount;
  }
  static getSpecialRewardRatio(itemId: number): number {
    return mgrAnniversary2024.record.specialRewardShowRatio[itemId] ?? 0;
  }
  static isHaveRewardInSpecial(itemId: number): boolean {
    return mgrAnniversary2024.getSpecialReward().some((card) => card.itemId === itemId);
  }
  /** Deals 16 new cards if all of the old ones are open. */
  static tryRefreshSpecialReward(): boolean {
    const { record, baseConfig } = mgrAnniversary2024;
    if (record.specialRewardInfo[1] && Object.values(record.specialRewardInfo).some(({ bRewarded }) => !bRewarded)) return false;
    record.specialRefreshCount++;
    const prizes: { itemId: number; amount: number }[] = [];
    for (const itemId of Object.keys(record.specialRewardShowRatio).map(Number)) {
      if (game.mgrBag.getItemAmount(itemId) > 0) continue;
      if (randomFloat(0, 1) < record.specialRewardShowRatio[itemId]!) prizes.push({ itemId, amount: 1 });
      else record.specialRewardShowRatio[itemId]! += baseConfig.specialAddRatio;
    }
    while (prizes.length < CARDS_IN_POOL) {
      const [drawn] = game.mgrDrop.drop(baseConfig.normalRewardDropId);
      prizes.push(drawn ? { itemId: drawn.itemId, amount: drawn.amount } : { itemId: BULLET, amount: 1 });
    }
    shuffle(prizes);
    record.specialRewardInfo = Object.fromEntries(prizes.map((prize, i) => [i + 1, { posId: i + 1, ...prize, bRewarded: false }]));
    mgrAnniversary2024.saveRecord();
    return true;
  }
  static tryOpenSpecialReward({ posId }: Pick<Card, 'posId'>, callback: () => void): boolean {
    return mgrAnniversary2024.payCard(mgrAnniversary2024.record.specialRewardInfo[posId], mgrAnniversary2024.baseConfig.costTicket2, () => {
      if (mgrAnniversary2024.tryRefreshSpecialReward()) game.mgrTip.showMsgTip('本轮奖励已领完，奖池刷新！');
      callback();
    });
  }

  // ——— the festive clothes

  static changeClothes(): boolean {
    const { mgrBag, mgrTip } = game;
    const refused = (mgrBag.getItemAmount(FRAGMENT) < SCRAPS_PER_OUTFIT && '碎片不足！') || (mgrBag.getItemAmount(CLOTHES) > 0 && '已拥有该衣服！');
    if (refused) return mgrTip.refuse(refused);
    mgrBag.addItemAmount(FRAGMENT, -SCRAPS_PER_OUTFIT, '');
    mgrBag.addItemAmount(CLOTHES, 1, '');
    mgrTip.addGotItemTip(CLOTHES, 1);
    return true;
  }
  static addNoFragmentCount(): void {
    mgrAnniversary2024.record.noFragmentCount++;
    mgrAnniversary2024.saveRecord();
  }
  static cleanNoFragmentCount(): void {
    mgrAnniversary2024.record.noFragmentCount = 0;
    mgrAnniversary2024.saveRecord();
  }
  /** Whether the player now gets scraps for certain. If so, the count starts again. */
  static tryTriggerGuaranteed(): boolean {
    if (mgrAnniversary2024.record.noFragmentCount < GIFTS_BEFORE_SCRAPS) return false;
    mgrAnniversary2024.cleanNoFragmentCount();
    return true;
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'balloons.look': {};
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrAnniversary2024: typeof mgrAnniversary2024;
  }
}
