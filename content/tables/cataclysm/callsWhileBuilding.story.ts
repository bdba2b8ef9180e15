/*
 * Sets up two phone calls that each offer an hour's work for goods on one day of the rebuilding. A
 * timed event shows the director's chat, whose replies name an option; that option starts a task,
 * and the task sends the player to a place where a story is told. CART or WIND added to the base
 * ids ties these pieces together, so chat, event, option, step and story of a call must use the
 * same offset.
 */
import { chat } from '#content/goods/chat';
import { BRANCH, series, talkAt } from '#content/goods/series/series';
import { tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { SHOW, type SpecialEventRow, TRIGGER } from '@/game/surprises/rows';

const story = tellWith({ director: ['方主任', 'Director'] });

/** Offsets that are added to the ids below: one for each of two phone calls during the rebuilding, which offer something for some hours only. */
const [CART, WIND] = [0, 10] as const;
/**
 * With WIND, for example, the reply names option 519_008_020, which starts step 219_008_020, whose
 * talk is 319_008_020.
 */
const [call, answer, step, talk, base] = [419_008_010, 519_008_010, 219_008_010, 319_008_010, 619_008_010];
const [GOOD_WOOD, BAOZI] = [10_002_122, 104_001_002];

/**
 * Both replies in a chat carry the same option id, so the reluctant one leads to the task as well.
 */
export const callsWhileBuilding = [
  ...chat(call + CART, 'director', [
    ['有辆车陷在建材店门口了，一车好木料。司机说，谁帮着卸，谁扛走十根。'],
    [
      '四点它就得走。料买过了也来，后头还有一街的房子等着木头。',
      ['我这就去', ['我手上有活', '那你看着安排。四点以前，它哪儿也去不了。']],
      [answer + CART, answer + CART],
    ],
    ['记上了：木料一车，热闹一车。'],
  ]),
  ...chat(call + WIND, 'director', [
    ['>sad 夜里要起风。帐篷街的绳子，得一根一根重新拉，还差一双手。'],
    ['天黑以前，便民中心门口集合。', ['算我一个', ['看情况', '行。风也是看情况。']], [answer + WIND, answer + WIND]],
    ['绳子我先理着。它们打结，比我写字快。'],
  ]),
];

/** A call that comes once in a life. `day`: counted from the morning after the flood. */
const comes = (id: number, from: number, day: number, hours: string): SpecialEventRow => ({
  id,
  triggerType: TRIGGER.time,
  condition: `SINCEFLOOD==${day}&&${hours}&&FREE==1`,
  weight: 10,
  showType: SHOW.chat,
  showParam: call + from,
});
/**
 * Each window closes three hours before its task does: the wood call comes before 13 and the task
 * ends at 16, the wind call before 16 and the task at 19. That leaves time for the 60 minutes of
 * work.
 */
export const surprisesWhileBuilding: readonly SpecialEventRow[] = [
  // The call about the wood comes in the morning, before the player has bought wood in the yard.
  comes(141, CART, 13, 'HOUR<13'),
  comes(142, WIND, 18, 'HOUR>=12&&HOUR<16'),
];
/**
 * Condition for a task that has run out: gone(13, 16) holds from 16 o'clock on day 13 and on all
 * later days. The hour alone would also match an earlier afternoon, so the day must be the one on
 * which the call comes.
 */
const gone = (day: number, hour: number): string => `SINCEFLOOD>${day}||HOUR>=${hour}`;

export default wayIn({
  options: [CART, WIND].map((from) => ({ id: answer + from, name: '', effects: [{ do: 'task', id: step + from, to: 'start' }] })),
  seriesForHim: [
    series(base + CART, BRANCH, [
      {
        id: step + CART,
        preTitle: '四点前：',
        title: '一车陷住的木料',
        shortDesc: '去建材店卸车，得十根优质木材',
        desc: '一辆送木料的车陷在建材店门口。司机坐在轮子旁边，已经给四个轮子都起了名字。',
        tip: '建材店门口，点“卸木料，得十根”。要一个钟头，四点车就走。',
        ...talkAt('BuildingMaterialsShop', '卸木料，得十根', talk + CART),
        bBrief: true,
        minutes: 60,
        over: gone(13, 16),
        rewardItems: [[GOOD_WOOD, 10]],
      },
    ]),
    series(base + WIND, BRANCH, [
      {
        id: step + WIND,
        preTitle: '天黑前：',
        title: '风还没到',
        shortDesc: '去便民中心，帮帐篷街拉绳子',
        desc: '广播说夜里有风。帐篷街三十几顶帐篷，绳子都是头一天急急忙忙系的，系得跟鞋带一样。',
        tip: '便民中心门口，点“拉绳子，得包子”。要一个钟头，七点收工。',
        ...talkAt('BuildingConvenienceCenter', '拉绳子，得包子', talk + WIND),
        bBrief: true,
        minutes: 60,
        over: gone(18, 19),
        rewardItems: [[BAOZI, 3]],
      },
    ]),
  ],
  stories: [
    ...story(talk + CART, [
      ['@timber', '十几个人站在泥里，一根接一根往外传。最后一根出来，车自己往上浮了半寸。'],
      ['pang/happy', '三十年，头一回见车松了口气。'],
      ['role/talk', '师傅，十根我扛走了？'],
      [null, '司机摆摆手，又塞过来一根：“这根是左后轮谢你的。”你数了数，还是十根。先前那根，有人扛去垫车了。'],
    ]),
    ...story(talk + WIND, [
      ['director/talk', '左边这排归你。拉紧了，弹一下，听着像琴就行。'],
      [null, '你拉一根，弹一下。第七顶帐篷里，有人跟着唱了起来。'],
      ['song/smile', '别停。再拉两根，就够一首歌了。'],
      [null, '天黑以后，风真的来了，在帐篷街转了一圈，没找着松的，走了。'],
    ]),
  ],
});
