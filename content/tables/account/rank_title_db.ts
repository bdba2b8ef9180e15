import { rankTitles } from '#content/goods/rankTitles';
import { rows } from '@/cfg';

export default rows(
  'rank_title_db',
  'common',
  rankTitles.map(({ id, minRank, maxRank }) => ({ id, minRank, maxRank })),
);
