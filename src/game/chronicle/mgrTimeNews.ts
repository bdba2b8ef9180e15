/*
 * Finds the row of the stage table that fits today's game day, and files read flags, announcements
 * and note lists by its era and stage. The current row isn't stored but looked up again on each
 * call, so a flag belongs to whatever stage is current when it is set. onLoad has to fill the two
 * maps of flags and greetedTimes first; later changes to these three are written to the record at
 * once. The two methods that open dialogs check those flags and then isOnAir. The methods for the
 * notes board take era and stage from the caller and return row ids in display order.
 */
import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { isSonsLife } from '@/world/role/whoseLife';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { isPlain } from '@/zvframework/tools/shape';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { TimesPlaceDescRow, TimesProgressRow } from './rows';

/**
 * Era number, then stage number; a missing entry means not seen, so `false` is never stored.
 */
type Seen = Record<number, Record<number, true>>;
/** Women whose notes are shown only to their partner. */
const LOVERS: readonly number[] = [4, 11, 18];
/**
 * Also the fallback when the player has no partner among LOVERS, so that such a player matches the
 * rows with this npcId.
 */
const NOBODY = -1;
/** Stage of the disaster from which on the radio doesn't tell the chronicle any more. */
const FLOODED = 3;

/** Reads a part of the record, and keeps only the entries that are `true`. */
const seenIn = (saved: unknown): Seen => {
  const seen: Seen = {};
  // Whatever fails isPlain counts as empty, so a malformed part of a save loads as nothing seen.
  // For example, { 1: { 2: true, 3: 1 } } becomes { 1: { 2: true } }.
  for (const [era, stages] of Object.entries(isPlain(saved) ? saved : {}))
    for (const [stage, bSeen] of Object.entries(isPlain(stages) ? stages : {})) if (bSeen === true) (seen[Number(era)] ??= {})[Number(stage)] = true;
  return seen;
};

/** The chronicle of the town: eras with their stages, what the player has read of them, and the notes for each. */
export class mgrTimeNews extends GameManager {
  static override readonly RECORD_KEY = 'mgrTimeNews';
  private static bLookNews: Seen = {};
  private static bTipState: Seen = {};
  /**
   * Not part of the record: onLoad works it out, and setShowTimesNews clears it until the next
   * load.
   */
  private static bFristShowTimesNews = false;
  /** Number of the last era that was announced. */
  private static greetedTimes = 0;

  static override onLoad(): void {
    const saved = mgrTimeNews.read<{ bLookNews: object; bTipStage: object; greetedTimes: number }>({ bLookNews: {}, bTipStage: {}, greetedTimes: 0 });
    mgrTimeNews.bLookNews = seenIn(saved.bLookNews);
    mgrTimeNews.bTipState = seenIn(saved.bTipStage);
    mgrTimeNews.greetedTimes = saved.greetedTimes;
    // Has to come after bTipState is filled, because isCurStageTip reads it.
    mgrTimeNews.bFristShowTimesNews = isSonsLife() && !mgrTimeNews.isCurStageTip();
  }
  static saveRecord(): void {
    // The record's key is bTipStage while the field is bTipState. onLoad reads the same key, so
    // renaming it on one side alone would lose the saved flags.
    const { bLookNews, bTipState: bTipStage, greetedTimes } = mgrTimeNews;
    mgrTimeNews.save({ bLookNews, bTipStage, greetedTimes });
  }

  // ——— eras and stages

  /** Returns the current stage. After the last day of all, the last stage goes on. */
  static getCurTimeConfig(): TimesProgressRow {
    const today = game.mgrGameTimer.getCurDayIndex();
    const rows = Object.values(cfg.get_times_progress_db_map());
    // A higher era wins over any stage: of era 1 stage 4 and era 2 stage 1, the second is later.
    const later = (a: TimesProgressRow, b: TimesProgressRow) => (b.times > a.times || (b.times === a.times && b.stage > a.stage) ? b : a);
    const isNow = ({ id, startTimes, endTimes, condition }: TimesProgressRow): boolean =>
      startTimes <= today && today <= endTimes && Condition.holds(condition, `times_progress_db ${id}`);
    // Where ranges overlap, the last matching row wins, so a stage with a condition must stand
    // behind the one it replaces. If no row matches, the row with the highest era and stage is
    // taken. An empty table would make reduce throw, as it has no start value.
    return rows.findLast(isNow) ?? rows.reduce(later);
  }
  static getCurTimes(): number {
    return mgrTimeNews.getCurTimeConfig().times;
  }
  static getCurStage(): number {
    return mgrTimeNews.getCurTimeConfig().stage;
  }
  static getTimesProgressDatas(times: number): Record<number, TimesProgressRow> {
    const rows = Object.values(cfg.get_times_progress_db_map());
    // Keyed by stage number, not by position. An unknown era gives an empty object, and of two
    // rows with the same stage the later one stays.
    return Object.fromEntries(rows.flatMap((row) => (row.times === times ? [[row.stage, row]] : [])));
  }
  static getCurTimesStageProgressData(times: number, stage: number): TimesProgressRow | undefined {
    return mgrTimeNews.getTimesProgressDatas(times)[stage];
  }
  static getCurNamePlaceDesc(placeName: string): TimesPlaceDescRow | undefined {
    return Object.values(cfg.get_times_place_desc_db_map()).find((row) => row.placeName === placeName);
  }
  static isStageGreater13(): boolean {
    const { times, stage } = mgrTimeNews.getCurTimeConfig();
    // Stage 3 of era 1 already counts: (1, 2) gives false, (1, 3) and (2, 1) give true.
    return times > 1 || (times >= 1 && stage >= 3);
  }

  // ——— news already seen

  private static note(seen: Seen): void {
    // Changes the map it is given in place. That must be one of the two static maps, or saveRecord
    // wouldn't write the new flag.
    const { times, stage } = mgrTimeNews.getCurTimeConfig();
    (seen[times] ??= {})[stage] = true;
    mgrTimeNews.saveRecord();
  }
  private static has(seen: Seen): boolean {
    const { times, stage } = mgrTimeNews.getCurTimeConfig();
    return seen[times]?.[stage] ?? false;
  }
  /**
   * True means that the news of the current stage has already been read; the main dialog then
   * skips to the last line.
   */
  static isLookOutNew(): boolean {
    return mgrTimeNews.has(mgrTimeNews.bLookNews);
  }
  static lookOutNew(): void {
    mgrTimeNews.note(mgrTimeNews.bLookNews);
  }
  static isCurStageTip(): boolean {
    return mgrTimeNews.has(mgrTimeNews.bTipState);
  }
  static setCurStageTip(): void {
    mgrTimeNews.note(mgrTimeNews.bTipState);
  }
  static isFristShowTimesNews(): boolean {
    return mgrTimeNews.bFristShowTimesNews;
  }
  static setShowTimesNews(): void {
    mgrTimeNews.bFristShowTimesNews = false;
  }

  // ——— news that opens by itself

  private static isOnAir(): boolean {
    // Shared gate of both methods that open a dialog. The limit is exclusive: disaster stage 2
    // still passes, stage 3 doesn't.
    const { mgrCataclysm, mgrGame, mgrGuide } = game;
    return (
      isSonsLife() &&
      !mgrGuide.isGuiding() &&
      mgrGame.isShowButton(mgrGame.HAVE_CONDITION_BTNS.RADIO_STATION) &&
      mgrCataclysm.getCataclysmStage() < FLOODED
    );
  }
  /** Announces a new era once, on its first morning, or later in its first stage if another dialog was open. */
  static tryShowTimesChange(): void {
    const { times, stage } = mgrTimeNews.getCurTimeConfig();
    // Era 1 is never announced. With greetedTimes at 2, era 2 is skipped and era 3 passes.
    if (times === 1 || stage !== 1 || mgrTimeNews.greetedTimes >= times || mgrTimeNews.isCurStageTip()) return;
    // Leaves greetedTimes alone, so the announcement stays due and a later call in the same stage
    // can still make it.
    if (!mgrTimeNews.isOnAir() || DialogBase.hasDialogExists()) return;
    // Saved before the dialog opens, so a further call finds this era already greeted.
    mgrTimeNews.greetedTimes = times;
    mgrTimeNews.saveRecord();
    game.mgrDirector.openDialog('vTimesNewsTimesChangeDialog');
  }
  static tryShowQuickReport(): void {
    // Records nothing itself: until setCurStageTip runs for this stage, another call on air opens
    // the report again.
    if (!mgrTimeNews.isCurStageTip() && mgrTimeNews.isOnAir()) game.mgrDirector.openDialog('vTimesNewsQuickReportDialog');
  }

  // ——— the notes board

  static getTimesTaskIdsByTimes(times: number, stage: number): number[] {
    const rows = Object.values(cfg.get_times_news_notes_task_db_map()).filter(
      (row) => row.age === times && row.stage <= stage && Condition.holds(row.condition, `times_news_notes_task_db ${row.id}`),
    );
    // Earlier stages come first, and rows of one stage keep their table order, since the sort is
    // stable. The filter above made a new array, so the table itself isn't reordered.
    return rows.sort((a, b) => a.stage - b.stage).map(({ id }) => id);
  }
  static getTimesFamilyDescByTimes(times: number, stage: number): number[] {
    const rows = Object.values(cfg.get_times_news_notes_family_db_map()).filter((row) => row.age === times && row.stage === stage);
    // At most one partner counts: the first in the order of LOVERS.
    const lover = LOVERS.find((npcId) => game.mgrLove.isInLoveWithNpc(npcId)) ?? NOBODY;
    // Moves the −1 rows to the end instead of the front. The Set below holds NOBODY once at most,
    // so Infinity is never subtracted from itself, which would give NaN.
    const order = (npcId: number) => (npcId === NOBODY ? Number.POSITIVE_INFINITY : npcId);
    // Keeps ordinary people and the partner, or the −1 rows if there is no partner. With npcIds 4,
    // 7, 11 and −1 and partner 11, the result is 7, 11; without a partner it is 7, −1.
    return [...new Set(rows.map(({ npcId }) => npcId))]
      .sort((a, b) => order(a) - order(b))
      .filter((npcId) => npcId === lover || (npcId !== NOBODY && !LOVERS.includes(npcId)))
      .flatMap((npcId) => {
        // A person without a fitting note is left out.
        const fits = rows.findLast(
          (row) => row.npcId === npcId && (row.bMinimum || Condition.holds(row.condition, `times_news_notes_family_db ${row.id}`)),
        );
        // The last fitting row was taken, so a bMinimum row, which needs no condition, has to
        // stand before the more special notes of that person. Behind them it would win each time.
        return fits ? [fits.id] : [];
      });
  }
  static getTimesOpportunityByTimes(times: number, stage: number): number[] {
    const ids: number[] = [];
    const rows = Object.values(cfg.get_times_news_notes_opportunity_db_map()).filter((row) => row.age === times && row.stage <= stage);
    // The index is the position at the moment of insertion, so the stages must go in ascending
    // order. If stage 1 puts ids 10 and 11 at 0 and 1, and stage 2 puts 20 at 0, the list is 20,
    // 10, 11. An index past the end appends.
    for (const { id, index } of rows.sort((a, b) => a.stage - b.stage)) ids.splice(index, 0, id);
    return ids;
  }
}

/**
 * Adds the type alone and assigns nothing. It is the type of the class itself, as the members are
 * static and no instance is used.
 */
declare module '@/zvframework/game' {
  interface Game {
    mgrTimeNews: typeof mgrTimeNews;
  }
}
