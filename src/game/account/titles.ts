import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { RankTitleRow } from './rows';

/** Titles for the highest ranks come first. */
export const allTitles = (): RankTitleRow[] => Object.values(cfg.get_rank_title_db_map()).sort((a, b) => a.maxRank - b.maxRank);
export const isOwned = (itemId: number): boolean => game.mgrBag.getItemAmountIncludeWarehouse(itemId) > 0;

/** Returns the name of a title, '' for an unknown one, because other players' devices send these ids. */
export const titleName = (titleId: unknown): string => {
  const title = cfg.get_rank_title_db(Number(titleId));
  return title ? cfg.get_item_template_db(title.id)!.name : '';
};
