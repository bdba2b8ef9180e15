/*
 * Tells how the player collects the notes of the barber's first customer. The series opens with a
 * talk at the salon, goes on through five finds in the streets, four notes and a magazine, and
 * ends with a second talk at the salon. The finds are built by one helper and count as done when
 * the player gets the item in question. Unlike the haircut, this is a single series for him and
 * her; only the argument of the starting condition differs.
 */
import { asks, BRANCH, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const SALON = 'BuildingHairSalon';
/**
 * The conversations of the first and the last step. Each id is used twice, once in the step that
 * opens the talk and once in hairNoteMeetings, which defines it.
 */
const [ASKS, READS] = [324_102_010, 324_102_050];
/**
 * The first step's id. The ids of this series come from two ranges and jump back and forth:
 * 42_320, then 224_102_020 to 224_102_040, then 42_321 and 42_322, then 224_102_070. The order of
 * the list gives the order of play, so the steps can't be sorted by id.
 */
const FIRST = 42_320;

/** A step in which the player finds one of the notes in the streets. */
const paper = (id: number, where: string, itemId: number, words: Pick<Step, 'title' | 'shortDesc' | 'desc'>): Step => ({
  id,
  preTitle: '托尼的纸条：',
  ...words,
  deed: ['MSG_GOT_ITEM', String(itemId), 'ACCUMULATE', 1, 'early'],
  receiveTaskPathPointId: where,
});

/** The barber's first customer never spoke and wrote notes. The player collects them. */
const hairNotes: Told = series(624_102_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '托尼的纸条：',
    title: '第一个客人',
    shortDesc: '去问问托尼老师在找什么',
    desc: '托尼老师趴在店门口，脸贴着地，往下水道里看。他说他没事，他在找十一年前。',
    ...talkAt(SALON, '老师，什么东西掉了？', ASKS),
  },
  paper(224_102_020, 'BuildingHairPaper1', 9014, {
    title: '剪短一点',
    shortDesc: '到房产中介门口找第一张纸条',
    desc: '第一张最听话，一直没走远。房产中介门口有张纸，每天被人踩，每天自己翻个面。',
  }),
  paper(224_102_030, 'BuildingHairPaper2', 9015, {
    title: '再短一点',
    shortDesc: '到江滨找第二张纸条',
    desc: '第二张要往水边找。托尼老师说，写它的时候，客人的手已经有点抖了。',
  }),
  paper(224_102_040, 'BuildingHairPaper3', 9016, {
    title: '过了',
    shortDesc: '到永兴学校门口找第三张纸条',
    desc: '第三张只有两个字。学校门口的孩子拿它当考试成绩，传了一届又一届。',
  }),
  paper(42_321, 'BuildingHairPaper4', 9017, {
    title: '戴帽子吧',
    shortDesc: '到老街鉴宝阁对面找第四张纸条',
    desc: '最后一张在老街。有人想当古董收，鉴宝阁的人看了看，说：字是真的，头发也是真的。',
  }),
  paper(42_322, 'BuildingHair', Item.ITEM_ID_HAIR_MAP, {
    title: '第七页',
    shortDesc: '到永兴公园的棋桌边看看',
    desc: '公园下棋的老人里，有一个从来不说话，也从来不摘帽子。今天他走了，椅子上留着一本杂志。',
  }),
  {
    id: 224_102_070,
    preTitle: '托尼的纸条：',
    title: '相信你',
    shortDesc: '把杂志拿给托尼老师',
    desc: '杂志第七页折了一个角，旁边用铅笔写着三个字。托尼老师应该自己看。',
    tip: '跟他说完话，再点“递发型书”，他就学会了。',
    ...talkAt(SALON, '有人给你留了一本书', READS),
    rewardItems: [[2, 40]],
  },
]);
/**
 * Names the first step, so the search begins with the barber's question and not with a note. The
 * export calls it with 69 for him and 52 for her.
 */
const hairNotesBegin = asks(FIRST, [8, 17]);

/**
 * The two talks at the salon. In the second one the notes are read out in the order of the steps,
 * 9014 to 9017, and the wording matches the step titles and the item descriptions. A change to the
 * words of a note has to be made in all of these places.
 */
const hairNoteMeetings: StoryRow[] = [
  ...story(ASKS, [
    ['tony/shy', '……没掉。是飞了。飞了十一年了。'],
    ['role/wow', '什么东西能飞十一年？'],
    ['tony/talk', '四张纸条。我的第一个客人，不会说话，坐下来就写字。我剪一刀，他写一张。'],
    ['tony/sad', '写到第四张，我还没看，他自己撕下来，往门外一扔，戴上帽子走了。那天风很大。'],
    [
      'role/talk',
      '上面写了什么？',
      [
        asked('会不会是夸你', '（他整了整领子。）我这十一年，就靠这个“会不会”活着。'),
        asked('会不会是骂你', '（他看着剪刀。）那也得知道骂的是哪一刀。'),
      ],
    ],
    ['tony/smile', '这几条街我都找过。可我一低头，就有人以为我要给他剪裤脚。'],
  ]),
  ...story(READS, [
    [null, '你把四张纸条按顺序摆在镜子前面。剪短一点。再短一点。过了。戴帽子吧。'],
    ['tony/cry', '……原来是第三刀。'],
    ['role/smile', '还有这个。第七页。'],
    [null, '他翻到折角的那一页。模特在笑。旁边的铅笔字很轻：这个你会。'],
    [
      'tony/wow',
      '这是他的字。他……他还留着那个头？',
      [
        asked('他一直戴着帽子', '（他笑了，又哭了，又笑了。）那顶帽子，是他当天在我隔壁买的。'),
        asked('他在公园下棋', '（他拿起剪刀，又放下，换了一把更好的。）下回他来，我不收钱，也不说话。'),
      ],
    ],
    ['tony/smile', '把书给我。第七页，我今晚就学。这回，他不用写纸条。'],
  ]),
];

/**
 * The series goes in once under `series`, where the haircut has one for him and one for her, since
 * both players follow the same steps with the same ids.
 */
export default wayIn({
  asksHim: [hairNotesBegin(69)],
  asksHer: [hairNotesBegin(52)],
  series: [hairNotes],
  stories: hairNoteMeetings,
});
