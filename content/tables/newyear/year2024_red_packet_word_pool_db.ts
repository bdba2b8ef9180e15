import { neighbours } from '#content/goods/newyear/voices';
import { people } from '#content/town/people';
import { rows } from '@/cfg';

const STREET = 200;

export default rows('year2024_red_packet_word_pool_db', 'later', [
  { id: 1, shorContent: '吃饱穿暖', content: '祝你吃得饱，穿得暖，多出来的拿去听戏。' },
  { id: 2, shorContent: '平安到家', content: '不管几点，都平安到家。' },
  { id: 3, shorContent: '慢慢发财', content: '财慢慢来，别把门槛踩坏了。' },
  { id: 4, shorContent: '睡个好觉', content: '祝你一沾枕头就到明天。' },
  { id: 5, shorContent: '步步高升', content: '一步一级，累了就在楼梯上坐坐。' },
  { id: 6, shorContent: '笑口常开', content: '多笑笑，牙不够白也没关系。' },
  { id: 7, shorContent: '身体结实', content: '祝你感冒都追不上。' },
  { id: 8, shorContent: '一路顺风', content: '出门顺风，回来也顺风。风我去说。' },
  { id: 9, shorContent: '年年有余', content: '年年有鱼，鱼有鱼刺，慢慢吃。' },
  { id: 10, shorContent: '心想事成', content: '想一件，成一件。别一次想太多。' },
  { id: 11, shorContent: '债少一点', content: '祝你欠的都还清，别人欠你的也记得。' },
  { id: 12, shorContent: '家人都好', content: '替我问你家里人好，一个一个问。' },
  ...neighbours.map(([, content, shorContent], i) => ({ id: STREET + i, who: people[i]!.uid, content, shorContent })),
]);
