import type { SkillLevelRow } from '@/game/cataclysm/rows';
import { medalId, medalLevels } from './medals';

/** Thirty levels of each work for the town: forty more for each, and a medal now and then. */
export const skillLevels = (method: number): SkillLevelRow[] =>
  Array.from({ length: 30 }, (_, i) => {
    const level = i + 1;
    const medal = medalLevels(method).indexOf(level);
    return { id: level, level, needExp: 40 * level, ...(medal >= 0 && { medalId: medalId(method, medal + 1) }) };
  });
