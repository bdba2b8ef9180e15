/** Rows of `pet_db`. */
export const PET_ID = { DOG: 1, CAT: 2, BIRD: 3, CATTLE: 4, DOG2: 5, LION: 6, MACHINEDOG: 7 } as const;
export type PetId = (typeof PET_ID)[keyof typeof PET_ID];
/** A buff that stays while the pet follows, a box a day, or coins. */
export const PET_SKILL_TYPE = { buff: 1, gift: 2, coin: 3 } as const;

type Amount = [itemId: number, amount: number];

export interface PetRow {
  id: PetId;
  name: string;
  desc: string;
  /** The figure that screens show, and what it does there. */
  spine: string;
  animations: string[];
  /** What it wears at first: a row of `pet_skin_db`, and the item that goes with it. */
  skinId: number;
  /** What it eats, and how fond that makes it. */
  foods: [itemId: number, favour: number][];
}
export interface PetLevelRow {
  id: number;
  petId: PetId;
  level: number;
  /** Favour for the step to the next level. */
  needExp: number;
  upgradeNeedItems: Amount[];
  rewards: Amount[];
  skillId: number;
}
export interface PetSkillRow {
  id: number;
  type: (typeof PET_SKILL_TYPE)[keyof typeof PET_SKILL_TYPE];
  /** Of a buff: its row. */
  skillValue?: number;
  /** Of a gift: what is drawn. */
  dropId?: number;
  /** "%value" stands for `descValue`. */
  skillDesc: string;
  descValue: number;
}
/** A coat; the same id is the item that brings it. */
export interface PetSkinRow {
  id: number;
  petId: PetId;
  skinName: string;
  icon: string;
}
/** What a pet is turned into by an item. */
export interface PetItemSkinRow {
  id: number;
  petId: PetId;
  itemId: number;
  skinId: number;
  skinName: string;
}
/** An item that brings its pet along. */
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
  /** 元 for one fusion, and the chance that each factor adds to it. */
  geneFusioncost: number;
  onceRatio: number;
}

/** What may lie in the box that the stray cat brings. */
export interface CatItemRow {
  id: number;
  name: string;
  icon: string;
  desc?: string;
}
/** What the cat was fed, and what comes of it: rows of `cat_item_db` with their weights. */
export interface CatRewardRow {
  id: number;
  carRewards: [rewardId: number, weight: number][];
}
/** A dog that has to be run after. Speeds stand in row 1, for all of them. */
export interface BetaDogRow {
  id: number;
  /** The plot task during which it runs. */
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
