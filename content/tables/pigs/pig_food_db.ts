import { goods } from '#content/goods/goods';
import { BRAN, CORN, GOLDEN, MUSH, PLAIN, SILAGE, TASTY } from '#content/goods/pigs';
import { rows } from '@/cfg';

/**
 * Returns a kind of feed, which is an item as well. `keeps`: days that cooked feed keeps; 0 for ingredients, which keep for ever and can go into the
 * pot.
 */
const food = (id: number, name: string, icon: string, desc: string, foodsDesc: string, meatQuality: number, keeps = 0) => ({
  ...goods('farming', '白马猪场', [[id, name, icon, 0, desc]])[0]!,
  bigIcon: `icon/${icon}`,
  foodsDesc,
  bCanCook: keeps === 0,
  qualityGuaranteeHours: keeps,
  meatQuality,
});

export default rows('pig_food_db', 'common', [
  food(CORN, '玉米', 'feed-corn', '甜，顶饱，一粒也不少。', '生的也吃，嚼得很响。', -1),
  food(SILAGE, '青储', 'silage', '草腌了一冬天，酸，开胃。', '像泡菜，它们排队喝汤。', -1),
  food(BRAN, '麦麸', 'feed-bran', '面粉的外套，轻，垫底用。', '吃完满脸都是，像过年。', -2),
  food(GOLDEN, '金汤猪食', 'slop-golden', '方子没人说，味道全村都知道。', '香得能把猪从床上飘起来。', 4, 5),
  food(TASTY, '香喷喷猪食', 'slop-tasty', '闻着闻着，你也饿了。', '吃完会绕着食槽走一圈。', 2, 5),
  food(PLAIN, '家常猪食', 'slop-plain', '能吃，管饱，不写日记。', '没人夸，也没人剩。', 0, 4),
  food(MUSH, '糊糊猪食', 'slop-mush', '煮它的人也不太想谈。', '它们先看你一眼，再吃。', -2, 3),
]);
