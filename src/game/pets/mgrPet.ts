import { cfg } from '@/cfg';
import { PATH_POINT_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { isSonsLife } from '@/world/role/whoseLife';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { RoundTableProbability, randomOne } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { PET_ID } from './rows';

export { PET_ID } from './rows';

const { kdog1, kdog2, kdog3, kdog4, kdog5, kdog6, kdog7, kdog8, kdog9, kdog10, kdog11, kdog12 } = PATH_POINT_DB_ID;
const DOG_PLACES = [kdog1, kdog2, kdog3, kdog4, kdog5, kdog6, kdog7, kdog8, kdog9, kdog10, kdog11, kdog12] as const;
/** Step of the son's story during which the dog waits at the hospital. */
const WAITS_AT_HOSPITAL = 225_001_010;
/** Meals after which the stray dog joins the player. */
const MEALS_TO_JOIN = 5;
/** Game seconds before the cat begs again after a refusal. */
const SECONDS_BETWEEN_BEGGING = 4 * HOUR;
const NEVER = -1;
/** The hair voucher in the cat's box, and the haircut that it pays for. The player gets only one such voucher. */
const HAIR = { reward: 9, item: 9008, style: 9013 } as const;
const TICKET = 4;

const fresh = () => ({
  bAdoptDog: false,
  feedDogCount: 0,
  lastFeedDogDayIndex: 0,
  dogStayPos: null as Point | null,
  lastDogGarbageTime: null as number | null,
  lastFeedCatDayIndex: NEVER,
  getCatBoxDayIndex: 0,
  lastCatBegFoodTime: 0,
  sendCatBoxDayIndex: 0,
  fedCatItemId: 0,
  catBoxPos: null as Point | null,
  petSkinInfo: {},
  curTaskProgress: 0,
  bChase: false,
});

const placeOr = (place: Point | null): Point | null => (place && Number.isFinite(place.x) && Number.isFinite(place.y) ? place : null);

/** The stray dog, the stray cat, and the dog that runs away. */
export class mgrPet extends GameManager {
  static override readonly RECORD_KEY = 'mgrPet';
  /** The cat's rewards for each kind of fish. The only key is 1. */
  static catRewardConfig: Record<number, { fishId: number; carRewards: [number, number][] }[]> = {};
  private static record = fresh();

  static override onLoad(): void {
    mgrPet.loadRecord();
    mgrPet.catRewardConfig = { 1: Object.values(cfg.get_cat_reward_db_map()).map(({ id, carRewards }) => ({ fishId: id, carRewards })) };
  }
  /** Runs after the map has loaded. */
  static override onStart(): void {
    mgrPet.initDog();
  }
  static loadRecord(): void {
    const record = mgrPet.read(fresh());
    record.lastFeedCatDayIndex ||= NEVER;
    record.dogStayPos = placeOr(record.dogStayPos);
    record.catBoxPos = placeOr(record.catBoxPos);
    mgrPet.record = record;
  }
  static saveRecord(): void {
    mgrPet.save(mgrPet.record);
  }
  private static set(values: Partial<typeof mgrPet.record>): void {
    Object.assign(mgrPet.record, values);
    mgrPet.saveRecord();
  }
  private static get today(): number {
    return game.mgrGameTimer.getCurDayIndex();
  }

  // ——— the dog

  static isAdoptDog(): boolean {
    return mgrPet.record.bAdoptDog;
  }
  static initDog(): void {
    if (mgrPet.record.dogStayPos) return;
    const place = game.mgrGame.getPathPointData(randomOne(DOG_PLACES)!);
    if (place) mgrPet.setDogInitPos(place);
  }
  static getDogInitPos(): Point | null {
    // During this task the dog waits at the hospital.
    const steps = game.mgrPlot.isTaskExecuting(WAITS_AT_HOSPITAL) && isSonsLife() && game.mgrGame.getPathPointData('BuildingHospital');
    return steps ? { x: steps.x + 90, y: steps.y + 20 } : mgrPet.record.dogStayPos;
  }
  static setDogInitPos({ x, y }: Point): void {
    mgrPet.set({ dogStayPos: { x, y } });
  }
  /** Whether the dog can be fed now. A stray dog eats once a day. */
  static isShowFeedBtn(): boolean {
    return mgrPet.isAdoptDog() ? game.mgrNewPet.isCanFeedPet(PET_ID.DOG) : mgrPet.record.lastFeedDogDayIndex !== mgrPet.today;
  }
  static feedDog(itemId: number): void {
    const feedDogCount = mgrPet.record.feedDogCount + 1;
    const bJoins = !mgrPet.isAdoptDog() && feedDogCount >= MEALS_TO_JOIN;
    mgrPet.set({ feedDogCount, lastFeedDogDayIndex: mgrPet.today, bAdoptDog: mgrPet.isAdoptDog() || bJoins });
    if (bJoins) {
      game.mgrNewPet.getPet(PET_ID.DOG);
      if (game.mgrNewPet.getFollowPetId() !== PET_ID.DOG) game.mgrNewPet.setFollowPetId(PET_ID.DOG);
    }
    if (mgrPet.isAdoptDog()) game.mgrNewPet.feedPet(PET_ID.DOG, itemId);
    game.mgrTask.commitData('MSG_FEED_STRAY', 1, String(PET_ID.DOG));
  }
  static setCollectGarbageTime(): void {
    mgrPet.set({ lastDogGarbageTime: game.mgrGameTimer.getCurTime() });
  }
  /** Game seconds since the dog last brought something. */
  static sinceGarbage(): number {
    const { lastDogGarbageTime: last } = mgrPet.record;
    return last === null ? Number.POSITIVE_INFINITY : game.mgrGameTimer.elapsed(last);
  }

  // ——— the cat

  static feedCat(itemId: number): void {
    mgrPet.set({ fedCatItemId: itemId });
    game.mgrTask.commitData('MSG_FEED_STRAY', 1, String(PET_ID.CAT));
  }
  static recordFeedCatDay(): void {
    mgrPet.set({ lastFeedCatDayIndex: mgrPet.today });
  }
  static getFeedCatDayIndex(): number {
    return mgrPet.record.lastFeedCatDayIndex;
  }
  static isTodayFedCat(): boolean {
    return mgrPet.record.lastFeedCatDayIndex === mgrPet.today;
  }
  static isYesterdayFedCat(): boolean {
    return mgrPet.record.lastFeedCatDayIndex === mgrPet.today - 1;
  }
  static recordCatBegFoodTime(): void {
    mgrPet.set({ lastCatBegFoodTime: game.mgrGameTimer.getCurTime() });
  }
  static isCatBegFoodInCd(): boolean {
    const { lastCatBegFoodTime: last } = mgrPet.record;
    return last > 0 && game.mgrGameTimer.elapsed(last) < SECONDS_BETWEEN_BEGGING;
  }
  static sendCatBox(): void {
    mgrPet.set({ sendCatBoxDayIndex: mgrPet.today });
  }
  static isTodaySendCatBox(): boolean {
    return mgrPet.record.sendCatBoxDayIndex === mgrPet.today;
  }
  static getCatBox(): void {
    mgrPet.set({ getCatBoxDayIndex: mgrPet.today });
  }
  static isTodayGetCatBox(): boolean {
    return mgrPet.record.getCatBoxDayIndex === mgrPet.today;
  }
  static isTodayGotCatBox(): boolean {
    return mgrPet.isTodayGetCatBox();
  }
  static getCatBoxPos(): Point | null {
    return mgrPet.record.catBoxPos;
  }
  static setCatBoxPos({ x, y }: Point): void {
    mgrPet.set({ catBoxPos: { x, y } });
  }

  /** Draws the content of the box, which depends on the fish. */
  static getFeedCatItemId(): number {
    const { fedCatItemId } = mgrPet.record;
    const rewards = mgrPet.catRewardConfig[1]?.find(({ fishId }) => fishId === fedCatItemId)?.carRewards ?? [];
    if (rewards.length === 0) {
      console.error('没找到carRewards,fishId:', fedCatItemId);
      return 1;
    }
    const bHasHair = game.mgrBag.getItemAmount(HAIR.item) > 0 || game.mgrHaircut.isTakedHairStyleId(HAIR.style);
    const candidates = rewards
      .map(([rewardId, weight]) => ({ rewardId, weight }))
      // A lottery ticket only comes once the lottery is open.
      .filter(({ rewardId }) => !(rewardId === HAIR.reward && bHasHair) && !(rewardId === TICKET && !game.mgrLottery.isCanShowLottery()));
    return RoundTableProbability(candidates, 'weight')?.rewardId ?? 1;
  }

  // ——— the dog that runs away

  static getCurBetaTaskStage(): number {
    return mgrPet.record.curTaskProgress;
  }
  static addCurBetaTaskStage(): void {
    mgrPet.set({ curTaskProgress: mgrPet.record.curTaskProgress + 1 });
  }
  /** Ends the dog's run: it counts as having reached its last corner. */
  static tireDog(lastStage: number): void {
    mgrPet.set({ curTaskProgress: lastStage });
  }
  static clearCurBetaTaskStage(): void {
    mgrPet.set({ curTaskProgress: 0 });
  }
  static setChaseState(bChase: boolean): void {
    mgrPet.set({ bChase });
  }
  static isChaseDog(): boolean {
    return mgrPet.record.bChase;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrPet: typeof mgrPet;
  }
}
