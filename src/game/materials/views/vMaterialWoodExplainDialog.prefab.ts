import { icon } from '@/kit/words';
import { PAGE, page, shown } from '@/world/work/explained';
import { workPages } from '@/world/work/workPages';

const cut = [shown('woodworks/blade', 0, 24, 130, 130), shown('woodworks/log-pine', 0, -62, 200, 66), icon('coin', 34, { x: 78, y: 70 })];
const sorted = [shown('woodworks/scales', -52, -20, 120, 62), shown('woodworks/tray', -52, 18, 120, 18), shown('woodworks/bin', 68, -14, 84, 76)];

export default workPages(
  {
    title: '怎么锯木头',
    keeper: { who: 'FactoryHead', says: '疤不是木头的错，是你下刀的机会。' },
    padding: { left: 20, right: 20, top: 40, bottom: 20 },
  },
  PAGE,
  [
    page(
      [shown('woodworks/log-pine', -8, -20, 190, 84), shown('woodworks/knot1', -20, -16, 52, 40), icon('left-right-arrow', 48, { x: 0, y: 60 })],
      '先对红线',
      '拖动木头，让它从红线底下走过。',
      '红线右边的，等会儿就锯下来了。',
    ),
    page(cut, '一刀六块', '锯空了也要钱，看准再按“切割”。', '贴着结疤两边下刀，扔得最少。'),
    page(sorted, '好的上秤，坏的进桶', '剩下的都干净了，整根自动过秤卖掉。', '锯到一半就走，秤上的可就不算了。'),
  ],
  '开锯！',
  {
    2: page(cut, '锯片镇上出', '干净的木料一斤两毛，收工就给。', '贴着结疤两边下刀，扔得最少。'),
    3: page(sorted, '好的归重建，坏的进桶', '短的是普通木材，长的是优质木材。', '这些木料不卖，拿去修房子。'),
  },
);
