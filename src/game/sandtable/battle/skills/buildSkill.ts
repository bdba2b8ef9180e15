import { game } from '@/zvframework/game';
import type { SkillBossRow } from '../../rows';
import { kinds } from './bossSkills';
import type { skillBase } from './skillBase';

export type Skill = skillBase;
type Kind = keyof typeof kinds;

/**
 * Rules for building each skill. `field`: the field that gets the value. `from`: where the value comes from: the caller if there is one (`given`),
 * always the row (`value`), or the level of the player's fighter if the row allows it (`level`). `boss`: in a fight against a boss the skill gets the
 * row's value (`boss`) or none (`plain`); without this word it doesn't exist there.
 */
const PARAMETERS: Record<Kind, readonly [field: string, from: 'given' | 'value' | 'level', boss?: 'boss' | 'plain']> = {
  skillBoss1: ['addBloodValue', 'given', 'boss'],
  skillBoss2: ['limitAmount', 'given', 'boss'],
  skillBoss3: ['speedRatio', 'level', 'boss'],
  // In a fight against a boss it always has its usual reach.
  skillBoss4: ['limitNum', 'given', 'plain'],
  skillBoss5: ['addSpeedRatio', 'value', 'boss'],
  skillBoss6: ['_ratio', 'level', 'boss'],
  skillBoss7: ['_ratio', 'level', 'boss'],
  skillBoss8: ['soldierNum', 'value', 'boss'],
  skillBoss9: ['_ratio', 'value', 'boss'],
  skillBoss10: ['limitAmount', 'value', 'boss'],
  skillBoss11: ['extraSpeed', 'value', 'boss'],
  skillBoss12: ['_ratio', 'level', 'boss'],
  skillBoss13: ['recoverRatio', 'value', 'boss'],
  skillBoss14: ['addRatio', 'value'],
  skillBoss15: ['', 'value'],
  skillBoss16: ['limitNum', 'given'],
  skillBoss17: ['', 'value'],
  skillBoss18: ['_ratio', 'level'],
  skillBoss19: ['', 'value'],
  skillBoss20: ['addSpeedRatio', 'level'],
  skillBoss21: ['addSpeedRatio', 'level'],
  skillBoss22: ['addSpeedRatio', 'level'],
  skillBoss23: ['_ratio', 'level'],
  skillBoss101: ['_ratio', 'level'],
  skillBoss102: ['addSpeedRatio', 'level'],
  skillBoss103: ['_ratio', 'level'],
  skillBoss104: ['_ratio', 'level'],
  skillBoss105: ['addSpeedRatio', 'level'],
  skillBoss201: ['_ratio', 'value'],
  skillBoss202: ['_ratio', 'value'],
};
const isKind = (name: string): name is Kind => Object.hasOwn(PARAMETERS, name);

/** Returns the value of a skill at the level of its fighter. */
export const levelValue = (row: SkillBossRow): number =>
  game.mgrSandTable.getLevelAndSkillInfo(row.id, game.mgrSandTable.getSkillLevel(row.id))?.value ?? row.value;

/** Returns the skill of a row for an ordinary battle, or null if the row names none. */
export function buildSkill(row: SkillBossRow, given?: number): Skill | null {
  if (!isKind(row.skillName)) return null;
  const [field, from] = PARAMETERS[row.skillName];
  const skill = new kinds[row.skillName]();
  const value = { given: given ?? row.value, value: row.value, level: row.bUpgrade && given === undefined ? levelValue(row) : row.value }[from];
  if (field) Object.assign(skill, { [field]: value });
  return skill;
}
/** Returns the skill of a row for a fight against a boss, or null: only the first thirteen exist there. */
export function buildBossSkill(row: SkillBossRow): Skill | null {
  if (!isKind(row.skillName)) return null;
  const [field, , boss] = PARAMETERS[row.skillName];
  if (!boss) return null;
  const skill = new kinds[row.skillName]();
  if (boss === 'boss') Object.assign(skill, { [field]: row.value });
  return skill;
}
