import { answers, house, thing } from '#content/goods/answering';
import { shops } from '#content/goods/district';
import { doorOffers, keeperStories } from '#content/goods/districtTalk';
import { opens } from '#content/goods/opens';
import { giveCement } from '#content/tables/district/district.story';
import { wayIn } from '#content/wayIn';

const beside = { interactiveDisX: 50, interactiveDisY: 50 };

export default wayIn({
  answers: [
    thing(196, 'NewMapBlock1', '新区路障'),
    house(209, 'SampleRooom', { bThing: true }),
    // These titles have no place in the table: they are shown where the player has put the ornament or shop.
    answers(611, 'MapBuildDecorate_bench', '歇脚长椅', beside),
    answers(612, 'MapBuildDecorate_lion', '胖石狮', beside),
    answers(613, 'MapBuildDecorate_postbox', '老邮筒', beside),
    ...shops.map(({ id, name }) => answers(600 + id, `MapBuildShop${id}`, name, { interactiveDisX: 150, interactiveDisY: 80, titleOffsetY: 150 })),
  ],
  offers: {
    giveCement,
    sitDown: { id: 515_001_030, name: '坐一会儿', feelNum: 3, needMins: 15, once: 'day' },
    patLion: { id: 515_001_060, name: '摸摸它的头', feelNum: 2, needMins: 1, once: 'day' },
    postWish: { id: 515_001_050, name: '投给明天', feelNum: 2, needMins: 2, once: 'day' },
    planDistrict: { id: 515_001_020, name: '规划新区', Condition: 'DISTRICT==1', effects: [{ do: 'scene', name: 'vMapBuildScene' }] },
    pickOrnament: {
      id: 515_001_040,
      name: '挑件装饰',
      Condition: 'DISTRICT==1',
      effects: [opens('vGeneralShopDialog', { type: 19 })],
    },
  },
  talk: [
    [196, '', ['路障上写着：前方是未来，请勿翻越。', '踮起脚看，里面是一片地，和一个正在比划的人。'], ['giveCement']],
    [209, '', ['门上贴着：样品，请勿居住。里面的床是纸的，枕头是画的。', '门没有把手。样板间只给看，真的房子，洪经理那儿有。']],
    [41, 'xiaosheng', [], ['planDistrict']],
    [42, 'xiaolan', [], ['pickOrnament']],
    [611, '', ['椅背上刻着两个名字，其中一个又被刻了一遍。', '坐下能看见三家店，站起来只看见两家。'], ['sitDown']],
    [612, '', ['它的头已经秃了，是被喜欢成这样的。', '石狮子张着嘴，里面有一颗糖，不知道是谁放的。'], ['patLion']],
    [613, '', ['邮筒上写着：今日开箱，明日。', '里面有动静。是信，还是风，它不说。'], ['postWish']],
  ],
  moments: [
    [41, 'DISTRICT==1', '/happy 站这儿，往下看。把它当成一张纸，想搬哪儿搬哪儿。'],
    [41, 'DISTRICT==1', '/smile 店跟人一样，邻居好，就不想搬。'],
    [41, 'DISTRICT==1', '/shy 昨天穿着馄饨上街，有人真咬了我一口。他说不咸。'],
    [42, 'DISTRICTSHOPS>0', '/talk 助手里的红点别攒着。麻烦跟利息一样，过夜就长。'],
    [42, 'DISTRICTSHOPS>0', '/smile 货架空着，灯还亮着。我每天替你关一次灯。'],
    [42, 'DISTRICT==1', '同一种店别挨着开。两个人唱一首歌，都觉得对方跑调。'],
  ],
  stories: keeperStories,
  options: doorOffers,
});
