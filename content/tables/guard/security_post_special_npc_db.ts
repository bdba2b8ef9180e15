/*
 * Sets how many special visitors of each type may come to the gate and how likely they are, with a
 * speed and lines for some.
 */
import { rows } from '@/cfg';
import { special_npc_type as type } from '@/game/guard/post/special_npc_type';

/**
 * `leadDog` has a ratio of 0 here; security_post_base_config_db has its own `leadDogRatio`.
 */
export default rows('security_post_special_npc_db', 'screens', [
  { id: type.clothing, limitNum: 2, ratio: 0.5 },
  { id: type.fast, limitNum: 2, ratio: 0.6, speed: 1.7, words: ['让让，让让！', '要迟到了！', '锅还在火上！'] },
  { id: type.repeat, limitNum: 2, ratio: 0.7, words: ['我住这儿，我住这儿。', '没事没事没事。', '我回家。我是回家。'] },
  { id: type.sigh, limitNum: 2, ratio: 0.5, speed: 0.8, words: ['唉……', '唉，算了。', '唉。你说呢？'] },
  { id: type.captain, limitNum: 1, ratio: 0.3 },
  { id: type.strangeWord, limitNum: 2, ratio: 0.6 },
  { id: type.takeaway, limitNum: 1, ratio: 0.5, speed: 1.5, words: ['汤要洒了！', '还有两分钟！'] },
  { id: type.leadDog, limitNum: 1, ratio: 0 },
]);
