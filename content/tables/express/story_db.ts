/*
 * Supplies the two station conversations, the handover and the advice about employees, as story_db
 * rows. Their ids come from the station's story module, because the task steps wait for exactly
 * these stories to end.
 */
import { staffAdvice, stationMeeting } from '#content/tables/express/station.story';
import { rows } from '@/cfg';
import { story } from '../../goods/talk';

/**
 * The same wording stands in station.story.ts under MEETING and ADVICE, so an edit to a line here
 * doesn't reach the other copy. Each story() call yields a list, hence the spread.
 */
export default rows('story_db', 'later', [
  // How one comes by a station
  ...story(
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
  // And by people for it
  ...story(
    staffAdvice,
    [
      ['feng', '你看，面馆的积分卡。盖满十个章，送一碗。'],
      ['role/wow', '您上个月才去头一回，这就九个了？'],
      ['feng/happy', '汤婶的面，一碗管一天，一天吃三碗。……所以我得常去。你一个人跑，鞋底都薄了。'],
      [
        'role/talk',
        '（低头看了看鞋。）',
        [
          ['请人帮忙', '那就请个人来帮忙？'],
          ['买双新鞋', '我可以买双厚底的。'],
        ],
      ],
      ['feng', '鞋不会念编号，人会。江小棠、韩伯、胡乐，都等着呢。总部说了，管人得先有管理证，通宵网吧能学。'],
      ['feng/smile', '管人跟听包裹一样：先听，再动手。他要是没声了，多半是睡着了。'],
    ],
    { npcId: 25, addFavority: 2 },
  ),
]);
