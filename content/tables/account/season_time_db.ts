import { rows } from '@/cfg';
import type { SeasonTimeRow } from '@/game/account/rows';

const FIRST_YEAR = 2026;
const YEARS = 20;
/** Last day of a season. The rest of the month is for collecting rewards. */
const LAST_DAY = 25;

const season = (year: number, month: number): SeasonTimeRow => ({
  id: year * 100 + month,
  seasonStartDate: [year, month, 1, 0],
  seasonEndDate: [year, month, LAST_DAY, 0],
  rewardStartDate: [year, month, LAST_DAY, 0],
  rewardEndDate: month === 12 ? [year + 1, 1, 1, 0] : [year, month + 1, 1, 0],
});

// A season is a month.
export default rows(
  'season_time_db',
  'common',
  Array.from({ length: YEARS * 12 }, (_, i) => season(FIRST_YEAR + Math.floor(i / 12), (i % 12) + 1)),
);
