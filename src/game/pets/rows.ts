/** Ids in `pet_db`. */
export const PET_ID = { DOG: 1, CAT: 2, BIRD: 3, CATTLE: 4, DOG2: 5, LION: 6, MACHINEDOG: 7 } as const;
export type PetId = (typeof PET_ID)[keyof typeof PET_ID];
/** Kinds of skills: a buff while the pet follows, a daily box, or coins. */
export const PET_SKILL_TYPE = { buff: 1, gift: 2, coin: 3 } as const;

type Amount = [itemId: number, amount: number];

export interface PetRow {
  id: PetId;
  name: string;
  desc: string;
  /** Figure on screens, and its motions there. */
  spine: string;
  animations: string[];
  /** The first coat: a row of `pet_skin_db`, and the item of the same id. */
  skinId: number;
  /** Food, and the affection for each meal. */
  foods: [itemId: number, favour: number][];
}
export interface PetLevelRow {
  id: number;
  petId: PetId;
  level: number;
  /** Affection needed for the next level. */
  needExp: number;
  upgradeNeedItems: Amount[];
  rewards: Amount[];
  skillId: number;
}
export interface PetSkillRow {
  id: number;
  type: (typeof PET_SKILL_TYPE)[keyof typeof PET_SKILL_TYPE];
  /** Row of the buff. */
  skillValue?: number;
  /** Drop of the daily box. */
  dropId?: number;
  /** Description; "%value" stands for `descValue`: percent, things in a box, or the days between two coins. */
  skillDesc: string;
  descValue: number;
}
/** A coat. The item of the same id gives the pet this coat. */
export interface PetSkinRow {
  id: number;
  petId: PetId;
  skinName: string;
  icon: string;
}
/** The shape that a pet takes with an item. */
export interface PetItemSkinRow {
  id: number;
  petId: PetId;
  itemId: number;
  skinId: number;
  skinName: string;
}
/** An item that brings the player a pet. */
export interface PetItemToPetIdRow {
  id: number;
  petId: PetId;
}
export interface PetGeneRow {
  id: number;
  buffIds: number[];
  skillDesc: string;
}
export interface PetBaseConfigRow {
  id: number;
  upgradeExplain: string;
  /** Price of a fusion in 元, and the chance added by each factor. */
  geneFusioncost: number;
  onceRatio: number;
}

/** A possible content of the stray cat's box. */
export interface CatItemRow {
  id: number;
  name: string;
  icon: string;
  desc?: string;
}
/** Rewards for a fish given to the cat: rows of `cat_item_db` with their weights. */
export interface CatRewardRow {
  id: number;
  carRewards: [rewardId: number, weight: number][];
}
/** A dog to chase. The speeds in row 1 hold for all. */
export interface BetaDogRow {
  id: number;
  /** The plot task during which the dog runs. */
  taskId: number;
  movePoint: string[];
  detectDistance: number;
  itemId: number;
  dogMoveSpeed?: number;
  playeMoveSpeed?: number;
}

declare module '@/cfg' {
  interface Tables {
    pet_db: PetRow;
    pet_level_db: PetLevelRow;
    pet_skill_db: PetSkillRow;
    pet_skin_db: PetSkinRow;
    pet_item_skin_db: PetItemSkinRow;
    pet_item_to_pet_id_db: PetItemToPetIdRow;
    pet_gene_db: PetGeneRow;
    pet_base_config_db: PetBaseConfigRow;
    cat_item_db: CatItemRow;
    cat_reward_db: CatRewardRow;
    beta_dog_db: BetaDogRow;
  }
}
