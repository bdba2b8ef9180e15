import type { ItemAmount } from '@/game/bag/rows';

/** A house on the table. 1 to 5 hold arguments, 6 is the tent, 7 the well. */
export interface BuildingRow {
  id: number;
  name: string;
  /** What it is argued about there; beside the chosen house. */
  desc: string;
  /** While it is locked. */
  unlockDesc: string;
  /** When it opens, once for all. */
  condition: string;
  /** The house has arguments. */
  bStage: boolean;
}
/** An argument: one battle against somebody. The last one has the id 28. */
export interface SandTableBattleRow {
  id: number;
  /** The opponent. */
  name: string;
  buildingId: number;
  /** 1, 2 … in its building: each opens the next. */
  roomId: number;
  stageId: number;
  /** The player's side, 1 when it is 0. */
  selfCamp: number;
  /** `skill_boss_db`: what is special about it. */
  skillIds: number[];
  /** For statistics. */
  statisPoint: string;
  firstPassRewards: ItemAmount[];
  normalRewards: ItemAmount[];
  /** In which moods they argue: up to three, by turns for their castles. */
  emotionIds: number[];
  /** Portrait and round face. */
  image: string;
  icon: string;
  /** What it is about, as the list says it. */
  desc1: string;
  /** What one has to know about this one. */
  skillDesc: string;
  stagePreImage: string;
  /** `subject_db`: what is claimed by the player, and by the others. */
  subjectIds: [mine: number, theirs: number];
  /** What he shouts when it begins, when he has lost, and when he has won. */
  says: [begins: string, lost: string, won: string];
}
/** How a board plays. A camp grows at its own speed, and by its `…AddRatio` for each field of its castles. Speeds are soldiers a second. */
export interface StageRow {
  id: number;
  /** A board of `goods/sandtable/boards`. */
  prefabName: string;
  /** Which of the three sets below holds. */
  hardLevel: 1 | 2 | 3;
  l1SelfAddRatio: number;
  l1EnemyRatio: number;
  l1EnemyAddRatio: number;
  l2SelfAddRatio: number;
  l2EnemyRatio: number;
  l2EnemyAddRatio: number;
  l3SelfAddRatio: number;
  l3EnemyRatio: number;
  l3EnemyAddRatio: number;
  /** Seconds for which the others think before they decide anew. */
  swichMin: number;
  switchMax: number;
}
/** What a camp, a boss or the player can do besides marching. */
export interface SkillBossRow {
  id: number;
  /** The class: `skillBoss1` … */
  skillName: string;
  value: number;
  /** Stands for one of these, drawn each time. */
  skillIds?: number[];
  /** The value comes from the skill's fighter, at his level. */
  bUpgrade?: boolean;
  /** In a fight against a boss: works for the boss. */
  bBossSkill?: boolean;
  /** There: goes on working; otherwise it acts once. */
  bPassive?: boolean;
  /** There: makes the player's other skills so much stronger, and is none itself. */
  bProbability?: boolean;
  /** 2: may be offered to the player there. */
  type?: number;
  /** Of an argument: given to the others, not to the player. */
  bExceptMe?: boolean;
  icon: string;
  name: string;
  desc: string;
}
export interface BossDbRow {
  id: number;
  /** The building that has to be won before he comes. */
  buildingId: number;
  name: string;
  image: string;
  stageId: number;
  /** As for an argument. */
  subjectIds: [mine: number, theirs: number];
  emotionIds: number[];
  bossCamp: number;
  /** A level on which the player has no tricks. */
  bBanMySkill: boolean;
  /** Seconds of the fight at which he rises. */
  skillTime: [number, number, number, number];
  /** What he can do from then on. */
  bossSkills: [number, number, number, number];
  skillPool1: number[];
  skillPool2: number[];
  skillPool3: number[];
  skillPool4: number[];
  says: [begins: string, lost: string, won: string];
}
/** Something to be right about. */
export interface SubjectRow {
  id: number;
  name: string;
  /** On the flag of its castles. */
  icon: string;
  /** Words for it, one for each field. */
  terms: string[];
  /** How many those are. */
  termAmount: number;
}
export interface SandTableEmotionRow {
  id: number;
  /** 1 presses 2, 2 presses 3, 3 presses 1. */
  type: 1 | 2 | 3;
  icon: string;
  name: string;
  /** Six hex digits. */
  color: string;
}
export interface SandTableEmotionTypeRow {
  id: number;
  name: string;
  icon: string;
  smallIcon: string;
}
/** A fighter for the player's side. His id is that of an item. */
export interface SandTableEmotionFighterRow {
  id: number;
  emotionId: number;
  name: string;
  /** Portrait. */
  image: string;
  spine: string;
  biographyIds: number[];
}
export interface SandTableEmotionFighterBiographyRow {
  id: number;
  title: string;
  content: string;
  /** Level of the fighter. */
  unlockLevel: number;
}
/** The only row has the id 1. */
export interface SandTableBaseConfigRow {
  id: number;
  /** Game minutes for a battle. */
  costTime: number;
  /** The last hour in which one may play. */
  limitTime: number;
  /** Items for winning everything. */
  passRewardIds: number[];
}
export interface SandTableFighterLevelRow {
  id: number;
  fighterId: number;
  level: number;
  /** Soldiers a second of each castle of the player. */
  baseSpeed: number;
  /** Belief points for the next level. */
  upgradeNeedPointNum: number;
  /** What he can do. */
  desc: string;
  skillId: number;
  /** How strongly. */
  value: number;
}

declare module '@/cfg' {
  interface Tables {
    building_db: BuildingRow;
    sand_table_battle_db: SandTableBattleRow;
    stage_db: StageRow;
    skill_boss_db: SkillBossRow;
    boss_db: BossDbRow;
    subject_db: SubjectRow;
    sand_table_emotion_db: SandTableEmotionRow;
    sand_table_emotion_type_db: SandTableEmotionTypeRow;
    sand_table_emotion_fighter_db: SandTableEmotionFighterRow;
    sand_table_emotion_fighter_biography_db: SandTableEmotionFighterBiographyRow;
    sand_table_base_config_db: SandTableBaseConfigRow;
    sand_table_fighter_level_db: SandTableFighterLevelRow;
  }
}
