import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { extractOne, randomOne } from '@/zvframework/tools/random';

export const E_SECURITY_FIGHTING_DIALOGUE_TYPE = {
  JOIN_PRE: 1,
  TRY_STOP_SUCCESS: 2,
  TRY_STOP_FAILED: 3,
  TRY_CONTINUE_NOTHING: 4,
  TRY_CONTINUE_INJURED: 5,
} as const;
export const E_SECURITY_QUARREL_DIALOGUE_TYPE = { JOIN_PRE: 1, SORRY_SUCCESS: 2, SORRY_FAIL: 3, IMPUTATION: 4 } as const;
/** How it ended; 0 is no outcome. */
export const E_SECURITY_INTERACTIVE_TYPE = { FIGHT_GOOD: 1, FIGHT_BAD: 2, QUARREL_GOOD: 3, QUARREL_BAD: 4 } as const;

/** By who says it, then by the moment. */
type ByMoment<T> = Record<string, Record<number, T>>;
/** Nobody repeats himself before he has said everything. */
interface Lines<Row> {
  origin: Row[];
  cache: Row[];
}

function collect<Row extends { roleId: string; type: number }, T>(
  rows: Record<string, Row>,
  fresh: () => T,
  add: (to: T, row: Row) => void,
): ByMoment<T> {
  const all: ByMoment<T> = {};
  for (const row of Object.values(rows)) {
    const own = (all[row.roleId] ??= {});
    add((own[row.type] ??= fresh()), row);
  }
  return all;
}
const linesOf = <Row extends { roleId: string; type: number }>(rows: Record<string, Row>): ByMoment<Lines<Row>> =>
  collect<Row, Lines<Row>>(
    rows,
    () => ({ origin: [], cache: [] }),
    (lines, row) => lines.origin.push(row),
  );
function next<Row>(lines: Lines<Row> | undefined): Row | undefined {
  if (!lines) return undefined;
  if (lines.cache.length === 0) lines.cache = [...lines.origin];
  return extractOne(lines.cache);
}

/** What drivers say who have touched each other in the car park. */
export class DriverTalk extends GameManager {
  /** Template → the first line of its chain. */
  static fightTalkTemplate: Record<number, number> = {};
  private static fightingTalkDialogues: ByMoment<Lines<ReturnType<typeof cfg.get_security_fighting_dialogue_db> & object>> = {};
  private static quarrelTalkDialogues: ByMoment<Lines<ReturnType<typeof cfg.get_security_quarrel_dialogue_db> & object>> = {};
  private static parkingStorys: ByMoment<number[]> = {};

  protected static collectTalk(): void {
    const first = Object.values(cfg.get_security_fight_pre_dialogue_db_map()).filter(({ bFirst }) => bFirst);
    DriverTalk.fightTalkTemplate = Object.fromEntries(first.map(({ templateId, id }) => [templateId, id]));
    DriverTalk.fightingTalkDialogues = linesOf(cfg.get_security_fighting_dialogue_db_map());
    DriverTalk.quarrelTalkDialogues = linesOf(cfg.get_security_quarrel_dialogue_db_map());
    DriverTalk.parkingStorys = collect(
      cfg.get_security_conversion_db_map(),
      () => [] as number[],
      (stories, { storyId }) => stories.push(storyId),
    );
  }

  static getFightingDialoge(roleId: string, type: number) {
    return next(DriverTalk.fightingTalkDialogues[roleId]?.[type]);
  }
  static getQuarrelDialoge(roleId: string, type: number) {
    return next(DriverTalk.quarrelTalkDialogues[roleId]?.[type]);
  }
  static isHaveParkingStroy(roleId: string, type: number): boolean {
    return (DriverTalk.parkingStorys[roleId]?.[type]?.length ?? 0) > 0;
  }
  static randomOneParkingStoryId(roleId: string, type: number): number {
    return randomOne(DriverTalk.parkingStorys[roleId]?.[type]) ?? 0;
  }
}
