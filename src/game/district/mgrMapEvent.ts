import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { nextOf, RoundTableProbability, randomGotArrayDatas } from '@/zvframework/tools/random';
import { DAY } from '@/zvframework/tools/time';
import { effectOf, FORGOTTEN, isEffectWork, isEventOver, isOneEffectAdd, rowOf, timeOutOf } from './events/effects';
import { type EventRecord, MAP_EVENT_OPERATE, type MapEventInfo, mended, newEvent, newRecord } from './events/record';
import {
  type BuildMapEnvironRow,
  type BuildMapEventConfigRow,
  type Cost,
  type EventFightingDialogueRow,
  MAP_EVENT_EFFECT_TYPE,
  MAP_EVENT_OPTION,
} from './rows';

/** Moments of a fight at which the fighters shout out of the dust cloud. */
export const E_MAP_EVENT_FIGHTING_DIALOGUE_TYPE = {
  JOIN_PRE: 1,
  TRY_STOP_SUCCESS: 2,
  TRY_STOP_FAILED: 3,
  TRY_CONTINUE_INJURED: 4,
  TRY_CONTINUE_NOTHING: 5,
} as const;
/** Results of a fight, as `vMapFightDialog` reports them. */
export const FIGHT_RESULT = { good: 1, bad: 3 } as const;

type Option = 1 | 2;
const now = (): number => game.mgrGameTimer.getCurTime();
const kindOf = (row: BuildMapEnvironRow, option: Option): number => row[`option${option}Effect`];
const fightOptionOf = (row: BuildMapEnvironRow): Option | undefined => ([1, 2] as const).find((k) => kindOf(row, k) === MAP_EVENT_OPTION.fight);

/** Daily events in the new district, each with a choice of the player. */
export class mgrMapEvent extends GameManager {
  static override readonly RECORD_KEY = 'mgrMapEvent';
  static readonly MAP_EVENT_OPERATE = MAP_EVENT_OPERATE;
  static readonly MAP_EVENT_OPTION = MAP_EVENT_OPTION;
  static readonly E_MAP_EVENT_FIGHTING_DIALOGUE_TYPE = E_MAP_EVENT_FIGHTING_DIALOGUE_TYPE;
  static readonly verbs: VerbsOf<'district.app'> = {
    'district.app': { run: () => void game.mgrDirector.openDialog('vPhoneDialog', { bLoadingMapEvent: true }) },
  };
  private static record: EventRecord = newRecord();
  static config: BuildMapEventConfigRow;
  /** Game seconds between two draws of new events. */
  private static period = DAY;
  private static rounds: BuildMapEnvironRow[][] = [];
  /** Id of the first line of each quarrel, by template. */
  static fightTalkTemplate: Record<number, number> = {};
  private static fightingTalkDialogues: Record<number, EventFightingDialogueRow[]> = {};

  static override onLoad(): void {
    mgrMapEvent.loadDefault();
    mgrMapEvent.record = mended(mgrMapEvent.read(newRecord()));
  }
  static loadDefault(): void {
    mgrMapEvent.config = cfg.get_build_map_event_config_db(1)!;
    mgrMapEvent.period = DAY * mgrMapEvent.config.refreshFrequency;
    const rows = Object.values(cfg.get_build_map_environ_db_map());
    const rounds = [...new Set(rows.map(({ refreshRound }) => refreshRound))].sort((a, b) => a - b);
    mgrMapEvent.rounds = rounds.map((round) => rows.filter(({ refreshRound }) => refreshRound === round));
    const first = Object.values(cfg.get_event_fight_pre_dialogue_db_map()).filter(({ bFirst }) => bFirst);
    mgrMapEvent.fightTalkTemplate = Object.fromEntries(first.map(({ templateId, id }) => [templateId, id]));
    mgrMapEvent.fightingTalkDialogues = {};
    for (const row of Object.values(cfg.get_event_fighting_dialogue_db_map())) (mgrMapEvent.fightingTalkDialogues[row.type] ??= []).push(row);
  }
  private static saveRecord(): void {
    mgrMapEvent.save(mgrMapEvent.record);
  }

  /** The events, from the oldest to the newest. */
  static get eventInfos(): MapEventInfo[] {
    return mgrMapEvent.record.eventInfos;
  }
  /** The two people who quarrel in the street; empty for none. */
  static get fightNpcIds(): number[] {
    return mgrMapEvent.record.fightNpcIds;
  }
  static set fightNpcIds(ids: number[]) {
    Object.assign(mgrMapEvent.record, { fightNpcIds: ids, fightNpcArrivedIds: [] });
  }

  // ——— beginning and end of events

  /** Called regularly while the town is open. */
  static tryUpdate(): void {
    // Events that have just expired make room for new ones on the same morning.
    mgrMapEvent.updateEvents();
    mgrMapEvent.doRefreshEvents();
  }
  /** Draws new events once a day, one for each round that has no event waiting for an answer. */
  static doRefreshEvents(): void {
    const { record } = mgrMapEvent;
    if (record.lastRefreshTime + mgrMapEvent.period >= now()) return;
    record.lastRefreshTime = now();
    if (game.mgrMapBuild.isHaveOneBuild()) {
      const known = record.eventInfos;
      const busy = known.filter((info) => !mgrMapEvent._isEventHandled(info)).map((info) => rowOf(info).refreshRound);
      const seen = known.map(({ eventId }) => eventId);
      for (const rows of mgrMapEvent.rounds) {
        if (busy.includes(rows[0]!.refreshRound)) continue;
        const row = RoundTableProbability(
          rows.filter(({ id }) => !seen.includes(id)),
          'refreshWeight',
        );
        if (row) mgrMapEvent.beginEvent(row);
      }
    }
    mgrMapEvent.saveRecord();
  }
  private static beginEvent(row: BuildMapEnvironRow): void {
    const { record } = mgrMapEvent;
    record.eventInfos.push(newEvent(row.id, now()));
    record.redPointCount++;
    console.log('新区助手 创建新事件', row.id);
    if (!fightOptionOf(row)) return;
    console.log('新区助手 创建新事件 是打架事件');
    mgrMapEvent.drawFighters();
  }
  /** Starts this event now, for testers. */
  static _debugAddEvent(eventId: number): MapEventInfo {
    mgrMapEvent.record.eventInfos = mgrMapEvent.eventInfos.filter((info) => info.eventId !== eventId);
    mgrMapEvent.beginEvent(cfg.get_build_map_environ_db(eventId)!);
    return mgrMapEvent.eventInfos.at(-1)!;
  }
  private static drawFighters(): void {
    const candidates = Object.values(cfg.get_pedestrain_new_map_db_map()).filter(({ fight }) => fight);
    mgrMapEvent.fightNpcIds = randomGotArrayDatas(candidates, 2).map(({ id }) => id);
  }
  /** Whether an event no longer waits for an answer. Missed ones don't either, so that they make room for new ones. */
  private static _isEventHandled({ operate, bOverTime }: MapEventInfo): boolean {
    return operate > MAP_EVENT_OPERATE.none || bOverTime;
  }

  static updateEvents(): void {
    const { record } = mgrMapEvent;
    let bChanged = false;
    for (const info of [...record.eventInfos].reverse()) {
      const bOver = isEventOver(info, now());
      if (info.operate === MAP_EVENT_OPERATE.none && !info.bOverTime && now() >= timeOutOf(info)) {
        info.bOverTime = true;
        bChanged = true;
        console.log('新区助手 事件超时', info.eventId);
      }
      if (bOver) {
        console.log('新区助手 事件自动清除 ', info.eventId);
        record.eventInfos = record.eventInfos.filter((other) => other !== info);
        bChanged = true;
      }
    }
    if (bChanged) mgrMapEvent.saveRecord();
  }
  private static tryCheckEventDelete(info: MapEventInfo): void {
    const { record } = mgrMapEvent;
    if (isEventOver(info, now())) record.eventInfos = record.eventInfos.filter((other) => other !== info);
  }

  // ——— the player's answers

  static checkHandleEvent(info: MapEventInfo, option: Option): boolean {
    if (info.bOverTime || info.operate > MAP_EVENT_OPERATE.none) return false;
    const row = rowOf(info);
    if (kindOf(row, option) !== MAP_EVENT_OPTION.items) return true;
    const missing = row.itemNeed.find(([itemId, count]) => game.mgrBag.getItemAmount(itemId) < count);
    if (missing) game.mgrTip.showMsgTip(`${cfg.get_item_template_db(missing[0])!.name}不足`);
    return !missing;
  }
  /** Answers an event. `forced`: number of the result, 1–4; 0 leaves it to chance. */
  static tryDoHandleEvent(info: MapEventInfo, option: Option, forced = 0): boolean {
    if (!mgrMapEvent.checkHandleEvent(info, option)) return false;
    const row = rowOf(info);
    if (kindOf(row, option) === MAP_EVENT_OPTION.items) {
      for (const [itemId, count] of row.itemNeed) game.mgrBag.addItemAmount(itemId, -count, ITEM_REASON_DB_ID.districtEvent);
      game.mgrTip.showMsgTip('已扣除所需物品');
    }
    if (fightOptionOf(row)) mgrMapEvent.fightNpcIds = [];
    Object.assign(info, { operate: option, handleTime: now() });
    const ends = row[`weight${option}`].map((weight, index) => ({ weight, index }));
    const index = forced ? forced - 1 : (RoundTableProbability(ends, 'weight')?.index ?? 0);
    if (index < 2) {
      const good = (index + 1) as Option;
      info.resultGood = good;
      if (row[`goodRewardType${good}`] === MAP_EVENT_EFFECT_TYPE.items) mgrMapEvent.give(row[`itemReward${good}`]);
    } else info.resultBad = index - 1;
    mgrMapEvent.tryCheckEventDelete(info);
    mgrMapEvent.saveRecord();
    return true;
  }
  private static give(items: readonly Cost[]): void {
    for (const [itemId, amount] of items) game.mgrBag.addItemAmount(itemId, amount, ITEM_REASON_DB_ID.districtEvent);
    game.mgrTip.addGotItemsTip(items.map(([itemId, amount]) => ({ itemId, amount })));
  }
  /** Closes an event that ended badly. `followUp` 2 returns the things handed in, if this result allows it. */
  static tryDoHandleEventBadResult(info: MapEventInfo, followUp: Option): boolean {
    if (info.bOverTime || info.operate === MAP_EVENT_OPERATE.none || info.badOperate > MAP_EVENT_OPERATE.none) return false;
    info.badOperate = followUp;
    const row = rowOf(info);
    const { resultBad } = info;
    if (followUp === 2 && (resultBad === 1 || resultBad === 2) && row[`eliminateEffect${resultBad}`] === 2) mgrMapEvent.give(row.itemNeed);
    mgrMapEvent.tryCheckEventDelete(info);
    mgrMapEvent.saveRecord();
    return true;
  }
  /** Closes a missed event. `followUp` 1 accepts its effect, 2 cancels it. */
  static tryDoHandleEventOverTime(info: MapEventInfo, followUp: Option): boolean {
    if (!info.bOverTime || info.overTimeOperate > MAP_EVENT_OPERATE.none) return false;
    info.overTimeOperate = followUp;
    mgrMapEvent.tryCheckEventDelete(info);
    mgrMapEvent.saveRecord();
    return true;
  }
  // ——— the fighters

  private static newestFight(): MapEventInfo | undefined {
    return mgrMapEvent.eventInfos.findLast((info) => fightOptionOf(rowOf(info)));
  }
  /** Whether the newest fight still waits for an answer. */
  static isFightOpen(): boolean {
    const fight = mgrMapEvent.newestFight();
    return fight !== undefined && !mgrMapEvent._isEventHandled(fight) && now() < timeOutOf(fight);
  }
  /** Called when the player sets out for the fight: draws two fighters if there are none. */
  static callFighters(): void {
    if (mgrMapEvent.fightNpcIds.length === 2) return;
    mgrMapEvent.drawFighters();
    mgrMapEvent.saveRecord();
  }
  /** Notes that a fighter has reached the place of the fight. */
  static arriveAtFight(id: number): void {
    const { fightNpcIds, fightNpcArrivedIds } = mgrMapEvent.record;
    if (!fightNpcIds.includes(id) || fightNpcArrivedIds.includes(id)) return;
    fightNpcArrivedIds.push(id);
    mgrMapEvent.saveRecord();
  }
  static isReadyToFight(): boolean {
    return mgrMapEvent.isFightOpen() && mgrMapEvent.record.fightNpcArrivedIds.length === 2;
  }
  static getFightingDialoge(type: number): EventFightingDialogueRow | undefined {
    return nextOf(mgrMapEvent.fightingTalkDialogues[type]);
  }
  /** Settles the newest fight and shows its result on the phone. `result`: one of `FIGHT_RESULT`. */
  static doHandleFightEvent(result: number): void {
    const fight = mgrMapEvent.newestFight();
    if (!fight) return;
    console.log('新区助手 解决打架事件', result);
    if (mgrMapEvent.tryDoHandleEvent(fight, fightOptionOf(rowOf(fight))!, result))
      game.mgrDirector.openDialog('vPhoneDialog', { bShowMapEventHandle: true, mapEventInfo: fight });
    mgrMapEvent.saveRecord();
  }

  // ——— effects on the shops

  static isEffectWork(type: number, seconds: number): boolean {
    return isEffectWork(type, seconds);
  }
  static getAllEffectEvent(): MapEventInfo[] {
    return mgrMapEvent.eventInfos.filter((info) => {
      const effect = effectOf(info);
      return effect && (!info.bOverTime || info.overTimeOperate === MAP_EVENT_OPERATE.option1) && isEffectWork(effect.type, now() - effect.since);
    });
  }
  /** Returns the effect of events in percent on guests and income of shops of this kind. −1: of any kind. */
  static getMapEventAllAdd(events: readonly MapEventInfo[] = mgrMapEvent.getAllEffectEvent(), theme = -1): [flow: number, income: number] {
    const add = { [MAP_EVENT_EFFECT_TYPE.flow]: 0, [MAP_EVENT_EFFECT_TYPE.income]: 0 } as Record<number, number>;
    for (const info of events) {
      const effect = effectOf(info);
      if (!effect || (info.bOverTime && now() - effect.since >= FORGOTTEN) || !isOneEffectAdd(theme, effect.buildType)) continue;
      if (effect.type in add) add[effect.type]! += effect.value;
    }
    return [add[MAP_EVENT_EFFECT_TYPE.flow]!, add[MAP_EVENT_EFFECT_TYPE.income]!];
  }

  // ——— the phone

  /** Returns the events that wait for the player: first those to answer, then those that were missed. */
  static getNeedHandleEventArr(): MapEventInfo[] {
    const waiting = mgrMapEvent.eventInfos.filter(
      ({ operate, overTimeOperate }) => operate === MAP_EVENT_OPERATE.none && overTimeOperate === MAP_EVENT_OPERATE.none,
    );
    return waiting.sort((a, b) => Number(a.bOverTime) - Number(b.bOverTime) || rowOf(a).refreshRound - rowOf(b).refreshRound);
  }
  static getRedPointCount(): number {
    return mgrMapEvent.record.redPointCount;
  }
  static hideAllRedPoint(): void {
    if (mgrMapEvent.record.redPointCount === 0) return;
    mgrMapEvent.record.redPointCount = 0;
    mgrMapEvent.saveRecord();
  }
  /** Whether the events app is on the phone. It stays while events are left, even without a shop. */
  static isAppUnlocked(): boolean {
    return game.mgrMapBuild.isHaveOneBuild() || mgrMapEvent.eventInfos.length > 0;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrMapEvent: typeof mgrMapEvent;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    'district.app': object;
  }
}
