/*
 * Gives the office its entries for the contest, the day's goods and the medals, and adds a short
 * quest about medals. Offers open dialogs, and the talk row names them by key. The quest begins
 * through asksHim once the flood stage is 3 or more and the player has a medal; its one task then
 * leads to a talk at the convenience center.
 */
import { opens } from '#content/goods/opens';
import { asks, BRANCH, series, talkAt } from '#content/goods/series/series';
import { tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/**
 * The general wayIn of the cataclysm adds its own talk row and moments for this same number.
 */
const OFFICE = 112;
/**
 * SEEN joins asksHim to the task that it starts, and TALK joins that task to its story. Each id is
 * used in two places, which have to agree.
 */
const [SEEN, TALK] = [216_125_010, 316_125_010];
const story = tellWith({});

/**
 * The two moments exclude each other: while STARRESULT is 1 only the first can match, even if
 * STARDAYS is 1 or more.
 */
export default wayIn({
  offers: {
    limitTime: { id: 516_125_010, name: '限时提交', Condition: 'STARDAYS>=1', effects: [opens('vCataclysm4LimitTimeSubmitDialog')] },
    starResult: { id: 516_125_020, name: '影响力结算', Condition: 'STARRESULT==1', effects: [opens('vCataclysm4InfluenceRankingSettlementDialog')] },
    todayGoods: { id: 516_125_040, name: '今日物资', Condition: 'SINCEFLOOD>=1', effects: [opens('vCataclysmGoodsDialog')] },
    myMedals: { id: 516_125_030, name: '我的勋章', Condition: 'MEDALS>=1', effects: [opens('vMedalDialog')] },
  },
  talk: [[OFFICE, '', [], ['starResult', 'limitTime', 'todayGoods', 'myMedals']]],
  moments: [
    [OFFICE, 'STARRESULT==1', '（门口在贴红纸。方主任踮着脚，浆糊刷到了自己头上。）'],
    [OFFICE, 'STARDAYS>=1&&STARRESULT==0', '米缸摆在门口，上面开了一条缝。有人往里塞票，有人往里塞米。'],
  ],
  asksHim: [asks(SEEN, [8, 18], 'FLOODSTAGE>=3&&MEDALS>=1')(96)],
  series: [
    series(616_125_010, BRANCH, [
      {
        id: SEEN,
        preTitle: '重建：',
        title: '隔两条街就看见了',
        shortDesc: '去便民中心找小飞',
        desc: '小飞在便民中心门口卸粥，忽然停下来，盯着你的胸口。',
        tip: '戴在身上的勋章才管用，放进仓库就不亮了。点右上角的“勋章”看下一枚，点头像底下的星星看镇上记得你什么。',
        ...talkAt('BuildingConvenienceCenter', '你看什么呢？', TALK),
        rewardItems: [[2, 80]],
      },
    ]),
  ],
  stories: story(
    TALK,
    [
      ['xiaofei/wow', '这么大一枚！我以为你端着个盘子。'],
      ['role/shy', '说是照着门牌的尺寸做的。'],
      ['xiaofei/happy', '我刚才送粥，三家人跟我说起你。一家说你会干活，一家说你会笑，一家说你欠他一个碗。'],
      ['role/wow', '他们都记着？'],
      ['xiaofei/talk', '都记着。做了什么，戴了什么，养了什么，全镇心里有一本账。你变了，它就变。碗记得还。'],
    ],
    { place: '' },
  ),
});
