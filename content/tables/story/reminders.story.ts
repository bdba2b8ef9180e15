import { chat } from '#content/goods/chat';
import { sumInSpeech } from '#content/goods/series/bills';
import { dearer } from '#content/goods/series/debts';
import { BRANCH, series, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';
import { SHOW, type SpecialEventRow, TRIGGER } from '@/game/surprises/rows';

/**
 * Chats that warn the player in time: the landlord a day before the rent runs out, 苗姐 about a pale face, and the person to whom the first debt is
 * owed.
 */
const [RENT, THEY_COME, FACE, TICKETS, FARE, NO_RENT] = [413_301_010, 413_301_050, 413_301_060, 413_301_070, 413_301_080, 413_301_090];
/** The same as `THEY_COME`, for a player who could pay for another month. */
const THEY_COME_SOON = 413_301_110;
const [PROLONG, LOOK, TREAT_ONESELF, SWEETER] = [513_301_010, 513_301_011, 506_301_010, 506_301_011];
const [SUGAR, SUGAR_TALK] = [206_301_010, 306_301_010];
const [tickets, fare] = [sisterDebts[0]!, sonDebts[0]!];
/** 元 for a month, by the kind of room from 1 on. */
const rents = [625, 1250, 2500] as const;

const theyCome = (id: number, rent = 0) =>
  chat(id, 'landlord', [
    ['咿——听人说——二老要进城——'],
    ['你那间明天到期，别急着续，四个人得换大的。'],
    ['明晚起去宋姐那儿睡，按天算。这个钱我不挣。', ['明天去订张床', rent ? `还是续，${sumInSpeech(rent)}` : '到时候再说'], [0, rent ? PROLONG : 0]],
    ['替我跟二老问好。就说，有个唱戏的，唱得还行。'],
  ]);
export const reminderChats = [
  ...rents.flatMap((rent, i) =>
    chat(RENT + 10 * i, 'landlord', [
      ['咿——明日里，月儿圆——房租呀——到期了——'],
      [`怕你听不出来，后半句我是说的。续一个月，还是${sumInSpeech(rent)}。`, ['续一个月', '我来看看别的房', '先不续'], [PROLONG, LOOK, 0]],
      ['门上那把锁不认人，只认日子。我接着唱了啊。'],
    ]),
  ),
  ...chat(NO_RENT, 'landlord', [
    ['>sad 咿——明日里，月儿圆——房租呀——到期了——'],
    ['>sad 口袋和银行我都不问，听你喘气就知道，还差点儿。明天天黑前凑齐了，到门口来续。', ['这就去凑', '明天去订张床']],
    ['不急着搬。你那盆葱，我先替你浇着。'],
  ]),
  ...theyCome(THEY_COME),
  ...rents.flatMap((rent, i) => theyCome(THEY_COME_SOON + 10 * i, rent)),
  ...chat(FACE, 'miao', [
    ['>tired 喂？……你这声“喂”，像没交电费的。'],
    ['我隔着块板子都听出来了。活不给你派，派你一件别的：花三块钱，给自己。', ['花在哪儿？', '三块也是钱'], [TREAT_ONESELF, TREAT_ONESELF]],
    ['唐老爹的糖人。我跟他说好了，你不去，他就端着糖人来找你。他走得慢，糖化得快。'],
  ]),
  ...chat(TICKETS, 'aunt', [
    [`>sad 第三天了。那${tickets.amount}块，我早晚各数一遍，数得嘴都顺了。`],
    [
      `>sad 到日子少一块，我等你七天，${tickets.amount}就变${dearer(tickets.amount)}。你哭，它也是${dearer(tickets.amount)}。`,
      ['我不哭，我攒', ['能少一点吗？', '能。你少吃一顿，就少欠一点。']],
    ],
    ['小满那双鞋，我没扔。……也没寄。'],
  ]),
  ...chat(FARE, 'mother', [
    ['吃了没？……老乡今天又来喝茶。茶喝完了，话没喝完。'],
    [
      `还是那句话：礼拜天不凑手，再等七天也行，人情添一成，${fare.amount}添到${dearer(fare.amount)}。`,
      [
        ['凑得齐，妈', '妈信。你爸也信，他就是不说。'],
        ['添就添吧', '能不添就不添。那一成，够你吃一百多个馒头。'],
      ],
    ],
    ['真凑不齐，也接妈的电话。钱少一点不要紧，话别少。'],
  ]),
];

const reminderOptions: OptionRow[] = [
  { id: PROLONG, name: '续一个月', effects: [{ do: 'act', verb: 'room.prolong' }] },
  { id: LOOK, name: '看看别的房', effects: [{ do: 'walk', to: 'BuildingRentedhouse' }] },
  { id: TREAT_ONESELF, name: '给自己花', effects: [{ do: 'task', id: SUGAR, to: 'start' }] },
  { id: SWEETER, name: '来一个', Condition: 'GOLD>=3', needCoin: 3, feelNum: 15, effects: [] },
];

const noticed = (id: number, showParam: number, condition: string): SpecialEventRow => ({
  id,
  triggerType: TRIGGER.time,
  condition: `${condition}&&CHALLENGE==0&&FREE==1`,
  weight: 10,
  showType: SHOW.chat,
  showParam,
});
/** The afternoon on which the player is warned that money for the first debt is missing: early enough to spend less. */
const HALFWAY = 'DAY==3&&HOUR>=12&&HOUR<17';
const LAST_EVENING = 'ROOMDAYS==1&&HOUR>=17&&HOUR<20';
/** Above 1: the player has heard that the family comes, and will need four beds. */
const FAMILY_COMES = 'PLOTTASK(20000152)';
const THEY_ARE_COMING = `LIFE==1&&FAMILY<2&&${FAMILY_COMES}>1`;
/** A player whose family has a flat needs no room, until the flood takes the flat and the family waits on the hill. */
const NEEDS_ROOM = `[LIFE==2||SINCEFLOOD>=1&&FAMILY==3||FAMILY<2&&${FAMILY_COMES}<2]`;
/**
 * Calls about something that runs out unnoticed, such as the rent: a condition, and the chat that follows. `FREE==1` waits until the player isn't
 * busy (`world/busy`). In a challenge nobody calls.
 * @piece stories
 */
export const reminders: readonly SpecialEventRow[] = [
  ...rents.flatMap((rent, i) => {
    const when = `${LAST_EVENING}&&ROOM==${i + 1}`;
    const [rich, poor] = [`[GOLD>=${rent}||BANK>=${rent}]`, `GOLD<${rent}&&BANK<${rent}`];
    return [
      noticed(21 + i, RENT + 10 * i, `${when}&&${NEEDS_ROOM}&&${rich}`),
      noticed(51 + i, NO_RENT, `${when}&&${NEEDS_ROOM}&&${poor}`),
      noticed(61 + i, THEY_COME_SOON + 10 * i, `${when}&&${THEY_ARE_COMING}&&${rich}`),
      noticed(71 + i, THEY_COME, `${when}&&${THEY_ARE_COMING}&&${poor}`),
    ];
  }),
  noticed(26, TICKETS, `LIFE==2&&${HALFWAY}&&GOLD<${tickets.amount}`),
  noticed(27, FARE, `LIFE==1&&${HALFWAY}&&GOLD<${fare.amount}`),
  noticed(25, FACE, `FEEL<=60&&HOUR>=13&&HOUR<19&&[DAY>=2||HOUR>=17]&&PLOTTASK(${SUGAR})<2`),
];

const threeYuan = series(606_301_010, BRANCH, [
  {
    id: SUGAR,
    preTitle: '给自己：',
    title: '三块钱',
    shortDesc: '去唐老爹那儿买样没用的',
    desc: '挣来的钱都有去处，就是没有一块是往你这边来的。苗姐说，人跟灯泡一样，光亮着不行，得有人付电费。',
    tip: '心态低了干不动活。糖人三块；吹海风、摸猫、坐长椅不要钱，一天各有一回；床好一点，心态也好一点。',
    ...talkAt('NPCTangRen', '苗姐让我来的', SUGAR_TALK),
    rewardItems: [[104001201, 1]],
  },
]);
export const threeYuanTalk = story(SUGAR_TALK, [
  ['tangdie/talk', '她交代过了。手伸出来。……这只手，好久没拿过没用的东西了。'],
  ['role/shy', '什么算没用的？'],
  [
    'tangdie/smile',
    '不能吃饱，不能挡雨，不能还账。糖人，就数它最没用。',
    [
      ['来一个', '那……来一个最没用的。', undefined, SWEETER, { words: '好！捏个你。站着的太累了，捏个坐着的。' }],
      asked('先看看', '看也行。看不要钱，看着看着，眉毛就下来了。'),
    ],
  ],
  [null, '糖人坐在竹签上，晃着腿，什么也不干。你看了它一会儿，也没干什么。'],
]);

export default wayIn({
  series: [threeYuan],
  stories: threeYuanTalk,
  options: reminderOptions,
});
