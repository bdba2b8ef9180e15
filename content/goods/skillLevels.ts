import type { SkillLevelRow } from '@/game/cataclysm/rows';
import { medalId, medalLevels } from './medals';

/** Returns the thirty levels of a job for the town. Each needs 40 more experience than the one before, and some bring a medal. */
export const skillLevels = (method: number): SkillLevelRow[] =>
  Array.from({ length: 30 }, (_, i) => {
    const level = i + 1;
    const medal = medalLevels(method).indexOf(level);
    return { id: level, level, needExp: 40 * level, ...(medal >= 0 && { medalId: medalId(method, medal + 1) }) };
  });
