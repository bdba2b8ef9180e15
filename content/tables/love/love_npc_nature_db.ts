import { rows } from '@/cfg';

/** 婷儿 is mostly happy and 七月 mostly calm, while 雨烟's mood changes the most. */
export default rows('love_npc_nature_db', 'common', [
  { id: 4, angryWeight: 2, happyWeight: 2, normalWeight: 5, sadWeight: 1 },
  { id: 11, angryWeight: 1, happyWeight: 5, normalWeight: 3, sadWeight: 1 },
  { id: 18, angryWeight: 1, happyWeight: 4, normalWeight: 3, sadWeight: 2 },
]);
