import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';
import { LoveTables } from './LoveTables';
import type { CycleInfo, LoveHouseMovingNpcDialogueRow, LoveMoodDescRow, Moods } from './rows';
import {
  ENGAGEMENT_CONFIRM_STATE,
  type EngagementConfirmState,
  LOVE_EVENT_TYPE,
  LOVE_NPC_MOOD,
  LOVE_TREAT_STATE,
  type LoveEventType,
  type LoveMood,
  type LoveTreatState,
} from './states';

/** The state of the love story with one heroine. Times in seconds of the game clock. */
export interface LoverInfo {
  mood: LoveMood;
  lastMoodRefreshTime: number;
  stage: number;
  /** Step within the stage; 0 if the two have not met yet. */
  progress: number;
  consumeEventCount: number;
  accompanyEventCount: number;
  lastEventRefreshTime: number;
  curEventId: number;
  lastEventType: LoveEventType;
  /** How much the heroine liked the last present; −1 if there was none. */
  giftScore: number;
  /** The heroine's posts on the phone, oldest first. */
  cycleInfos: CycleInfo[];
  lastAccidentTime: number;
  lastRainUmbrellaTime: number;
  lastBrickDrinkTime: number;
  /** When presents were given, by item id. */
  decs: Record<number, number>;
  bBreaking: boolean;
  engagementConfirmState: EngagementConfirmState;
}
/** The leaflets that the player hands out for a heroine; `npcId` 0: none. */
interface FlyerWorkInfo {
  npcId: number;
  leftPaper: number;
  finishPaper: number;
  discardPaper: number;
}
interface TreatInfo {
  npcId: number;
  state: LoveTreatState;
  /** Whether the heroine would like to eat at a place, by its name, as far as she has said so. */
  answers: Record<string, boolean>;
}
interface OptionSendInfo {
  dayIndex: number;
  optionIds: number[];
}
interface LoveRecord {
  lovers: Record<number, LoverInfo>;
  flyerWorkInfo: FlyerWorkInfo;
  treatInfo: TreatInfo;
  /** The heroine chosen on the phone; 0 for none. */
  heartGirlNpcId: number;
  payQiYueDayIndex: number;
  optionSendInfo: OptionSendInfo | null;
  /** Days on which the player left heroines, by their id. */
  makeUpInfo: Record<number, number>;
  bTingerCompensate: boolean;
  bCompensate2023_08_15: boolean;
  /** Whether an event of another heroine had to be removed from 七月's or 婷儿's story. */
  bFixBugQiaoQiYue1: boolean;
  bFixBugTingEr1: boolean;
  finalLoverId: number;
  /** The player's answers to the question whether they are a couple: 1 yes, 2 no or not yet. */
  answers: Record<number, number>;
  /** Heroines who left without a goodbye. */
  disappeared: number[];
  /** When events and quarrels (`lived`) and chance meetings (`met`) were played, by id. */
  lived: Record<number, number>;
  met: Record<number, number>;
}

const post: CycleInfo = { cycleId: 0, time: 0, bNew: false, likeAmount: 0, bLiked: false, commentIndex: -1, answerCommentTime: 0 };
const stranger = (): LoverInfo => ({
  mood: LOVE_NPC_MOOD.NORMAL,
  lastMoodRefreshTime: 0,
  stage: 1,
  progress: 0,
  consumeEventCount: 0,
  accompanyEventCount: 0,
  lastEventRefreshTime: 0,
  curEventId: 0,
  lastEventType: LOVE_EVENT_TYPE.NONE,
  giftScore: -1,
  cycleInfos: listOf(post),
  lastAccidentTime: 0,
  lastRainUmbrellaTime: 0,
  lastBrickDrinkTime: 0,
  decs: mapOf(0),
  bBreaking: false,
  engagementConfirmState: ENGAGEMENT_CONFIRM_STATE.NONE,
});
export const noLeaflets = { npcId: 0, leftPaper: 0, finishPaper: 0, discardPaper: 0 };

const BOUQUET = 104_002_007;
/** Lowest favour, reliance and trust of a heroine, by stage. */
const MIN_FAVOUR = [0, 0, 10, 25, 45, 60, 80];
const MOST_FAVOUR = 100;
/** `ANSWER_AFTER`: game seconds until a heroine answers a comment. `NOT_YET`: she is gone, and answers when she is back. */
const ANSWER_AFTER = 2 * 3600;
const NOT_YET = Number.MAX_SAFE_INTEGER;

/** The heroines: their state, their posts on the phone, and the player's choice among them. */
export class LovePeople extends GameManager {
  static override readonly RECORD_KEY = 'mgrLove';
  /** Changed in place, so that the saved object is always current. */
  protected static record: LoveRecord;
  protected static tables: LoveTables;
  private static cachedLoverNatures = new Map<number, { mood: LoveMood; weight: number }[]>();

  // ——— loading

  protected static loadRecord(): void {
    this.record = this.read<LoveRecord>({
      lovers: mapOf(stranger()),
      flyerWorkInfo: { ...noLeaflets },
      treatInfo: { npcId: 0, state: LOVE_TREAT_STATE.LOCK, answers: mapOf(true) },
      heartGirlNpcId: 0,
      payQiYueDayIndex: 0,
      optionSendInfo: null,
      makeUpInfo: mapOf(0),
      bTingerCompensate: false,
      bCompensate2023_08_15: false,
      bFixBugQiaoQiYue1: false,
      bFixBugTingEr1: false,
      finalLoverId: 0,
      answers: mapOf(0),
      disappeared: listOf(0),
      lived: mapOf(0),
      met: mapOf(0),
    });
  }
  protected static saveRecord(): void {
    this.save(this.record);
  }
  protected static rebuildConfig(): void {
    this.tables = new LoveTables();
    this.cachedLoverNatures = new Map();
  }
  /** Adds heroines who are missing in the save, as strangers. */
  protected static loadDefault(): void {
    let bNew = false;
    cfg.forDb_love_npc_nature_db((_id, { id }) => {
      if (this.record.lovers[id]) return;
      bNew = true;
      this.record.lovers[id] = { ...stranger(), mood: this.randomeOneNpcMood(id), lastMoodRefreshTime: game.mgrGameTimer.getCurTime() };
      const excess = Math.max(0, game.mgrPlot.getFavorite(id) - MOST_FAVOUR);
      game.mgrPlot.addFavorability(id, -excess);
    });
    if (bNew) this.saveRecord();
  }

  // ——— state of the relationships

  static getLoverInfo(npcId: number): LoverInfo | undefined {
    return this.record.lovers[npcId];
  }
  protected static getLovers(): [npcId: number, info: LoverInfo][] {
    return Object.entries(this.record.lovers).map(([npcId, info]) => [Number(npcId), info]);
  }
  static isLover(npcId: number): boolean {
    return this.getLoverInfo(npcId) !== undefined;
  }
  static getLoveStage(npcId: number): number {
    return this.getLoverInfo(npcId)?.stage ?? 0;
  }
  static getLoveProgress(npcId: number): number {
    return this.getLoverInfo(npcId)?.progress ?? 0;
  }
  /** Whether the player and the heroine have spent time together. */
  static isKnowEachOther(npcId: number): boolean {
    return this.getLoveStage(npcId) > 1 || this.getLoveProgress(npcId) > 1;
  }
  /** Whether the heroine's feelings for the player can change: not before the two meet, nor after the player has left her. */
  static isCanAddParam(npcId: number): boolean {
    const info = this.getLoverInfo(npcId);
    return info !== undefined && info.progress > 0 && !info.bBreaking;
  }
  static getCurLoveEvent(npcId: number): number {
    return this.getLoverInfo(npcId)?.curEventId ?? 0;
  }
  static isBreakWithNpc(npcId: number): boolean {
    return this.getLoverInfo(npcId)?.bBreaking ?? false;
  }
  /** Returns the days since the player left the heroine, counted from 1; 0 if they have not. */
  static getDaysApart(npcId: number): number {
    return this.isBreakWithNpc(npcId) ? 1 + game.mgrGameTimer.getCurDayIndex() - (this.record.makeUpInfo[npcId] ?? 0) : 0;
  }
  /** Whether the heroine has left the town without a goodbye. Her diary at the parcel station also means that she has left. */
  static isDisappeared(npcId: number): boolean {
    return this.record.disappeared.includes(npcId) || game.mgrCataclysm3.isDiaryLeft(npcId);
  }
  static isGuyuyanDisappearred(): boolean {
    return this.isDisappeared(LOVER_NPC_ID.GuDaVuz);
  }
  static isQiyueDisappearred(): boolean {
    return this.isDisappeared(LOVER_NPC_ID.QiaoQiYue);
  }
  static getAnswer(npcId: number): number {
    return this.record.answers[npcId] ?? 0;
  }
  static isLeafleting(): boolean {
    return this.record.flyerWorkInfo.npcId > 0;
  }
  static getLoverMinFavorability(npcId: number): number {
    return this.isBreakWithNpc(npcId) ? 0 : (MIN_FAVOUR[this.getLoveStage(npcId)] ?? 0);
  }
  static getLoverMinRely(npcId: number): number {
    return this.getLoverMinFavorability(npcId);
  }
  static getLoverMinTrust(npcId: number): number {
    return this.getLoverMinFavorability(npcId);
  }

  // ——— moods

  private static naturesOf(npcId: number): { mood: LoveMood; weight: number }[] {
    const known = this.cachedLoverNatures.get(npcId);
    if (known) return known;
    const nature = cfg.get_love_npc_nature_db(npcId);
    const natures = nature ? moodWeights(nature) : [];
    this.cachedLoverNatures.set(npcId, natures);
    return natures;
  }
  protected static randomeOneNpcMood(npcId: number): LoveMood {
    return RoundTableProbability(this.naturesOf(npcId), 'weight')?.mood ?? LOVE_NPC_MOOD.NORMAL;
  }
  static getNpcMood(npcId: number): LoveMood {
    return this.getLoverInfo(npcId)?.mood ?? LOVE_NPC_MOOD.NORMAL;
  }
  /** Returns the words for the heroine's mood, the same all day; none while she is gone. */
  static getMoodDesc(npcId: number): Pick<LoveMoodDescRow, 'content'> {
    const mood = this.isDisappeared(npcId) ? undefined : this.getNpcMood(npcId);
    const fitting = Object.values(cfg.get_love_mood_desc_db_map()).filter((row) => row.npcId === npcId && LOVE_NPC_MOOD[row.mood] === mood);
    return fitting[game.mgrGameTimer.getCurDayIndex() % fitting.length] ?? { content: '' };
  }
  protected static refreshMoods(): void {
    const now = game.mgrGameTimer.getCurTime();
    for (const [npcId, info] of this.getLovers()) Object.assign(info, { mood: this.randomeOneNpcMood(npcId), lastMoodRefreshTime: now });
    this.saveRecord();
  }

  // ——— girlfriends' posts

  static getCycleInfos(npcId: number): CycleInfo[] {
    return this.getLoverInfo(npcId)?.cycleInfos ?? [];
  }
  /** Whether the player has new posts to read. A heroine whom they have left doesn't show hers. */
  static isHaveNewFriendCycleInfo(npcId: number): boolean {
    return !this.isBreakWithNpc(npcId) && this.getCycleInfos(npcId).some(({ bNew }) => bNew);
  }
  static readCycleInfos(npcId: number): void {
    if (!this.isHaveNewFriendCycleInfo(npcId)) return;
    for (const cycleInfo of this.getCycleInfos(npcId)) cycleInfo.bNew = false;
    this.saveRecord();
  }
  protected static addCycleTo(npcId: number, cycleId: number): void {
    const row = cfg.get_love_friend_cycle_show_db(cycleId);
    const posts = this.getCycleInfos(npcId);
    if (!row || posts.some((known) => known.cycleId === cycleId)) return;
    posts.push({ ...post, cycleId, time: game.mgrGameTimer.getCurTime(), bNew: true, likeAmount: random(...row.likeAmountRange) });
  }
  static like(npcId: number, place: number): void {
    const liked = this.getCycleInfos(npcId)[place];
    if (!liked) return;
    liked.bLiked = true;
    this.saveRecord();
  }
  static comment(npcId: number, place: number, commentIndex: number): void {
    const commented = this.getCycleInfos(npcId)[place];
    if (!commented) return;
    Object.assign(commented, { commentIndex, answerCommentTime: this.isDisappeared(npcId) ? NOT_YET : this.getAnswerTime() });
    this.saveRecord();
  }
  private static getAnswerTime(): number {
    return game.mgrGameTimer.getCurTime() + ANSWER_AFTER;
  }
  /** Lets a heroine who is back answer the comments that the player wrote meanwhile. */
  protected static catchUp(npcId: number): void {
    for (const post of this.getCycleInfos(npcId)) if (post.answerCommentTime === NOT_YET) post.answerCommentTime = this.getAnswerTime();
  }

  // ——— the player's choice

  static getHeartGirlNpcId(): number {
    return this.record.heartGirlNpcId;
  }
  static setHeartGirlNpcId(npcId: number): void {
    this.record.heartGirlNpcId = npcId;
    this.saveRecord();
  }
  static getFinalLoverId(): number {
    return this.record.finalLoverId;
  }
  static getEngagementConfirmState(npcId: number): EngagementConfirmState {
    return this.getLoverInfo(npcId)?.engagementConfirmState ?? ENGAGEMENT_CONFIRM_STATE.NONE;
  }
  /** Stores the state of an engagement. After a yes, the heroine is the player's choice for good. */
  static setEngagementConfirmState(npcId: number, state: EngagementConfirmState): void {
    const info = this.getLoverInfo(npcId);
    if (!info) return;
    info.engagementConfirmState = state;
    if (state === ENGAGEMENT_CONFIRM_STATE.FINISHED) Object.assign(this.record, { finalLoverId: npcId, heartGirlNpcId: npcId });
    this.saveRecord();
  }
  /** Whether the player is engaged to another heroine. */
  protected static isTaken(npcId: number): boolean {
    return this.record.finalLoverId > 0 && this.record.finalLoverId !== npcId;
  }

  // ——— other things

  /** Returns the next line of a group; undefined when all have been said. `bRestart`: begins anew. */
  static randomOneDialogue(group: number, bRestart = false): LoveHouseMovingNpcDialogueRow | undefined {
    const lines = this.tables.loveDialogues[group];
    if (lines && bRestart) lines.cache = [...lines.origin];
    return lines?.cache.shift();
  }
  static isHaveSomething(npcId: number, itemId: number): boolean {
    return Boolean(this.getLoverInfo(npcId)?.decs[itemId]);
  }

  /** Gives flowers for an event that was lost by a fault of the game. */
  static tryCompensate_2023_08_14(): void {
    const { record } = this;
    if (record.bCompensate2023_08_15 || !(record.bFixBugQiaoQiYue1 || record.bFixBugTingEr1)) return;
    game.mgrTip.alertPrompt('补一束花', '有一件约好的事，被我们弄丢了。这束花替我们说声对不起。', '收 下', () => {
      if (record.bCompensate2023_08_15) return;
      record.bCompensate2023_08_15 = true;
      this.saveRecord();
      game.mgrBag.giveAndShow([[BOUQUET, 1]]);
    });
  }
}

export const moodWeights = ({ angryWeight, happyWeight, normalWeight, sadWeight }: Moods): { mood: LoveMood; weight: number }[] => [
  { mood: LOVE_NPC_MOOD.ANGRY, weight: angryWeight },
  { mood: LOVE_NPC_MOOD.HAPPY, weight: happyWeight },
  { mood: LOVE_NPC_MOOD.NORMAL, weight: normalWeight },
  { mood: LOVE_NPC_MOOD.SAD, weight: sadWeight },
];
