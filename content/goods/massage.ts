/*
 * Builds the tables of the massage parlour: therapists, the talks that open and continue a visit,
 * talks chosen by favour, and the results. Every spoken line passes through `chat`, which appends
 * rows to one shared list and returns the id by which events, phases and results refer to the
 * line. The counters for lines, events and pauses are shared as well and advance while the module
 * loads, so ids depend on the order of the calls.
 */
import type {
  MassageEffect,
  MassageEndEventRow,
  MassageEventConversationRow,
  MassageEventRow,
  MassagePhaseConversationEventRow,
  MassageTherapistRow,
} from '@/game/massage/rows';

const [LONG, MEI, TINGER] = [1, 2, 3] as const;
const [MASSAGE, CUPPING] = [1, 2] as const;
/**
 * Stands both in the condition and in the effect of the talk about the bird, so that the item
 * checked for is the one taken.
 */
const BUN = 104_001_002;
export const therapists: MassageTherapistRow[] = [
  {
    id: LONG,
    name: '龙哥',
    desc: '胳膊上有龙，还有妈。数到十八就停，不知道为什么。',
    price: 60,
    npcId: 46,
    portrait: 'Masseur',
    skillIds: [1],
    massageSpineId: 'Masseur',
  },
  {
    id: MEI,
    name: '梅姐',
    desc: '老板。会拔罐，会看人，会把茶晾到刚好。',
    price: 80,
    npcId: 45,
    portrait: 'Massage',
    skillIds: [2, 3],
    massageSpineId: 'Massage',
  },
  {
    id: TINGER,
    name: '婷儿',
    desc: '手轻，话少，口袋里有花籽。',
    price: 90,
    npcId: 11,
    portrait: 'NPCTingEr',
    skillIds: [2],
    massageSpineId: 'NPCTingEr',
  },
];

/**
 * An answer and its effects. Codes: 1 usual strength, 2 strong, 3 light; 4 changes to a massage and 5 to cupping, for a price; 6 refund; 7 ends
 * cupping, 8 the massage; 9 oil; 10 takes something out of the bag; 11 favour; 12 adds a contact.
 */
type Answer = readonly [says: string, reply: string, effect?: MassageEffect, effect2?: MassageEffect];
/**
 * A line of the therapist with the player's possible answers. Without answers, `chat` adds a
 * single row and no pause.
 */
type Chat = readonly [says: string, answers?: readonly Answer[]];
const rows: MassageEventConversationRow[] = [];
/**
 * Raised before each use, so the first row gets 724005001. A talk inserted between others moves
 * the ids of all lines created after it.
 */
let last = 724_005_000;

/** Seconds without talk between two subjects. */
const PAUSE_SECONDS = 9;
/** Lines that the therapist mutters during such a pause. */
const quiet: Record<number, readonly string[]> = {
  [LONG]: ['……十五、十六。这儿有块砖。', '……（他哼了半首歌，忘了后半首。）', '……七、八。忘了，重来。'],
  [MEI]: ['……嗯，这边松了。', '……（茶壶响了一声，她没理。）', '……别绷着，没人跟你抢。'],
  [TINGER]: ['……（她换了一边，很轻。）', '……石头动了一下。', '……（口袋里的花籽沙沙响。）'],
};
/**
 * Counts the pauses of all therapists together. The remainder picks the line, so a therapist's
 * lines don't have to start from the first one.
 */
let pauses = 0;
/** Codes of effects that end the talk. */
const ENDS_TALK: readonly (number | undefined)[] = [4, 5, 7, 8];

/** Adds a line, its answers and their replies, followed by a pause. Returns the id of the line. */
function chat([conversation, answers = []]: Chat, therapistId: number, more?: Partial<MassageEventConversationRow>): number {
  // Ids are taken in the order line, pause, replies. The first talk has two answers: its line gets
  // 724005001, the pause 724005002 and the replies 724005003 and 724005004.
  const id = ++last;
  const hush = answers.length > 0 ? ++last : 0;
  if (hush) rows.push({ id: hush, conversation: quiet[therapistId]![pauses++ % quiet[therapistId]!.length]! });
  // All replies lead to the same pause, unless the first effect ends the talk: then there is no
  // `nextId`. The second effect isn't looked at, so an ending code has to come first. A refund,
  // code 6, doesn't end the talk.
  const replies = answers.map(([, reply, effect]) => {
    rows.push({ id: ++last, conversation: reply, ...(!ENDS_TALK.includes(effect?.[0]) && { nextId: hush, nextDelay: PAUSE_SECONDS }) });
    return last;
  });
  // Added after its replies, because it needs their ids; `rows` is therefore not sorted by id. The
  // option lists run parallel, and null keeps the place of an answer without an effect. `more`
  // comes last, so it can replace any of these fields.
  rows.push({
    id,
    conversation,
    ...(answers.length > 0 && {
      optionTexts: answers.map(([says]) => says),
      optionEffect: answers.map(([, , effect]) => effect ?? null),
      optionEffect2: answers.map(([, , , effect]) => effect ?? null),
      optionNextId: replies,
    }),
    ...more,
  });
  return id;
}
/**
 * Takes the npcId, not the therapist's id: 46 for 龙哥, whose id here is 1.
 */
const like = (npcId: number, amount = 1): MassageEffect => [11, npcId, amount];

// ——— talks that open a visit, and their continuations

const events: MassageEventRow[] = [];
let lastEvent = 0;
/** Adds talks that follow each other. The first can open a visit if `Condition` holds. */
function evening(therapistId: number, item: number, talks: readonly Chat[], Condition?: string): void {
  // Fixed before the loop, because `lastEvent` moves on inside it. The first call adds three talks
  // with the events 1, 2 and 3: event 1 names 2 as its successor, 2 names 3, and 3 names none.
  // Only the first gets `bFirst` and the condition.
  const first = lastEvent + 1;
  for (const [i, talk] of talks.entries())
    events.push({
      id: ++lastEvent,
      therapistId,
      item,
      conversationId: chat(talk, therapistId),
      ...(i === 0 && { bFirst: 1 as const, ...(Condition && { Condition }) }),
      ...(i < talks.length - 1 && { nextEventIds: [first + i + 1] }),
    });
}
/** Adds the talk that opens a visit with a therapist whom the player knows already. */
function known(therapistId: number): void {
  // Has no answers of its own; its row is marked with `bDefault` instead. The condition excludes
  // the talks for `count==1`.
  events.push({
    id: ++lastEvent,
    bFirst: 1,
    therapistId,
    item: MASSAGE,
    Condition: 'count>1',
    conversationId: chat(['今天想聊什么？'], therapistId, { bDefault: 1 }),
  });
}

evening(
  LONG,
  MASSAGE,
  [
    [
      '头一回来？别怕，我手大，心小。',
      [
        ['那您轻点', '好。我先跟它打个招呼。', [3]],
        ['随便按', '不能随便。骨头会记仇。'],
      ],
    ],
    [
      '你这肩膀，是搬砖搬的，还是想家想的？',
      [
        ['都有一点', '那得分开按。左边算工伤，右边算思念。', like(46, 2)],
        ['就是睡歪了', '嗯。枕头也想家。'],
      ],
    ],
    [
      '十一、十二……你别动，你一动我得从头数。',
      [
        ['为什么数到十八？', '我妈生我那年十八。数到那儿，我就该对人好点了。', like(46, 2)],
        ['数到二十行吗', '后面的我不熟。'],
      ],
    ],
  ],
  'count==1',
);
evening(LONG, MASSAGE, [
  [
    '你听见没有？咔。这声是昨天的。',
    [
      ['那今天的呢', '今天的还没攒够，你晚上再来。'],
      ['疼！', '疼就对了……不对，疼你得说。我轻点。', [3]],
    ],
  ],
  [
    '上礼拜有个人按着按着哭了，说想他爸。我也哭了，我们俩哭了一个钟头。',
    [
      ['后来呢', '后来我没收他钱，他没收我肩膀。', like(46)],
      ['按疼的吧？', '……我也这么怀疑过。'],
    ],
  ],
]);
evening(LONG, MASSAGE, [
  [
    '你这块肌肉，硬得能砌墙。',
    [
      ['雷叔也这么说', '那你让他别打它主意。'],
      ['用点劲', '你说的啊。嘿——', [2]],
    ],
  ],
  [
    '我这龙，纹的时候师傅手抖，纹成了蚯蚓。我说是龙，它就是龙。',
    [
      ['像龙', '你人好。', like(46, 2)],
      ['像蚯蚓', '（他低头看了很久。）……蚯蚓也松土。'],
    ],
  ],
]);
// Rare events
evening(
  LONG,
  MASSAGE,
  [
    [
      '……十七，十九。咦，十八呢？我把十八数丢了。这回不算，钱退你。',
      [
        ['那我收下', '收下。数丢了还收钱，我妈要说我的。', [6]],
        ['十八在我这儿', '……你帮我记着呢？那我接着按，按到十八。', like(46, 2)],
      ],
    ],
  ],
  'count>1&&count%4==0',
);
// At a count of 4, this condition and that of the lost eighteen both hold. Here the first answer
// ends the massage, so no pause follows its reply; after the other one the talk goes on.
evening(
  LONG,
  MASSAGE,
  [
    [
      '我妈来电话了。……一响就是炖了汤。你这儿还差一小半。',
      [
        ['您快去喝汤', '哎！剩下那一小半，你自己往左转三圈！', [8]],
        ['汤不会跑', '对，汤不会跑。七、八、九……'],
      ],
    ],
  ],
  'count>2',
);
known(LONG);

evening(
  MEI,
  MASSAGE,
  [
    [
      '别说哪儿疼，我先猜。……左边，第三根，上个月开始的。',
      [
        ['您怎么知道', '你进门的时候，它先进来的。', like(45, 2)],
        ['猜错了，是右边', '右边是替左边疼。'],
      ],
    ],
    [
      '喝口茶。凉了？没凉，它在等你。',
      [
        ['谢谢梅姐', '谢什么，茶钱在里面。', like(45)],
        ['能躺着喝吗', '能。洒了算你的，擦了算我的。'],
      ],
    ],
  ],
  'count==1',
);
evening(MEI, MASSAGE, [
  [
    '你今天有话没说出来，卡在这儿了。',
    [
      ['没有啊', '嗯。它又往下走了一寸。'],
      ['……有一点', '不用说。我给你揉开，它自己会走。', like(45, 2)],
    ],
  ],
  [
    '要不要来点精油？桂花的，隔壁老太太自己熬的。',
    [
      ['来点', '闻一下。是不是八月？', [9]],
      ['下回吧', '行。它不急，它是秋天的。'],
    ],
  ],
]);
evening(MEI, MASSAGE, [
  [
    '我年轻时候腰也硬，见谁都不弯。后来开了店，见谁都弯。',
    [
      ['现在呢', '现在想弯就弯，想直就直。这叫松。', like(45)],
      ['那累吗', '直着累，弯着也累。躺着不累，所以你来了。'],
    ],
  ],
  [
    '别憋气。你一憋气，骨头以为出事了。',
    [
      ['呼——', '对。你看，没出事。'],
      ['我紧张', '紧张就数羊。龙哥只会数到十八，你可以多数几只。'],
    ],
  ],
]);
// The amount in the effect has to match the ten 元 named in the words. 梅姐 is the only therapist
// with talks and results for cupping, so no other talk uses code 5.
evening(
  MEI,
  MASSAGE,
  [
    [
      '手赶不动它，它怕热。补十块，我给你换罐子？',
      [
        ['换罐子', '趴好。它们早就想认识你了。', [5, 10]],
        ['还是手吧', '行。手慢一点，可是手会拐弯。'],
      ],
    ],
  ],
  'count>1',
);
known(MEI);
// Cupping has neither a talk for `count==1` nor a default one. This talk and two others have no
// condition, so they can open a visit at any count.
evening(MEI, CUPPING, [
  [
    '罐子不咬人，它就是亲得有点用力。',
    [
      ['会留印子吗', '会。圆的。别人问，就说是月亮。', like(45)],
      ['能摘了吗', '这才第几个？再忍忍，它们刚认识你。'],
    ],
  ],
  [
    '颜色深的地方，是你不肯早睡的地方。',
    [
      ['您连这都看得出来', '它写在上面了，字还挺大。', like(45)],
      ['今晚就早睡', '上一个也这么说。他现在在隔壁，刚醒。'],
    ],
  ],
]);
evening(MEI, CUPPING, [
  [
    '你脚趾头都蜷起来了。要是不行就摘，罐子不记仇。',
    [
      ['摘了吧', '摘。疼了肯说，就算好了一半。', [7]],
      ['让它们待着', '行。那你松开脚，它们又没拔那儿。', like(45)],
    ],
  ],
]);
evening(
  MEI,
  CUPPING,
  [
    [
      '罐子说你肩膀还没轮到。补二十，摘了它们，我上手？',
      [
        ['您上手', '翻个面。先挑瓶油，我去洗手。', [4, 20]],
        ['罐子就够了', '它们听见了，吸得更起劲了。'],
      ],
    ],
  ],
  'count>1',
);
evening(MEI, CUPPING, [
  [
    '六个罐子，六个钟头的班。你背上正好够用。',
    [
      ['再加一个？', '没地方了。等你长高。'],
      ['有点热', '是你的寒气出来了，它怕热。', like(45)],
    ],
  ],
]);

evening(
  TINGER,
  MASSAGE,
  [
    [
      '你肩膀这儿，住着一块石头。……我不赶它，我让它自己走。',
      [
        ['它住了很久', '看得出来，都有家具了。', like(11, 2)],
        ['赶走吧', '赶走的会回来。走了的不会。'],
      ],
    ],
    [
      '我口袋里有种子，你别压着。',
      [
        ['什么种子', '不知道，捡的。种出来我们就知道了。', like(11, 2)],
        ['我往左挪挪', '谢谢。它们也谢谢。'],
      ],
    ],
  ],
  'count==1',
);
evening(TINGER, MASSAGE, [
  [
    '三楼的张奶奶说茉莉听得懂话。我每天跟它说早。',
    [
      ['它回你吗', '回。慢三天。', like(11)],
      ['你也太闲了', '嗯。闲是要练的。'],
    ],
  ],
  [
    '……（她没说话，窗外有一只鸟说了。）',
    [
      ['它说什么', '说你睡着的时候，肩膀比较诚实。', like(11)],
      ['我快睡着了', '睡吧。石头也困了。', [3]],
    ],
  ],
]);
evening(TINGER, MASSAGE, [
  [
    '你手上的茧，长得跟仙人掌似的。',
    [
      ['扎吗', '不扎。它开过花没有？', like(11)],
      ['搬砖搬的', '那是砖开的花。'],
    ],
  ],
  [
    '给你重一点？你每次说不用，肩膀都说要。',
    [
      ['那就重一点', '好。你让它说话了。', [2], like(11)],
      ['真不用', '肩膀，你听见了？他说不用。'],
    ],
  ],
]);
// The condition makes sure that there is a bun for the first answer to take. That answer uses both
// effects: one takes the bun, the other adds favour.
evening(
  TINGER,
  MASSAGE,
  [
    [
      '你包里有个包子。……不是我闻见的，是窗台上那只鸟。',
      [
        ['分它一个', '（她把包子掰碎了放在窗台上。你的肩膀也跟着松了。）', [10, BUN, 1], like(11, 2)],
        ['那是我的晚饭', '嗯。我跟它说了，它说那它等早饭。'],
      ],
    ],
  ],
  `ITEM(${BUN})>0`,
);
// Ruled out once `LOVE(11)` reaches 12, which is where her gift option in `offers.ts` begins.
evening(
  TINGER,
  MASSAGE,
  [
    [
      '我打字很慢，一个字一个字地浇。你要是不急，就把我存进街坊聊。',
      [
        ['存好了', '好。它要是抖一下，就是我浇完了。', [12, 11]],
        ['我更慢', '那我们隔着一条街，一起慢。', like(11)],
      ],
    ],
  ],
  'count>1&&LOVE(11)<12',
);
known(TINGER);
export const massageEvents = events;

// ——— talks by favour: beginning, middle and end of a visit

const START = (reply: string): readonly Answer[] => [
  ['正常来', reply, [1]],
  ['轻一点', '行，我踮着手。', [1], [3]],
];
/**
 * Translates an npcId into the therapist's id that `chat` needs for the pauses: 45 gives 2. An
 * npcId missing from `therapists` throws while the module loads.
 */
const whoIs = (npcId: number): number => therapists.find((one) => one.npcId === npcId)!.id;
/**
 * `favorability` is a range from lowest to highest. The two ranges of a therapist adjoin, 0 to 30
 * and 31 to 100, so a new range has to leave no gap or overlap.
 */
const phase = (
  id: number,
  npcId: number,
  favorability: [number, number],
  three: readonly [Chat, readonly Chat[], readonly Chat[]],
): MassagePhaseConversationEventRow => ({
  id,
  npcId,
  favorability,
  conversationIds1: [chat(three[0], whoIs(npcId))],
  conversationIds2: three[1].map((talk) => chat(talk, whoIs(npcId))),
  conversationIds3: three[2].map((talk) => chat(talk, whoIs(npcId))),
});
export const massagePhases: MassagePhaseConversationEventRow[] = [
  phase(
    1,
    46,
    [0, 30],
    [
      ['又是你！毛巾给你留着呢，有洞那条。今天怎么按？', START('一，二……')],
      [
        [
          '你走路有点外八，是不是鞋不合脚？',
          [
            ['大了一码', '大一码好。脚还能长，人也能。', like(46)],
            ['天生的', '那是路太窄。'],
          ],
        ],
        [
          '我妈打电话来，问我干什么工作。我说跟人打交道。',
          [
            ['没错啊', '对吧！背着身子打交道。', like(46)],
            ['她知道吗', '她给我寄了瓶红花油。'],
          ],
        ],
      ],
      [
        [
          '好了，起来慢点。你现在比刚才长。',
          [
            ['长多少', '两厘米。晚上会缩回去，你快去摘点高处的东西。'],
            ['谢谢龙哥', '别谢，下回带它一起来。肩膀。', like(46)],
          ],
        ],
      ],
    ],
  ),
  phase(
    2,
    46,
    [31, 100],
    [
      ['来了！今天我不数数，你数。怎么按？', START('你开始吧，从一。')],
      [
        [
          '我在学数十九。',
          [
            ['加油', '十……九。后面有点黑。', like(46, 2)],
            ['我教你', '别一次教太多，我明天还要用十八。', like(46)],
          ],
        ],
        [
          '有人说我凶。我哪儿凶？',
          [
            ['不凶', '（他眼眶红了。）……别动，我找毛巾。', like(46, 2)],
            ['眉毛有点', '那我剃了？……算了，我妈喜欢。'],
          ],
        ],
      ],
      [
        [
          '以后你来，茶我请，嘴你得自己带。',
          [
            ['说定了', '说定了。十八。', like(46)],
            ['嘴在呢', '那就好，你刚才睡着了，我怕它丢了。'],
          ],
        ],
      ],
    ],
  ),
  phase(
    3,
    45,
    [0, 30],
    [
      ['坐。先别躺，让我看看今天来的是谁。……嗯，累的那个。怎么按？', START('闭眼。')],
      [
        [
          '你最近是不是替别人着急？',
          [
            ['是', '着急放在他那儿，别放在你脖子上。', like(45)],
            ['没有吧', '有。你脖子点头了。'],
          ],
        ],
        [
          '对面理发的说我眼睛毒。我说我这是看骨头看的。',
          [
            ['托尼老师？', '他看头，我看肩，合起来是半个人。'],
            ['您看我呢', '看着呢。茶要凉了。', like(45)],
          ],
        ],
      ],
      [
        [
          '起来吧。心事我放桌上了，走的时候别带。',
          [
            ['放着吧', '行，过夜不收钱。', like(45)],
            ['我带一件走', '那挑轻的。'],
          ],
        ],
      ],
    ],
  ),
  phase(
    4,
    45,
    [31, 100],
    [
      ['今天不看你，看你带来的天气。阴转晴。怎么按？', START('晴的地方我不动。')],
      [
        [
          '我这店的招牌，当年是我丈夫写的。松松。他说一个松不够。',
          [
            ['他呢', '在家做饭。他说松的人负责做饭。', like(45, 2)],
            ['字真好', '字是歪的，你是躺着看的。'],
          ],
        ],
      ],
      [
        [
          '下回来别挑时候。门关着就敲，我听得出谁的手累。',
          [
            ['谢谢梅姐', '去吧，慢点走，骨头听得见。', like(45)],
            ['半夜也行？', '半夜龙哥在，他数给你听。'],
          ],
        ],
      ],
    ],
  ),
  phase(
    5,
    11,
    [0, 30],
    [
      ['你来了。石头没来？……哦，在后面。怎么按？', START('嘘。它在听。')],
      [
        [
          '今天有个住户不肯开门，我把花放在门口，说：它自己待着也行。',
          [
            ['后来呢', '后来门开了一条缝，花进去了。', like(11, 2)],
            ['你真有耐心', '是花有耐心。我就等了一下。'],
          ],
        ],
        [
          '你闻见没有？下雨前，土会先说话。',
          [
            ['闻见了', '那你也是一棵。', like(11)],
            ['没闻见', '躺着闻不见，站起来再试。'],
          ],
        ],
      ],
      [
        [
          '好了。给你一颗籽，放口袋里，别洗。',
          [
            ['会发芽吗', '口袋里不会。但是你会经常摸它。', like(11)],
            ['谢谢', '不用谢。它本来就在找口袋。'],
          ],
        ],
      ],
    ],
  ),
  phase(
    6,
    11,
    [31, 100],
    [
      ['我给你留了靠窗的床。太阳三点到，你两点五十来的。怎么按？', START('那我们等它十分钟。')],
      [
        [
          '上回那颗籽呢？',
          [
            ['在口袋里', '（她没说话，手轻了一点。）', like(11, 2)],
            ['种下去了', '真的？那它现在比我们都忙。', like(11, 2)],
          ],
        ],
      ],
      [
        [
          '石头今天说，它想搬家了。',
          [
            ['搬哪儿去', '不知道。它说先谢谢你收留。', like(11)],
            ['让它常来', '好。我跟它说，走亲戚。'],
          ],
        ],
      ],
    ],
  ),
];

// ——— results of a visit

const ends: MassageEndEventRow[] = [];
/**
 * The farewell is passed without answers, so it uses up no pause. Its only button comes through
 * `more`, without an effect or a next line, so the talk stops there.
 */
function end(therapistId: number, serviceType: number, endTag: 1 | 2 | 3, fell: number, health: number, farewell: string, Condition?: string): void {
  const expression = `portrait/role/${({ 1: 'happy', 2: 'smile', 3: 'tired' } as const)[endTag]}`;
  ends.push({
    id: 1001 + ends.length,
    therapistId,
    serviceType,
    endTag,
    expression,
    fell,
    health,
    conversationId: chat([farewell], therapistId, { optionTexts: ['慢慢起来'], optionEffect: [null] }),
    ...(Condition && { Condition }),
  });
}
// Good strength at the right moments and then silence gives most, constant wishes give less, and a botched massage almost nothing. `s`: seconds of
// silence.
const [WELL, RESTLESS, SO_SO, BADLY] = ['comfort>=70&&s>=20', 'comfort>=70&&s<20', 'comfort>=35&&comfort<70', 'comfort<35'];
// The four conditions exclude each other and leave no gap, so each therapist needs all four rows.
// With comfort 72 and 12 seconds of silence, `RESTLESS` holds and 龙哥 gives 18 and 7; with comfort
// 69, `SO_SO` holds however long the silence was.
end(LONG, MASSAGE, 1, 26, 10, '你睡着了，说了句梦话：“这砖是谁的。”', WELL);
end(LONG, MASSAGE, 2, 18, 7, '一会儿轻一会儿重，我这手刚找着地方，又搬家了。下回喊一声，歇十下。', RESTLESS);
end(LONG, MASSAGE, 2, 12, 5, '还行吧？还行就是行。下回我数慢点。', SO_SO);
end(LONG, MASSAGE, 3, 3, 1, '你喊了没有？……我这手，劲是有的，就是耳朵不好。', BADLY);
end(MEI, MASSAGE, 1, 32, 14, '看，肩膀下来了。它本来就该住那儿。', WELL);
end(MEI, MASSAGE, 2, 23, 10, '力道是对的，就是你不放心。下回喊完就别管了，让肩膀听我的。', RESTLESS);
end(MEI, MASSAGE, 2, 14, 6, '松了一半。另一半你回家自己松，早点睡。', SO_SO);
end(MEI, MASSAGE, 3, 4, 1, '你跟我较劲呢，还是跟自己？下回把劲留在门口。', BADLY);
end(TINGER, MASSAGE, 1, 36, 12, '石头走了。它让我跟你说，不用送。', WELL);
end(TINGER, MASSAGE, 2, 26, 9, '石头刚要睡着，你又说话了。下回我们都小声一点。', RESTLESS);
end(TINGER, MASSAGE, 2, 16, 5, '石头挪了挪。今天天气好，它出去看看。', SO_SO);
end(TINGER, MASSAGE, 3, 5, 1, '它抱得更紧了。……没事，它怕生。', BADLY);
// Cupping is judged by silence alone: 50 seconds already count as the good result. It reverses the
// balance of her massage, with 8 and 28 here against 32 and 14 there.
end(MEI, CUPPING, 1, 8, 28, '印子三天就消。这三天别穿露背的，鸟会以为是窝。', 's>=50');
end(MEI, CUPPING, 2, 2, 10, '你这后背，现在像一盘棋。红方赢。', 's<50');
export const massageEnds = ends;
/**
 * The same array that `chat` fills, so it also holds the lines of the phases and the farewells.
 */
export const massageLines = rows;
