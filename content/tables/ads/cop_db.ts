import { rows } from '@/cfg';

/** Times a real day that each video of a group gives its reward. */
export default rows('cop_db', 'common', [
  { id: 'video_count_help', defaultValue: '5' },
  { id: 'video_count_money', defaultValue: '3' },
]);
