import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import type { Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { GameController } from '@/world/control/GameController';
import { tellFestivals } from '@/world/work/tellFestivals';
import { Const } from '@/zvframework/Const';
import { usedToday, useToday } from '@/zvframework/DayCount';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { slot } from '@/zvframework/slot';
import { random } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { Audience, type Barrage } from './Audience';
import { Growth } from './Growth';
import { type GiftNote, Live, type RunningEffect } from './Live';
import { LiveDays, noLives } from './LiveDays';
import { LIVE_PLAY_STATE, type LivePlayState, playStateNow } from './playState';
import type { OutdoorLiveGrowthRow } from './rows';
import type { vOutdoorLive } from './views/vOutdoorLive';

const NINE = 21;
const [TOO_LATE, HUNGRY] = ['太晚了,已经9点了,明天再来直播吧!', '已经进入紧急状态,先去吃点东西再直播吧!'];
/** Hour after which no stream can begin. */
const LAST_START = 20.75;
/** Real seconds after which a stream counts as a job. */
const MIN_JOB_SECONDS = 10;
/** Most game minutes that are counted in one frame. */
const MAX_MINUTES_A_FRAME = 3;
/** Factor for the growth of heat while the player does what the topic promises. */
const TOPIC_HEAT_FACTOR = 1.5;
/** Real seconds after a meal in which the player counts as eating. */
const EATING_SECONDS = 12;

/** The player's own stream in the street, which goes on while they walk and work. */
export class mgrOutdoorLive extends LiveDays {
  static override readonly RECORD_KEY = 'mgrOutdoorLive';

  /** The running stream; null for none. It isn't saved. */
  private static live: Live | null = null;
  private static ateAt = Number.NEGATIVE_INFINITY;
  /** Growth of fans and heat. It goes on from one stream to the next. */
  private static growth = { fans: new Growth(), heat: new Growth() };
  private static viewers = new Audience();
  private static nodeOutdoorLive: Node | null = null;
  private static outdoorLiveBarrage: Node | null = null;

  static override onLoad(): void {
    // Reset before the screens close: a closing screen hands over rewards, which don't belong to the new life.
    mgrOutdoorLive.live = null;
    mgrOutdoorLive.takeDown();
    mgrOutdoorLive.ateAt = Number.NEGATIVE_INFINITY;
    mgrOutdoorLive.growth = { fans: new Growth(), heat: new Growth() };
    mgrOutdoorLive.viewers = new Audience();
    mgrOutdoorLive.realLoadRecord();
    const nobody = new Live(0, 0, 0);
    mgrOutdoorLive.show(() => mgrOutdoorLive.state);
    mgrOutdoorLive.show(() => mgrOutdoorLive.live ?? nobody);
    mgrOutdoorLive.show(() => (mgrOutdoorLive.live ?? nobody).hostLines);
    mgrOutdoorLive.show(() => mgrOutdoorLive.viewers);
    game.mgrGameTimer.timePassed((seconds) => {
      if (mgrOutdoorLive.live) mgrOutdoorLive.live.owed += seconds / 60;
    });
    slot.on(mgrOutdoorLive, {
      MSG_EAT_SOMETHING: () => {
        mgrOutdoorLive.ateAt = time();
      },
    });
  }
  static realLoadRecord(bReset = false): void {
    LiveDays.record = bReset ? noLives() : mgrOutdoorLive.read(noLives());
  }

  // ——— live

  private static get state() {
    const { live, growth } = mgrOutdoorLive;
    const { id = 0, left = 0 } = live?.effect ?? {};
    const effDuration = cfg.get_outdoor_live_effect_db(id)?.duration ?? 0;
    return {
      bInOutdoorLive: live !== null,
      curEffId: id,
      effDuration,
      effPassedTime: effDuration - left,
      nextFansGrowthTime: growth.fans.wait,
      nextFansGrowthNum: growth.fans.size,
      passFansGrowTime: growth.fans.passed,
      nextHeatGrowthTime: growth.heat.wait,
      nextHeatGrowthNum: growth.heat.size,
      passHeatGrowTime: growth.heat.passed,
    };
  }
  static isInOutdoorLive(): boolean {
    return mgrOutdoorLive.live !== null;
  }
  /** Whether a stream can begin. If not, a message says why. */
  static checkCanOutdoorLive(): boolean {
    const { mgrGameTimer, mgrPlayerState, mgrTip } = game;
    const why =
      (mgrOutdoorLive.live && '已经在直播了！') ||
      (mgrGameTimer.getHour() >= LAST_START && TOO_LATE) ||
      (mgrPlayerState.bInEmergency && HUNGRY) ||
      (!GameController.ins && '先到街上去！');
    if (why) mgrTip.showMsgTip(why);
    return !why;
  }
  static startOutdoorLive(contentId: number): void {
    if (mgrOutdoorLive.live) return;
    mgrOutdoorLive.refreshDailyInfo();
    const { fansNum, heatValue } = mgrOutdoorLive.record;
    mgrOutdoorLive.live = new Live(contentId, fansNum, heatValue);
    mgrOutdoorLive.insertBubble(cfg.get_outdoor_live_content_db(contentId)?.opening ?? '');
    mgrOutdoorLive.receiveDebutReward();
    mgrOutdoorLive.keepLive(mgrOutdoorLive.live);
    mgrOutdoorLive.showOutdoorCom();
  }
  /** Called in each frame of the town. `seconds`: real seconds since the last one. */
  static updateOutdoorLive(seconds: number): void {
    const { live } = mgrOutdoorLive;
    if (!live) return;
    mgrOutdoorLive.showOutdoorCom();
    mgrOutdoorLive.tryEndOutdoorLive();
    live.livedTime += seconds;
    mgrOutdoorLive.tryShowRoleBubble(seconds);
    mgrOutdoorLive.tryReceiveTask();
    // The game's clock stands still in a trial, so the time is counted here.
    if (game.mgrGameTimer.isPauseTime()) live.owed += seconds;
    // A job lets hours pass at once. They are counted little by little.
    const passed = Math.min(live.owed, MAX_MINUTES_A_FRAME);
    if (passed <= 0) return;
    live.owed -= passed;
    live.sinceGift += passed;
    mgrOutdoorLive.tryAddFans(passed);
    mgrOutdoorLive.tryAddHeat(passed);
    if (live.effect && (live.effect.left -= passed) <= 0) live.effect = null;
  }
  static get livedTime(): number {
    return mgrOutdoorLive.live?.livedTime ?? 0;
  }

  static showOutdoorCom(): void {
    const { mgrDirector } = game;
    const root = mgrDirector.getUIRoot();
    if (!mgrOutdoorLive.nodeOutdoorLive?.isValid)
      mgrOutdoorLive.nodeOutdoorLive = root.addChild(mgrDirector.createView('vOutdoorLive'), Const.GLOBAL_ORDER_DIALOG);
    // Full screens hide the panel, but not the lines of the viewers.
    mgrOutdoorLive.nodeOutdoorLive.active = !DialogBase.isFullScreen() && game.mgrHud.hasRoom();
    if (!mgrOutdoorLive.outdoorLiveBarrage?.isValid)
      mgrOutdoorLive.outdoorLiveBarrage = root.addChild(mgrDirector.createView('vOutdoorLiveBarrage'), Const.GLOBAL_ORDER_DIALOG + 50);
    mgrOutdoorLive.outdoorLiveBarrage.active = true;
  }
  /** The part of the street that the panel leaves free, measured from the middle of the screen; null for all of it. */
  static get openStreet(): Rect | null {
    const panel = mgrOutdoorLive.nodeOutdoorLive as vOutdoorLive | null;
    return panel?.activeInHierarchy && panel.isResourceLoaded() ? panel.openStreet : null;
  }
  private static takeDown(): void {
    mgrOutdoorLive.nodeOutdoorLive?.destroy();
    mgrOutdoorLive.outdoorLiveBarrage?.destroy();
    mgrOutdoorLive.nodeOutdoorLive = mgrOutdoorLive.outdoorLiveBarrage = null;
  }

  static tryEndOutdoorLive(): void {
    if (!mgrOutdoorLive.live || 'vPromptDialog' in DialogBase.CUR_VIEWS) return;
    const why = (game.mgrGameTimer.getHour() > NINE && TOO_LATE) || (game.mgrPlayerState.bInEmergency && HUNGRY);
    if (why) game.mgrTip.alertPrompt('提示', why, '好的', () => mgrOutdoorLive.endOutdoorLive());
  }
  static endOutdoorLive(bSilent = false): void {
    const { live } = mgrOutdoorLive;
    if (!live) return;
    const endTime = time();
    mgrOutdoorLive.takeDown();
    mgrOutdoorLive.live = null;
    mgrOutdoorLive.settleShift(live, bSilent);
    if (!bSilent && endTime - live.startTime > MIN_JOB_SECONDS) tellFestivals({ bWell: true });
  }

  /** Saved while a stream runs, for the summary if the page closes. The money itself is paid as it comes in. */
  static readonly freshShift = { liveIncome: 0, startfansNum: 0, startHeatValue: 0 };
  private static keepLive({ liveIncome, startfansNum, startHeatValue }: Live): void {
    // A trial leaves no record.
    if (!game.mgrZevEduRovAdido.isOnTrialOutDoorLive()) game.mgrShift.keep('mgrOutdoorLive', { liveIncome, startfansNum, startHeatValue });
  }
  static settleShift({ liveIncome, startfansNum, startHeatValue }: typeof mgrOutdoorLive.freshShift, bSilent = false): void {
    // The player was on air again before the summary of the last stream could open.
    if (mgrOutdoorLive.live) return;
    const { fansNum, heatValue } = mgrOutdoorLive.record;
    game.mgrShift.close('mgrOutdoorLive');
    game.mgrTask.commitData('MSG_FINISH_OUTDOOR_LIVE', 1);
    mgrOutdoorLive.generateMessage();
    if (bSilent) return;
    game.mgrDirector.openDialog('vOutdoorLiveOverDialog', {
      liveIncome,
      fansAddNum: fansNum - startfansNum,
      heatAddValue: heatValue - startHeatValue,
    });
  }

  // ——— fans and heat

  static getFansNum(): number {
    return mgrOutdoorLive.record.fansNum;
  }
  static getHeatValue(): number {
    return mgrOutdoorLive.record.heatValue;
  }
  /** Rank among a thousand new streamers of the year. It rises more slowly near the top. */
  static getRank(): number {
    return Math.max(1, Math.round(1000 / (1 + mgrOutdoorLive.record.heatValue / 120)));
  }
  static getIncreamentConfig(): OutdoorLiveGrowthRow {
    const row = cfg.get_outdoor_live_growth_db(mgrOutdoorLive.runningEffect?.id ?? 1) ?? cfg.get_outdoor_live_growth_db(1)!;
    const wanted = cfg.get_outdoor_live_content_db(mgrOutdoorLive.live?.contentId ?? 0)?.playState ?? LIVE_PLAY_STATE.noraml;
    if (wanted === LIVE_PLAY_STATE.noraml || wanted !== mgrOutdoorLive.getCurPlayState()) return row;
    const [least, most] = row.perHeatGrowthNum;
    return { ...row, perHeatGrowthNum: [Math.round(TOPIC_HEAT_FACTOR * least), Math.round(TOPIC_HEAT_FACTOR * most)] };
  }
  static tryAddFans(passed: number): void {
    const { record } = mgrOutdoorLive;
    const added = mgrOutdoorLive.growth.fans.step(passed, () => {
      const { perFansGrowthTime, perFansGrowthNum } = mgrOutdoorLive.getIncreamentConfig();
      return [random(...perFansGrowthTime), random(...perFansGrowthNum)];
    });
    if (!added) return;
    record.fansNum += added;
    game.mgrTask.commitData('MSG_FINISH_OUTDOOR_LIVE_ADD_FANS', added);
    mgrOutdoorLive.saveRecord();
  }
  static tryAddHeat(passed: number): void {
    const { record } = mgrOutdoorLive;
    const added = mgrOutdoorLive.growth.heat.step(passed, () => {
      const { perHeatGrowthTime, perHeatGrowthNum } = mgrOutdoorLive.getIncreamentConfig();
      return [random(...perHeatGrowthTime), random(...perHeatGrowthNum)];
    });
    if (!added) return;
    record.heatValue += added;
    game.mgrTask.commitData('MSG_FINISH_OUTDOOR_LIVE_ADD_HEAT', added);
    mgrOutdoorLive.saveRecord();
  }

  /** Returns the first heat reward that can be fetched now; 0 for none. */
  static getHeatRewardId(): number {
    const next = mgrOutdoorLive.nextHeatReward;
    return next && next.needHeat <= mgrOutdoorLive.record.heatValue ? next.id : 0;
  }
  /** The next heat reward that isn't fetched yet. */
  static get nextHeatReward(): { id: number; needHeat: number } | undefined {
    const { receivedHeatRewardIds } = mgrOutdoorLive.record;
    return Object.values(cfg.get_outdoor_live_heat_reward_db_map()).find(({ id }) => !receivedHeatRewardIds.includes(id));
  }
  static receiveHeatReward(): void {
    const row = cfg.get_outdoor_live_heat_reward_db(mgrOutdoorLive.getHeatRewardId());
    if (!row) return;
    mgrOutdoorLive.record.receivedHeatRewardIds.push(row.id);
    const items = game.mgrDrop.drop(row.dropId);
    for (const { itemId, amount } of items) game.mgrBag.addItemAmount(itemId, amount, '');
    mgrOutdoorLive.saveRecord();
    game.mgrTip.addGotItemsTip(items);
  }

  // ——— effects

  static getEffIds(): number[] {
    return Object.values(cfg.get_outdoor_live_effect_db_map()).map(({ id }) => id);
  }
  static get runningEffect(): RunningEffect | null {
    return mgrOutdoorLive.live?.effect ?? null;
  }
  static useEff(effId: number): boolean | undefined {
    if (effId === mgrOutdoorLive.runningEffect?.id) {
      game.mgrTip.showMsgTip('该特效正在使用中哦！');
      return undefined;
    }
    const row = cfg.get_outdoor_live_effect_db(effId);
    const { live } = mgrOutdoorLive;
    if (!live || !row || game.mgrBag.getItemAmount(effId) < 1) return false;
    game.mgrBag.addItemAmount(effId, -1, '');
    live.effect = { id: effId, left: row.duration };
    game.mgrTip.showMsgTip('成功使用特效道具！');
    game.mgrTask.commitData('MSG_FINISH_OUTDOOR_LIVE_USE_EFF', 1);
    return true;
  }

  // ——— audience

  static getCurPlayState(): LivePlayState {
    return playStateNow();
  }
  /** Whether viewers see the player do this. `what`: `walk`, `stand`, `eat`, `outside` or `work`; else whether a stream runs. */
  static isSeen(what: string): boolean {
    const bOutside = !DialogBase.isFullScreen();
    switch (what) {
      case 'walk':
        return GameController.ins?.role?.isWalking ?? false;
      case 'stand':
        return !GameController.ins?.role?.isWalking && playStateNow() === LIVE_PLAY_STATE.noraml;
      case 'eat':
        return time() - mgrOutdoorLive.ateAt < EATING_SECONDS;
      case 'outside':
        return bOutside;
      case 'work':
        return !bOutside && playStateNow() === LIVE_PLAY_STATE.noraml;
      default:
        return mgrOutdoorLive.live !== null;
    }
  }
  static generateBarrage(bGift: boolean): Barrage | null {
    const { live, record } = mgrOutdoorLive;
    if (!live) return null;
    const { giftEvery, giftsADay } = mgrOutdoorLive.baseConfig;
    const barrage = mgrOutdoorLive.viewers.write(playStateNow(), bGift, live.sinceGift >= giftEvery && usedToday(record.gifts) < giftsADay);
    if (barrage && !bGift && cfg.get_outdoor_live_barrage_db(barrage.barrageId)?.giftId) {
      live.sinceGift = 0;
      useToday(record.gifts);
    }
    return barrage;
  }
  static addGiftHistory(gift: GiftNote): void {
    mgrOutdoorLive.live?.giftHistory.unshift(gift);
  }
  /** Returns the viewers who gave something in this stream, latest first. */
  static getGiftHistory(): readonly GiftNote[] {
    return mgrOutdoorLive.live?.giftHistory ?? [];
  }
  /** Pays at once; the summary after the stream only shows the sum. */
  static addLiveIncome(money: number): void {
    if (!mgrOutdoorLive.live) return;
    mgrOutdoorLive.live.liveIncome += money;
    mgrOutdoorLive.keepLive(mgrOutdoorLive.live);
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, money, PAID_FOR.live);
    GameController.ins?.addItemTip(ItemConst.ITEM_ID_GOLD, money);
  }

  // ——— the player's lines

  static insertBubble(text: string): void {
    if (mgrOutdoorLive.live) mgrOutdoorLive.live.hostLines.replyContent = text;
  }
  static insertBubbleId(bubbleId: number): void {
    mgrOutdoorLive.live?.hostLines.insert(bubbleId);
  }
  static generateBubbleIds(): void {
    mgrOutdoorLive.live?.hostLines.generate();
  }
  static tryShowRoleBubble(passed: number): void {
    mgrOutdoorLive.live?.hostLines.step(passed);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrOutdoorLive: typeof mgrOutdoorLive;
  }
}
