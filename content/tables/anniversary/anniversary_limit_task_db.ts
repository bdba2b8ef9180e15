import { stories } from '#content/tables/anniversary/anniversary.story';
import { rows } from '@/cfg';

/** For each story: days after the start of the festival on which it begins, and the portrait on its card. */
const begins = [
  [1, 'ParkLeader'],
  [5, 'NPChunsha'],
  [10, 'NPCxiaoye'],
  [19, 'NPCHotel'],
] as const;

export default rows(
  'anniversary_limit_task_db',
  'common',
  stories.map(({ plot: [first] }, i) => ({
    id: first!.id,
    startTime: [begins[i]![0], 8] as const,
    rewardTicketNum: 20,
    roleShadowIcon: `portrait/${begins[i]![1]}/smile`,
  })),
);
