import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { nextOf, randomOne } from '@/zvframework/tools/random';

export const E_SECURITY_FIGHTING_DIALOGUE_TYPE = {
  JOIN_PRE: 1,
  TRY_STOP_SUCCESS: 2,
  TRY_STOP_FAILED: 3,
  TRY_CONTINUE_NOTHING: 4,
  TRY_CONTINUE_INJURED: 5,
} as const;
export const E_SECURITY_QUARREL_DIALOGUE_TYPE = { JOIN_PRE: 1, SORRY_SUCCESS: 2, SORRY_FAIL: 3, IMPUTATION: 4 } as const;
/** Outcomes of a fight or a quarrel between drivers; 0 for none. */
export const E_SECURITY_INTERACTIVE_TYPE = { FIGHT_GOOD: 1, FIGHT_BAD: 2, QUARREL_GOOD: 3, QUARREL_BAD: 4 } as const;

/** Id of the speaker → moment (`type`) → lines. */
type ByMoment<T> = Record<string, Record<number, T[]>>;

function collect<Row extends { roleId: string; type: number }, T>(rows: Record<string, Row>, take: (row: Row) => T): ByMoment<T> {
  const all: ByMoment<T> = {};
  for (const row of Object.values(rows)) {
    const own = (all[row.roleId] ??= {});
    (own[row.type] ??= []).push(take(row));
  }
  return all;
}

/** The lines of drivers whose cars have collided in the car park. */
export class DriverTalk extends GameManager {
  static readonly E_SECURITY_FIGHTING_DIALOGUE_TYPE = E_SECURITY_FIGHTING_DIALOGUE_TYPE;
  static readonly E_SECURITY_QUARREL_DIALOGUE_TYPE = E_SECURITY_QUARREL_DIALOGUE_TYPE;
  static readonly E_SECURITY_INTERACTIVE_TYPE = E_SECURITY_INTERACTIVE_TYPE;
  /** Id of a fight's template → id of its first line. */
  static fightTalkTemplate: Record<number, number> = {};
  private static fightingTalkDialogues: ByMoment<ReturnType<typeof cfg.get_security_fighting_dialogue_db> & object> = {};
  private static quarrelTalkDialogues: ByMoment<ReturnType<typeof cfg.get_security_quarrel_dialogue_db> & object> = {};
  private static parkingStorys: ByMoment<number> = {};

  protected static collectTalk(): void {
    const first = Object.values(cfg.get_security_fight_pre_dialogue_db_map()).filter(({ bFirst }) => bFirst);
    DriverTalk.fightTalkTemplate = Object.fromEntries(first.map(({ templateId, id }) => [templateId, id]));
    DriverTalk.fightingTalkDialogues = collect(cfg.get_security_fighting_dialogue_db_map(), (row) => row);
    DriverTalk.quarrelTalkDialogues = collect(cfg.get_security_quarrel_dialogue_db_map(), (row) => row);
    DriverTalk.parkingStorys = collect(cfg.get_security_conversion_db_map(), ({ storyId }) => storyId);
  }

  /** Returns the speaker's next line for this moment. Lines are repeated only after all have been said. */
  static getFightingDialoge(roleId: string, type: number) {
    return nextOf(DriverTalk.fightingTalkDialogues[roleId]?.[type]);
  }
  static getQuarrelDialoge(roleId: string, type: number) {
    return nextOf(DriverTalk.quarrelTalkDialogues[roleId]?.[type]);
  }
  static isHaveParkingStroy(roleId: string, type: number): boolean {
    return (DriverTalk.parkingStorys[roleId]?.[type]?.length ?? 0) > 0;
  }
  static randomOneParkingStoryId(roleId: string, type: number): number {
    return randomOne(DriverTalk.parkingStorys[roleId]?.[type]) ?? 0;
  }
}
