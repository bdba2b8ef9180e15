/*
 * Adds the items of the pet content to the common item table, grouped by kind and by where they
 * come from. Coats and tags are read from the same lists as the rows of pet_skin_db, so an item
 * and its skin share one id. The three things from the dog's mouth take their ids from the chase
 * story.
 */
import { goods } from '#content/goods/goods';
import { BONE, coats, DRIED_FISH, HELMET, tags } from '#content/goods/pets';
import { CLOTH, HOMEWORK, SIGN } from '#content/tables/pets/chase.story';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  ...goods('snack', '小叶猫舍', [
    [DRIED_FISH, '小鱼干', 'brown-minnow', 3, '晒干的友谊。'],
    [BONE, '大骨头', 'bone', 2, '汤婶熬过三遍。狗说，还能再熬一遍。'],
  ]),
  ...goods('part', '小叶猫舍', [[Item.ITEM_ID_PET_GENE, '遗传因子', 'dna', 60, '像谁，不像谁，都写在这一小段里。']]),
  ...goods(
    'daily',
    '小叶猫舍',
    coats.map(({ id, name, icon, price, desc }) => [id, name, icon, price, desc]),
  ),
  ...goods(
    'keepsake',
    '养宠物',
    tags.map(({ id, name, icon }) => [id, name, icon, 0, '背面刻着你的名字。刻得比较小，它的比较大。']),
  ),
  ...goods('keepsake', '从狗嘴里', [
    [HOMEWORK, '有牙印的作业本', 'pale-notebook', 0, '第七题旁边多了四个洞，不影响答案。'],
    [CLOTH, '袁嫂的笼布', 'pale-scarf', 0, '还热着。狗也觉得热。'],
    [SIGN, '“福”字', 'red-label', 0, '掉下来过，又被追回来。现在更福了。'],
  ]),
  ...goods('keepsake', '永兴新区', [[HELMET, '小号安全帽', 'rescue-workers-helmet', 0, '进工地都得戴，四条腿的也一样。']]),
]);
