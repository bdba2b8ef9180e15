/*
 * Joins the hosts from the news content with a figure and the seat settings that all three share.
 */
import { hosts } from '#content/goods/news';
import { rows } from '@/cfg';

const seat = { scale: 1.04, idleAnim: 'idle' } as const;

export default rows('radio_station_host_db', 'common', [
  { ...hosts.ye, spineId: 'NPCxiaoye', ...seat },
  { ...hosts.cong, spineId: 'Congcong', ...seat },
  { ...hosts.who, spineId: 'Mystery', ...seat },
]);
