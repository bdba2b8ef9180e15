import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

/** A page out of a notebook: a few of them make a recipe. */
export const PAGE = 120_006_001;

export default rows('item_template_db', 'common', [
  ...goods('paper', '建材厂、加工厂', [[PAGE, '配方残页', 'page-facing-up', 0, '右下角有半个油手印，比字好认。']]),
  // Products are worth as much as their materials and no more, because the shop sells those by the cartload, and trains pay up to half as much again.
  ...goods('building', '加工厂', [
    [120_006_011, '人字梯', 'brown-ladder', 28, '一共七级，第六级有点调皮。'],
    [120_006_012, '铁皮桶', 'blue-bucket', 12, '空的时候最响。'],
    [120_006_013, '镜子', 'mirror', 43, '它不评价，它只是说。'],
    [120_006_014, '水泥花盆', 'pale-potted-plant', 26, '三十斤，风拿它没办法。'],
    [120_006_015, '长椅', 'chair', 50, '坐两个人正好，坐三个人熟得快。'],
    [120_006_016, '防盗门', 'door', 76, '钥匙只有一把，别锁在里头。'],
    [120_006_017, '水泥浴缸', 'bathtub', 64, '泡得下一个人和一天的累。'],
    [120_006_018, '铁信箱', 'postbox', 42, '等信的时候，它也在等。'],
  ]),
]);
