import { stationMeeting } from '#content/goods/series/station';
import { rows } from '@/cfg';
import { story } from '../../goods/talk';

/** How one comes by a station. */
export default rows(
  'story_db',
  'common',
  story(
    stationMeeting,
    [
      ['feng', '嘘。……你听，这箱是什么？'],
      [
        'role/talk',
        '（摇一摇，里头咕噜了一声。）',
        [
          ['是鞋', '一双鞋。……一只大，一只小。'],
          ['是饿', '好像……是我肚子。'],
        ],
      ],
      ['feng/happy', '行，耳朵是好的！十一年了，头一个没说“是快递”的。'],
      ['feng', '规矩就一条：客人报编号，你去货架上拿。一杠三，就是第一排第三个。拿错了他不生气，包裹生气。'],
      ['role/smile', '那您呢？'],
      ['feng/smile', '我去吃面。钱归你，货架不够、机器不灵，也归你，从赚的里头出。……汤婶的面，凉了不等人。'],
    ],
    { npcId: 25, addFavority: 2 },
  ),
);
