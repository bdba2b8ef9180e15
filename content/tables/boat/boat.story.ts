/*
 * Builds a short series of two tasks about the boat, together with the talk that belongs to its
 * first step, and hands both to `wayIn`. The first task sends the player to the fisherman and the
 * second asks for five catches on board. Tasks, talk and thanks refer to each other only by id, so
 * an id has to change everywhere at once.
 */
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const [BOMB, SONAR] = [ItemConst.ITEM_ID_FROZEN_BOMB, ItemConst.ITEM_ID_SUPER_ULTRASOUND];
/**
 * Ties the first task to its lines: `talkAt` gets this id for the task, and `story` builds the
 * rows below from it.
 */
const IT_FLOATS = 316_222_010;
const [FIRST, TRIP] = [216_222_010, 216_222_020];

/** The first steps on the boat that 鲁伯 has patched together. */
const boat: Told = series(616_222_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '出海：',
    title: '浮起来了，大部分',
    shortDesc: '去永河码头找鲁伯',
    desc: '鲁伯捡了一个月的木板，拼成一条船。他站在岸上看它，它也看着他，谁都没敢先动。',
    ...talkAt('NPCFishMan', '这船……能坐人？', IT_FLOATS),
    rewardItems: [
      [BOMB, 1],
      [SONAR, 1],
    ],
  },
  {
    id: TRIP,
    preTitle: '出海：',
    title: '夜里的邻居',
    shortDesc: '在船上钓 %c/%m 条鱼',
    desc: '船上有个声波器，五秒叫一声。底下的住户意见很大，可是灯一亮，谁都跑不了。',
    tip: '新港码头，点“上船”。灯灭了鱼还在，记住它往哪儿游。',
    deed: ['MSG_FISHING', '', 'ACCUMULATE', 5],
    receiveTaskPathPointId: 'BuildingHarbour',
    rewardItems: [[BOMB, 2]],
  },
]);
/**
 * The series is asked for at flood stage 4 exactly, while boarding in `wayIn.ts` is open from
 * stage 4 upwards.
 */
const boatBegins = asks(FIRST, [8, 17], 'FLOODSTAGE==4');

/**
 * A row with `null` in place of a speaker is narration. The fifth row also carries two questions,
 * each with its own answer.
 */
const boatStories: StoryRow[] = story(IT_FLOATS, [
  ['lubo/happy', '看！永兴一号！船头是老船的，船尾是谁家的衣柜，中间那块写着“小心地滑”。'],
  ['role/wow', '它……在往里进水？'],
  ['lubo/smile', '进一点，出一点。跟人过日子一样。'],
  [null, '船晃了一下，好像在点头。'],
  [
    'lubo/talk',
    '声波器是海员之家捡的，一响，底下就亮一圈。鱼还穿着睡衣呢。',
    [
      asked('那不是扰民吗？', '（他想了想。）它们先来我家的。一个月前，从门缝进来的。'),
      asked('灯灭了怎么钓？', '（他敲敲脑门。）用这儿记。鱼不会因为你看不见，就站住。'),
    ],
  ],
  ['lubo/happy', '新港开了，想出海就来。救生圈只有一个，我先说好：是我的。'],
]);

/**
 * The id in `thanks` is that of `TRIP` written out, so the two must stay equal.
 */
export default wayIn({
  asksHim: [boatBegins(1)],
  series: [boat],
  stories: boatStories,
  thanks: [[216_222_020, 'lubo/happy', '五条，三十斤！……好吧，八斤。灯亮着呢，我不好意思。']],
});
