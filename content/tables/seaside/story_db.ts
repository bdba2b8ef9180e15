import { story } from '#content/goods/talk';
import { rows } from '@/cfg';

/** Text on the board of each fishing place: what the player pays, and for what. */
const fee = '钓位一天一百，坐哪个钓点都算，鱼归你。';

export default rows('story_db', 'later', [
  ...story(326_001_010, [[null, `永河从这儿拐弯，鱼也在这儿想事情。${fee}`]]),
  ...story(326_001_020, [[null, `牌子上写着：文明垂钓。塘里的锦鲤看起来也赞成。${fee}`]]),
  ...story(326_001_030, [[null, `码头尽头，风大，话少，线长。${fee}`]]),
  ...story(326_001_040, [[null, `清水湖很静，静得能听见浮漂在想什么。${fee}`]]),
]);
