import { closings, night, numbered } from '#content/goods/nightRows';
import { rows } from '@/cfg';

const sleepless = ['隔壁打呼噜，打得很有章法。天亮时你已经会唱了。', '翻了一夜身，床比你先睡着。', '数到天亮，羊都认识你了。'];
const dreams = ['梦见自己有一串钥匙，每一把都打得开门。', '梦见明天的工钱，今晚先花了一遍。', '梦里有人喊你吃饭，醒来嘴角还在。'];

export default rows(
  'light_event_hotel_db',
  'common',
  numbered([
    ...night(1, ['今天的腿，明天再还给我吧。', '这楼梯，怎么越走越多？', '有床睡，今天就算赢了。', '轻点走，宋姐的账本耳朵尖。']),
    ...night(11, ['单间！今晚可以放心地打呼噜了。', '钥匙上还挂着个小木牌，怪讲究的。']),
    ...closings(1, [6, 4, 14], ['八张床，七种呼噜，你是第八种。睡得挺香。', '床板有点硬，人比它更累，还是睡着了。'], sleepless, dreams),
    ...closings(2, [12, 8, 20], ['一间房，一盏灯，一觉到天亮。', '毛巾是干的，水是热的，人是活的。'], sleepless, dreams),
    ...closings(3, [20, 12, 26], ['床大得能打滚，你试了，两圈。', '早上是被自己笑醒的。'], sleepless, dreams),
    ...closings(4, [30, 16, 34], ['枕头有四个，你一个都没冷落。', '醒来想了三秒才想起自己是谁，真好。'], sleepless, dreams),
  ]),
);
