/*
 * Tells the two-step story of the sale and hands it to `wayIn`. The first step is a talk at the
 * supermarket that earns a ticket, and the second asks for one finished sale, which earns another
 * ticket and a gift. The same step ids tie the beginning, the series and the closing thanks
 * together, and the talk finds its lines by `FIRST_TICKET`.
 */
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const TICKET = ItemConst.ITEM_ID_FLASH_SALE_TICKET;
const FIRST_TICKET = 316_112_010;
/**
 * `thanks` at the end spells out the id of `RUN` as a number, so a change here must be made there
 * too.
 */
const [FIRST, RUN] = [216_112_010, 216_112_020];
const SHOP = 'BuildingSuperMarket';

/** The story that opens the sale: 阮姐 of the supermarket has printed tickets, so that the crowd doesn't push. */
export const flashSale: Told = series(616_112_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '抢购：',
    title: '有票的人不挤',
    shortDesc: '去满满超市找阮姐',
    desc: '超市门口排了三条队，谁也说不清排的是什么。阮姐在门里头，手里攥着一沓刚印的票，墨还没干。',
    ...talkAt(SHOP, '这是排什么？', FIRST_TICKET),
    rewardItems: [[TICKET, 1]],
  },
  {
    id: RUN,
    preTitle: '抢购：',
    title: '一分半钟',
    shortDesc: '在满满超市抢一趟',
    desc: '没有人说为什么要抢。可是别人的车满了，你的车是空的，这就是为什么。',
    tip: '满满超市，点“大抢购”。站上垫子，点货架；急了就打滚。',
    deed: ['MSG_FINISH_BIG_FLASH_SALE', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: SHOP,
    rewardItems: [
      [TICKET, 1],
      [ItemConst.ITEM_ID_SUPERMARKET_GIFT, 1],
    ],
  },
]);
/**
 * The story can begin only at stage 2, while the offers in wayIn.ts hold from stage 2 on.
 */
const flashSaleBegins = asks(FIRST, [8, 18], 'FLOODSTAGE==2');

/**
 * 阮姐 quotes a price of 40 for later tickets, which `needCoin` of `saleTicket` in wayIn.ts has to
 * match.
 */
const flashSaleStories: StoryRow[] = story(FIRST_TICKET, [
  ['ruan/tired', '别挤，别挤！挤也没有，不挤也没有……你挤什么，你又没推车。'],
  ['role/wow', '阮姐，出什么事了？'],
  ['ruan/talk', '没事。有个人买了十袋米，说是随便买买。后头那个就买了二十袋。'],
  [null, '她往你手里塞了两张纸，想了想，又抽回去一张。那张是电费单。'],
  [
    'ruan/smile',
    '第一张送你。往后四十一张，我这儿就有。进去只有一分半，手别停。',
    [
      asked('我家米还够。', '（她拍了拍你。）都这么说。进去就不这么说了。'),
      asked('抢不过怎么办？', '（她压低声音。）昨天有个大叔躺地上打滚，全场都看他。他闺女推走两车面。'),
    ],
  ],
  ['ruan/happy', '架子空了别急，我一趟补两架。认准我的车跑。'],
]);

export default wayIn({
  asksHim: [flashSaleBegins(82)],
  series: [flashSale],
  stories: flashSaleStories,
  thanks: [[216_112_020, 'ruan/happy', '一分半钟，买一送一，送你一身汗！下回早点来排队！']],
});
