/*
 * Brings the player to the massage parlour in two steps: a talk with 婷儿, then a first massage. The
 * first step points at the conversation through `STONE`, and the opening condition points at the
 * step through `FIRST`, so those ids tie the parts together. The export hands all of them over at
 * once.
 */
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const FIRST = 224_005_010;
const PARLOUR = 'BuildingMassage';
const STONE = 324_005_010;

/** Leads the player to the massage parlour: 婷儿, who works there, writes that their shoulders look stiff. */
const massage: Told = series(624_005_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '肩膀：',
    title: '替肩膀说句话',
    shortDesc: '去松松按摩找婷儿',
    desc: '街坊聊里婷儿发来一句：你的肩膀刚才从我店门口过去，没打招呼。',
    ...talkAt(PARLOUR, '我的肩膀来道歉', STONE),
  },
  {
    id: 224_005_020,
    preTitle: '肩膀：',
    title: '花钱在自己身上',
    shortDesc: '躺下来按一回',
    desc: '挣来的钱都有去处：家里的，房东的，肚子的。今天有几十块，去处是你左边的肩膀。',
    tip: '松松按摩晚上八点前能进。太轻太重都可以说，趁还在绿色里的时候说，最管用。',
    deed: ['MSG_JOIN_MASSAGE_ANYWAY', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: PARLOUR,
  },
]);
/**
 * Takes the row id last, because his and her tables number the same condition differently: 30 and
 * 29.
 */
const massageBegins = asks(FIRST, [8, 18]);

/**
 * A `null` speaker marks narration, and a third element holds the player's possible answers, each
 * with its reply.
 */
const massageMeetings: StoryRow[] = story(STONE, [
  ['tinger/smile', '它来了。你也来了。'],
  ['role/shy', '它平时挺有礼貌的。'],
  ['tinger', '不是它没礼貌。它背着东西，抬不起手。'],
  [null, '她伸出一根手指，隔着衣服，点在一个地方。那个地方你自己都不知道叫什么。'],
  ['role/wow', '……！'],
  [
    'tinger/smile',
    '嗯。就是这块石头。住多久了？',
    [asked('从第一天起', '那它比你先认识永兴。'), asked('搬砖搬来的', '（她点点头。）那是砖留下来陪你的。')],
  ],
  ['tinger', '我这儿龙哥六十，梅姐八十，我九十。选谁都行，石头不挑。'],
]);

export default wayIn({
  asksHim: [massageBegins(30)],
  asksHer: [massageBegins(29)],
  series: [massage],
  stories: massageMeetings,
  thanks: [[224_005_020, 'tinger/happy', '你的肩膀刚才跟我说谢谢。我说，谢左边就行。']],
});
