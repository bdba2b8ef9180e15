import type { ItemAmount } from '@/game/bag/rows';

/** A building on the table. 1 to 5 have battles, 6 is the tent, 7 the well. */
export interface BuildingRow {
  id: number;
  name: string;
  /** Subject of the battles there, shown beside the chosen building. */
  desc: string;
  /** Text while the building is locked. */
  unlockDesc: string;
  /** Condition that opens the building for good. */
  condition: string;
  /** Whether the building has battles. */
  bStage: boolean;
}
/** A battle against one opponent. The last one has the id 28. */
export interface SandTableBattleRow {
  id: number;
  /** Name of the opponent. */
  name: string;
  buildingId: number;
  /** Number of the battle in its building, from 1. Each opens the next. */
  roomId: number;
  stageId: number;
  /** The player's camp; 0 means 1. */
  selfCamp: number;
  /** Skills that are special to this battle, rows of `skill_boss_db`. */
  skillIds: number[];
  /** Name of the battle in statistics. */
  statisPoint: string;
  firstPassRewards: ItemAmount[];
  normalRewards: ItemAmount[];
  /** Up to three moods of the opponents, given to their castles in turn. */
  emotionIds: number[];
  /** Portrait of the opponent, and a round picture of the face. */
  image: string;
  icon: string;
  /** Subject of the battle, for the list. */
  desc1: string;
  /** Tells what is special about this battle. */
  skillDesc: string;
  stagePreImage: string;
  /** Subjects that the player and the opponents claim, rows of `subject_db`. */
  subjectIds: [mine: number, theirs: number];
  /** The opponent's words at the start, after a defeat, and after a victory. */
  says: [begins: string, lost: string, won: string];
}
/** The speeds of a board, in soldiers a second. A castle grows at the speed of its camp, and by `…AddRatio` for each field that it holds. */
export interface StageRow {
  id: number;
  /** A board of `goods/sandtable/boards`. */
  prefabName: string;
  /** Which of the three sets of speeds below is used. */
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
  /** Least and most seconds that opponents wait between two decisions. */
  swichMin: number;
  switchMax: number;
}
/** A skill of a camp, a boss or the player. */
export interface SkillBossRow {
  id: number;
  /** The class of the skill, such as `skillBoss1`. */
  skillName: string;
  value: number;
  /** Skills of which one is drawn each time. This row stands for them. */
  skillIds?: number[];
  /** Whether the value comes from the fighter who has the skill, at their level. */
  bUpgrade?: boolean;
  /** In a fight against a boss: whether the skill works for the boss. */
  bBossSkill?: boolean;
  /** In a fight against a boss: whether the skill goes on working. Otherwise it acts once. */
  bPassive?: boolean;
  /** In a fight against a boss: the value makes the player's other skills stronger, and the skill does nothing else. */
  bProbability?: boolean;
  /** 2: may be offered to the player in a fight against a boss. */
  type?: number;
  /** In other battles: whether the opponents get the skill, and not the player. */
  bExceptMe?: boolean;
  icon: string;
  name: string;
  desc: string;
}
export interface BossDbRow {
  id: number;
  /** The building whose battles have to be won before the boss comes. */
  buildingId: number;
  name: string;
  image: string;
  stageId: number;
  /** As in `SandTableBattleRow`. */
  subjectIds: [mine: number, theirs: number];
  emotionIds: number[];
  bossCamp: number;
  /** Whether the player can't choose skills in this fight. */
  bBanMySkill: boolean;
  /** Seconds of the fight at which the boss gets stronger. */
  skillTime: [number, number, number, number];
  /** Skill that the boss gets at each of these moments. */
  bossSkills: [number, number, number, number];
  skillPool1: number[];
  skillPool2: number[];
  skillPool3: number[];
  skillPool4: number[];
  says: [begins: string, lost: string, won: string];
}
/** A subject of a battle, which a camp claims to be right about. */
export interface SubjectRow {
  id: number;
  name: string;
  /** Picture on the flag of its castles. */
  icon: string;
  /** Pictures of words for it. Each field shows one. */
  terms: string[];
  /** Number of `terms`. */
  termAmount: number;
}
export interface SandTableEmotionRow {
  id: number;
  /** 1 is strong against 2, 2 against 3, 3 against 1. */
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
/** A fighter for the player's side. The id is also that of an item. */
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
  /** Level that the fighter needs. */
  unlockLevel: number;
}
/** The only row has the id 1. */
export interface SandTableBaseConfigRow {
  id: number;
  /** Game minutes for a battle. */
  costTime: number;
  /** Last hour in which a battle can begin. */
  limitTime: number;
  /** Items for winning all battles. */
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
  /** Description of the fighter's skill. */
  desc: string;
  skillId: number;
  /** Strength of the skill. */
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
