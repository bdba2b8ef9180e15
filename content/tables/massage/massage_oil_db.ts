/*
 * Lists the oils from free water to the dearest. Both buffs rise with the price, and only the last
 * oil adds a `globalBuffId`.
 */
import { rows } from '@/cfg';

export default rows('massage_oil_db', 'screens', [
  { id: 1, name: '清水', desc: '真的是清水。梅姐说，它不骗人。', icon: 'icon/droplet', buff1: 0, buff2: 0, price: 0 },
  { id: 2, name: '桂花油', desc: '隔壁老太太熬的，一锅一个秋天。', icon: 'icon/lotion-bottle', buff1: 4, buff2: 2, price: 18 },
  {
    id: 3,
    name: '艾草油',
    desc: '闻起来像外婆家的抽屉，走起路来像十八岁。',
    icon: 'icon/green-herb',
    buff1: 6,
    buff2: 4,
    globalBuffId: 704002001,
    price: 40,
  },
]);
