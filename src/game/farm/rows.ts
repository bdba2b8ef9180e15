/** What can be done to a field with a thing in one's hand. */
export type FarmOperation = 'plow' | 'seeding' | 'feeding' | 'water' | 'disinsection' | 'extract' | 'hybridization';

/** By the tool's item. */
export interface FarmToolRow {
  id: number;
  icon: string;
  operateType: FarmOperation;
  /** Of a new one; without it nothing wears down. */
  durability?: number;
}
/** By the gene's item. */
export interface FarmGeneRow {
  id: number;
  icon: string;
}

/** What the paper writes about the fields. */
export interface FarmNewsRow {
  id: number;
  /** `season_type`; `all` is printed in any season, once in a life. */
  seasonId: number;
  /** Printed when its season has nothing else to tell. */
  bDefault: boolean;
  /** Printed only when it holds. */
  Condition?: string;
  /** Game days. */
  duration: number;
  /** What the farm's customers pay meanwhile, as a part of the usual price. */
  priceRatio: number;
  title: string;
  desc: string;
  commentNumRange: [least: number, most: number];
}
export interface FarmNewsCommentRow {
  id: number;
  newsId: number;
  npcName: string;
  comment: string;
}
/** Who can look after the fields, by his number in town. */
export interface FarmWardenRow {
  id: number;
  /** Points of his round. */
  protoPathPoints: string[];
  /** Said at each of them. */
  protoDialogues: string[];
}

declare module '@/cfg' {
  interface Tables {
    farm_warden_db: FarmWardenRow;
    farm_news_db: FarmNewsRow;
    farm_news_comment_db: FarmNewsCommentRow;
    farm_tool_db: FarmToolRow;
    farm_gene_db: FarmGeneRow;
  }
}
