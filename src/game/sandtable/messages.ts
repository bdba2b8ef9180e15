/*
 * Ties each message name of the sand table to the type of its payload, so senders and listeners
 * are checked alike; `undefined` marks messages without data.
 */
import type { Place } from './battle/GameControllerZint';
import type { SubjectGrid } from './battle/SubjectGrid';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    BOSS_LEVEL_CHANGE: undefined;
    MSG_CAMP_OCCUPY: { grid: SubjectGrid };
    MSG_NEUTRE_CHANGED: SubjectGrid;
    MSG_SKILL_COUNT_CHANGE: undefined;
    MSG_SOLDIER_DIE: Place & { camp: number };
    MSG_USE_MAIN_SKILL: 1 | 2 | 3;
    MSG_ZINT_FINISH_STAGE: undefined;
    MSG_ZINT_REFRESH_BUILDING_CLASS: undefined;
    SKILL_UPGRADE: { skillId: number };
  }
}
