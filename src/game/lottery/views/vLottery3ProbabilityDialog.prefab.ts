import { windowDialog } from '@/kit/screens';
import { column, say, text } from '@/kit/words';

export default windowDialog({ title: '怎么算', width: 520, gap: 10 }, [
  column([say('刮出和中奖号一样的球，球上写多少，就是多少。', 'body', { width: 460 }), text('labelBalls', 'label', { width: 460, lineHeight: 28 })], {
    items: 'start',
  }),
  column(
    [
      say('奖章区也要刮。奖章攒到下一周，第一次刮球票的时候分奖池。', 'body', { width: 460 }),
      text('labelMedals', 'label', { width: 460, lineHeight: 28 }),
    ],
    { items: 'start' },
  ),
]);
