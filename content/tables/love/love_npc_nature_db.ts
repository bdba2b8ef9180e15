import { rows } from '@/cfg';

/** 婷儿 is mostly happy, 七月 mostly as always, and 雨烟 whatever the weather is. */
export default rows('love_npc_nature_db', 'common', [
  { id: 4, angryWeight: 2, happyWeight: 2, normalWeight: 5, sadWeight: 1 },
  { id: 11, angryWeight: 1, happyWeight: 5, normalWeight: 3, sadWeight: 1 },
  { id: 18, angryWeight: 1, happyWeight: 4, normalWeight: 3, sadWeight: 2 },
]);
