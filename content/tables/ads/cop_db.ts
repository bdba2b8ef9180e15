import { rows } from '@/cfg';

/** How often a day each video of a group pays. */
export default rows('cop_db', 'common', [
  { id: 'video_count_help', defaultValue: '5' },
  { id: 'video_count_money', defaultValue: '3' },
]);
