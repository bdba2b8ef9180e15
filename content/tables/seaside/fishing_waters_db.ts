/*
 * Lists the four places to fish, each with its own pool, story and spot to stand on.
 */
import { rows } from '@/cfg';

/**
 * Ids go up in tens: story(1) is 326_001_010 and story(4) is 326_001_040.
 */
const story = (number: number): number => 326_001_000 + 10 * number;

/**
 * fishPoolId refers to the pool column of fish_pool_db, not to its id, which only counts the
 * entries.
 */
export default rows('fishing_waters_db', 'common', [
  { id: 1, name: '永河钓点', condition: '', unlockStoryId: story(1), lockStoryId: story(1), fishPoolId: 1, stand: [35, 0], side: 1 },
  { id: 2, name: '公园鱼塘', condition: '', unlockStoryId: story(2), lockStoryId: story(2), fishPoolId: 2, stand: [45, 90], side: 1 },
  { id: 3, name: '码头钓点', condition: '', unlockStoryId: story(3), lockStoryId: story(3), fishPoolId: 3, stand: [30, -10], side: 1 },
  { id: 4, name: '清水湖钓点', condition: '', unlockStoryId: story(4), lockStoryId: story(4), fishPoolId: 4, stand: [14, 38], side: -1 },
]);
