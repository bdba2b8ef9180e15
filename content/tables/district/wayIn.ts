import { answers, thing } from '#content/goods/answering';
import { shops } from '#content/goods/district';
import { doorOffers, keeperStories } from '#content/goods/districtTalk';
import { districtStories, giveCement } from '#content/goods/series/district';
import { wayIn } from '#content/wayIn';

export default wayIn({
  answers: [
    thing(196, 'NewMapBlock1', '新区路障'),
    // Their titles are laid out by the shops themselves.
    ...shops.map(({ id, name }) => answers(600 + id, `MapBuildShop${id}`, name, { interactiveDisX: 150, interactiveDisY: 80, titleOffsetY: 150 })),
  ],
  offers: {
    giveCement,
    planDistrict: { id: 515_001_020, name: '规划新区', Condition: 'DISTRICT==1', effects: [{ do: 'scene', name: 'vMapBuildScene' }] },
    pickOrnament: {
      id: 515_001_040,
      name: '挑件装饰',
      Condition: 'DISTRICT==1',
      effects: [{ do: 'open', view: 'vGeneralShopDialog', context: { type: 19 } }],
    },
  },
  talk: [
    [196, '', ['路障上写着：前方是未来，请勿翻越。', '踮起脚看，里面是一片地，和一个正在比划的人。'], ['giveCement']],
    [41, 'xiaosheng', [], ['planDistrict']],
    [42, 'xiaolan', [], ['pickOrnament']],
  ],
  moments: [
    [41, 'DISTRICT==1', '/happy 站这儿，往下看。把它当成一张纸，想搬哪儿搬哪儿。'],
    [41, 'DISTRICT==1', '/smile 店跟人一样，邻居好，就不想搬。'],
    [42, 'DISTRICT==1', '/smile 货架空着，灯还亮着。我每天替你关一次灯。'],
    [42, 'DISTRICT==1', '同一种店别挨着开。两个人唱一首歌，都觉得对方跑调。'],
  ],
  stories: [...districtStories, ...keeperStories],
  options: doorOffers,
});
