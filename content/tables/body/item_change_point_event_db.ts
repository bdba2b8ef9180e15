import { rows } from '@/cfg';

// Events for the statistics on shop and videos: items paid and bought, and what videos give and use up.
export default rows('item_change_point_event_db', 'common', [
  { id: 1, desc: '购买消耗', pointEventId: '20001' },
  { id: 2, desc: '购买', pointEventId: '20002' },
  { id: 3, desc: '广告发奖', pointEventId: '20003' },
  { id: 4, desc: '广告播放次数', pointEventId: '20004' },
]);
