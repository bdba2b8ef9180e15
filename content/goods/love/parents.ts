/*
 * Turns short scripts of talks at the family table into dialogue rows, and lists their first ids
 * in the row of the restaurant table. Talks for anybody and those of the three heroines are first
 * flattened into one list, in which each gets its id and a mark whether it opens the menu. The
 * dialogue rows and the table row are both derived from that list, so their ids agree.
 */
import type { LoveEatWithParentDialogueRow, LoveRestaurantWithParentRow } from '@/game/love/rows';
import { atTable } from './atTable';

/**
 * A talk at the family table. `我：`, `妈：` and `爸：` name the speaker, all other lines are the heroine's; `/happy` and the like before the words is a
 * gesture.
 */
type Talk = readonly [title: string, lines: readonly string[], when?: string];
interface Guest {
  npcId: number;
  /** Talks after which the menu opens. */
  begins: readonly Talk[];
  /**
   * Talks that leave the menu closed. Their ids go to `normalChatDialogues`, those of `begins` to
   * `startDialogueIds`.
   */
  topics: readonly Talk[];
}

/**
 * Every line here names its speaker, because a line without a prefix would be the heroine's, and
 * these talks aren't tied to one of them.
 */
const anybody: readonly Talk[] = [
  ['妈，碗放不下了', ['我：妈，碗放不下了。', '妈：/happy 再吃一个，不占地方。', '爸：……占。']],
  ['爸想吃什么', ['我：爸，您想吃什么？', '爸：都行。', '妈：/happy “都行”，就是那盘豆腐。', '爸：……嗯。']],
  ['别讲我小时候', ['妈：他小时候饿了不说，就站灶台边看我。', '我：/shy 妈！', '爸：现在也是。']],
  ['这顿我来付', ['我：这顿我来付。', '爸：付过了。', '我：/wow 什么时候？', '爸：修门的时候。……顺手。']],
  ['爸在修什么', ['我：爸，您修什么呢？转盘没坏。', '爸：太快了。现在慢一点，她够得着。', '妈：/happy 他今天话真多！']],
  ['自家带的菜', ['我：妈，下馆子还自己带菜？', '妈：/happy 万一人家今天没做饭呢？']],
  ['爸的腿', ['我：爸，腿今天怎么样？', '爸：不疼。能走到桥头，再走回来。', '妈：/wow 他说了一整句！', '爸：……两句。'], 'PLOTTASK(20000150)>2'],
  ['新房子住得惯吗', ['我：新房子，住得惯吗？', '爸：门轴上了油。听不见你回来了。', '妈：/sad 所以他坐着等。'], 'OWNHOUSE>0'],
  ['小禾怎么没来', ['我：小禾怎么没来？', '妈：写作业。让我数着，一人几个。', '爸：多的那个，归她。'], 'SISTER==1'],
  ['跟爸说说开车', ['我：爸，我有驾照了。', '爸：……嗯。', '妈：/happy 他昨晚把椅子摆成一排，坐第一把！'], 'DRIVING==5'],
];

const yuyan: Guest = {
  npcId: 18,
  begins: [
    ['都饿了没有', ['我：都饿了没有？', '不饿。……阿姨别看我，我饿了两站路。', '妈：/happy 这孩子，第二句才香！点菜！']],
    ['伞放门口吧', ['妈：伞放门口，它又不吃。', '它不吃。……它闻闻。', '爸：/happy 给它搬把椅子。点菜。']],
  ],
  topics: [
    ['让雨烟歇会儿', ['我：妈，让她歇会儿。', '/happy 我吃得下！', '/shy ……我吃不下了。可是它看着我。', '妈：/happy 那你替它想想，再吃一个。']],
    ['栖云乡的饭', ['妈：你们栖云乡，饭咸不咸？', '不咸。', '/sad ……想家的时候咸。', '妈：那再吃两个，甜的。']],
    ['爸掏出一把伞', ['爸：上回那把伞，还你。', '叔叔，不急。', '/happy ……急，我等着它给您开口说话呢！', '爸：伞骨，我换了一根。']],
    ['妈数了她的碗', ['妈：她吃了三碗。我数着呢。', '/shy 两碗。……四碗。', '妈：/happy 听见没有！比我说的还多一碗！']],
    ['她的鞋又湿了', ['妈：鞋怎么是湿的？', '没湿。……左边没湿。', '爸：脱下来。灶边有地方。']],
  ],
};
const qiyue: Guest = {
  npcId: 4,
  begins: [
    ['七月坐哪儿', ['我：七月，你坐哪儿？', '叔叔旁边。这把椅子，他刚修过。', '爸：……它没坏。', '妈：/happy 没坏你修它干嘛！点菜！']],
    ['先看看菜单', ['我：七月，你看看菜单。', '纸是新的，菜是老的。阿姨带的，是真的。', '妈：/happy 听听！那也点两个，给它们做伴！']],
  ],
  topics: [
    ['给包子估个价', ['妈：你给我这包子估估价。', '皮，今早的。馅，四点起来剁的。', '/shy 非卖品。', '妈：/happy 非卖品！再拿两个！']],
    ['爸的螺丝刀', ['爸：这把，你看看。', '柄换过三回，头换过两回。', '/happy 老货，一直是同一把。', '爸：/happy ……她懂。']],
    ['吃饭不开收据', ['妈：在我这儿吃饭，不兴开收据！', '习惯了。', '妈：那写上：欠我一顿，明天来还。', '/shy ……这张我留着。']],
    ['看看这只碗', ['我：碗底写的什么？', '永兴瓷厂，三十年。摔过一回，没人舍得扔。', '妈：/happy 跟他爸一样！', '爸：……我没摔。']],
    ['她爸来不来', ['妈：下回叫上你爸。', '他嘴硬，会说不饿。', '爸：我也这么说。让他坐我旁边。', '/happy 两个不饿的。得加菜。']],
  ],
};
const tinger: Guest = {
  npcId: 11,
  begins: [
    ['妈坐里头', ['我：妈，您坐里头。', '膝盖先坐，人再坐！阿姨，它谢谢您。', '妈：/happy 它客气什么，它也得吃！点菜！']],
    ['问问大家的肚子', ['我：你问问，大家的肚子想吃什么？', '叔叔的不说话，阿姨的在替它说！', '妈：/happy 我都替他说三十年了！点菜！']],
  ],
  topics: [
    ['妈的手怎么了', ['我：妈，您手怎么了？', '右手两个指头，切了三斤馅！', '妈：/wow 这也听得见？', '/happy 它们在喊：再也不切葱了！']],
    ['她看爸看半天了', ['我：你看我爸干嘛？', '叔叔的背不说话。可是它坐直了！', '爸：它平时就直。', '妈：/happy 平时像个问号！']],
    ['碗里的塔歪了', ['我：妈，塔歪了！', '/wow 左边第三个腰不好！扶它一下！', '妈：/happy 扶什么，吃了它！']],
    ['桌上少朵花', ['阿姨，桌上少一朵花。', '妈：有葱。', '/happy 葱也是花！它就是不爱显摆！', '爸：/happy ……像我。']],
    ['口袋里是什么', ['妈：你兜里鼓鼓的，装的什么？', '种子！……还有您上回塞的三个鸡蛋。', '妈：/wow 没吃？', '/shy 它们暖和，我没舍得叫醒。']],
  ],
};

// ——— table rows

const speakers = { 我: 1, '': 2, 妈: 3, 爸: 4 };
/**
 * Distance between the first ids of two neighbouring talks. With 1000 ids per guest, there is room
 * for a hundred talks each.
 */
const IDS_PER_TALK = 10;
const talk = (id: number, [title, lines, when]: Talk, npcId: number, bMenu: boolean): LoveEatWithParentDialogueRow[] => {
  // For 18 this gives `LOVED==18`. Talks for anybody have npcId 0, which adds nothing, so just
  // their own `when` remains, if there is one.
  const condition = [npcId ? `LOVED==${npcId}` : '', when].filter(Boolean).join('&&');
  const rows = atTable(id, lines, speakers, bMenu);
  // The title and the condition belong to the first row alone, so a talk needs at least one line.
  // An empty condition is left out instead of being stored as ''.
  Object.assign(rows[0]!, { title, ...(condition && { condition }) });
  return rows;
};

/**
 * The index runs on from `begins` into `topics`. The third topic of 七月 follows two beginnings, so
 * its id is 1000 * 5 + 10 * 4 = 5040. Inserting a talk moves the ids of that guest's later ones.
 */
const told = [{ npcId: 0, begins: [], topics: anybody }, qiyue, tinger, yuyan].flatMap(({ npcId, begins, topics }: Guest) =>
  [...begins.map((one) => ({ one, bMenu: true })), ...topics.map((one) => ({ one, bMenu: false }))].map((talk, i) => ({
    ...talk,
    npcId,
    id: 1000 * (npcId + 1) + IDS_PER_TALK * i,
  })),
);
export const familyTalks: readonly LoveEatWithParentDialogueRow[] = told.flatMap(({ id, one, npcId, bMenu }) => talk(id, one, npcId, bMenu));
/** The family's table in 一锅永兴. */
export const familyTables: readonly LoveRestaurantWithParentRow[] = [
  {
    id: 1,
    maxAmount: 6,
    startDialogueIds: told.filter(({ bMenu }) => bMenu).map(({ id }) => id),
    normalChatDialogues: told.filter(({ bMenu }) => !bMenu).map(({ id }) => id),
  },
];
