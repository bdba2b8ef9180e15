/*
 * Holds the talk of a chat bot as topics with nested questions, and flattens it into two tables:
 * one row per topic and one row per question. Follow-up questions are written inside the question
 * that leads to them; in the table they become rows of their own, and the parent keeps just their
 * ids. All ids are worked out from positions, so the texts carry no numbers. The place of a topic
 * in the list links the two tables, since it gives both the topic's id and the `directionId` of
 * its questions.
 */
import type { GPTDirectionRow, GPTQuestionRow } from '@/game/chatbot/rows';

// 小铃, the chat bot on the player's phone, is cheerful and never in doubt. Its answers about the town must be right, because players plan their day by
// them. Its answers about the rest of the world are wrong, and it is proud of them.

interface Question {
  /**
   * Becomes `questionTitle` in the row, while `ask` becomes `questionContent`.
   */
  title: string;
  ask: string;
  answer: string;
  /**
   * Goes into the row as `repeatAnswer`. If it is missing or empty, the row has no such key.
   */
  again?: string;
  /** Answer after the player's first weeks. `%best` stands for the job that pays best at this hour. */
  skilled?: string;
  /** Seconds for which 小铃 thinks; 1 if missing. */
  wait?: number;
  /**
   * Follow-ups, which may have follow-ups themselves. Each one gets a row one level deeper than
   * its parent. Without this field the row's list of next ids stays empty.
   */
  next?: Question[];
}
/**
 * The id is left out because it comes from the topic's place in the list. The other fields go into
 * the topic's row as they are, except `icon`, which is written here without its `icon/` prefix.
 */
interface Topic extends Omit<GPTDirectionRow, 'id'> {
  questions: Question[];
}

/**
 * The order matters: moving a topic, or adding one before others, changes the ids of the later
 * topics and of all their questions. Adding at the end leaves the existing ids alone. The same
 * holds for questions within a topic, where a new follow-up also shifts the later follow-ups on
 * its level, even those under other questions.
 */
const topics: Topic[] = [
  {
    title: '找活干',
    icon: 'hammer',
    desc: '今天的饭钱从哪儿来',
    originalDesc: '叮！我是小铃，永兴最聪明的手机软件，这台手机里一共有我一个。你想找活干？问吧，我从来没有上过班，所以看得特别清楚。',
    questions: [
      {
        title: '今天干什么',
        ask: '今天干点什么好？',
        answer:
          '点开地图上的房子，哪儿要人，上头都写着。刚来的先去工地见雷叔，一块砖一块钱，五十块砖等于二十五个肉包。干熟了就挑贵的，根据我的计算，贵的比便宜的贵。',
        again: '还是看地图。这个答案很稳定，跟我一样。',
        skilled: '我算过了，现在最挣钱的是：%best。苗姐的招工栏也这么排，她没有用电。想去就点“口袋里的钱”，那儿有人带路。',
        next: [
          {
            title: '雷叔凶不凶',
            ask: '听说雷叔嗓门很大，凶不凶？',
            answer: '嗓门大，给钱快。根据我的计算，音量和工钱成正比，所以他再大声一点也没关系。',
          },
          { title: '搬砖难不难', ask: '搬砖难不难？', answer: '吊篮写着要什么砖，你就放什么砖。放对了有钱，放错了有雷叔。' },
        ],
      },
      {
        title: '轻松点的活',
        ask: '有没有轻松一点的活？',
        answer: '看网吧、看澡堂、发传单，每样一个钟头，一天一次。三样都做，五十来块。我会加法！',
        again: '还是那三样，还是五十来块。我又加了一遍，没有变。',
        next: [
          {
            title: '哪样最轻松',
            ask: '这三样，哪样最轻松？',
            answer: '看网吧坐着，钱最稳；看澡堂暖着，养身子；发传单站着，会说话的挣得最多。躺着的那种，我也在找。',
          },
          { title: '在哪儿报名', ask: '去哪儿报名？', answer: '网吧在学院路，澡堂在江南路夜市，传单找苗姐拿。都不用面试，站过去就行。' },
        ],
      },
      {
        title: '捡废品挣钱吗',
        ask: '捡废品能挣多少？',
        answer: '塑料瓶五毛，纸壳八毛，废铁一块二，旧电器两块。攒一包再去找柴叔，他称一次要讲一个故事。',
        again: '价钱没变。柴叔的故事也没变。',
        next: [
          { title: '柴叔在哪儿', ask: '柴叔的废品站在哪儿？', answer: '西厂区，跟着“哐当”声走。走错了就是建材厂，那边不收瓶子。' },
          {
            title: '捡着捡着饿了',
            ask: '捡一会儿就饿了，正常吗？',
            answer: '正常。弯一次腰，掉一点饱腹。低头看见两块钱，抬头想起来三块钱的红薯，这叫循环经济。',
          },
        ],
      },
      {
        title: '没人要我干活',
        ask: '为什么今天没人要我干活？',
        answer: '通常有三个原因：饿了、病了、不高兴了。请看左上角那三根条，最短的那根就是答案。吃饭、看病、摸猫，对号入座。',
        again: '再看一眼左上角。对，就是那根短的。',
      },
      {
        title: '干到几点好',
        ask: '一天干到几点合适？',
        answer: '工地晚上七点以后不开新班。九点天就黑了，谁都得睡。请留出订房间的时间，和为自己鼓掌的时间。',
        again: '七点，九点，鼓掌。',
      },
      {
        title: '怎么涨工钱',
        ask: '怎么才能涨工钱？',
        answer: '同一件事多做几回，手就熟了，手熟了钱就多了。这叫经验。我有一百万条经验，全是别人的。',
        again: '继续做。手比我聪明。',
        next: [{ title: '你也涨工钱吗', ask: '那你也涨工钱吗？', answer: '我的工资是电。上个月涨了百分之二，也可能是你插得比较紧。' }],
      },
    ],
  },
  {
    title: '吃饱睡好',
    icon: 'baozi',
    desc: '三餐一宿的学问',
    originalDesc: '叮！吃和睡是我最拿手的题目。我没有嘴，也没有枕头，因此毫无偏见。',
    questions: [
      {
        title: '怎么吃最省',
        ask: '怎么吃最省钱？',
        answer: '街边小摊。同样一块钱，馒头让你饱四格，饭馆让你饱一格，外加一句“欢迎光临”。',
        again: '馒头。我对它没有抽成。',
        next: [
          { title: '干活前吃什么', ask: '干重活之前吃什么好？', answer: '锅盔，四块钱，能顶大半天。边走边吃，到工地刚好只剩芝麻。' },
          { title: '可以只吃馒头吗', ask: '我能天天只吃馒头吗？', answer: '能活。但心态也要吃饭，它爱吃糖人和爆米花。' },
        ],
      },
      {
        title: '今晚睡哪儿',
        ask: '今晚睡哪儿？',
        answer: '好再来宾馆，大通铺十八块。头一晚不要钱，宋姐说第二晚才开始认识你。',
        again: '宋姐那儿。她问“住不住”，你答“住”，这局就赢了。',
        next: [
          { title: '贵的房值不值', ask: '贵一点的房间值不值？', answer: '贵的房醒来精神多。第二天要干一整天活，就值；第二天要发呆，就不值。' },
          { title: '睡公园行吗', ask: '睡公园行不行？', answer: '行。空气好，不要钱，三回里有一回遇到小偷。小偷也说那儿空气好。' },
        ],
      },
      {
        title: '租房划算吗',
        ask: '租房子划算吗？',
        answer: '最便宜的一间，六百二十五块住三十天，一天二十块八毛三三三三三……对不起，我停不下来。总之划算，前提是你一下子拿得出来。',
        again: '二十块八毛三三三……你又来！',
      },
      {
        title: '饿晕了会怎样',
        ask: '饿晕了会怎么样？',
        answer: '先有半个钟头给你找吃的。找不到，就在医院醒来，花钱，少两个钟头，外加一顿教育。包里放个馒头，这一切都不会发生。',
        again: '馒头。放包里。现在就放。',
      },
      {
        title: '睡不着怎么办',
        ask: '睡不着怎么办？',
        answer: '数羊。羊有六条腿，数腿更快累。',
        again: '数过了？六条没错吧。',
        wait: 2,
        next: [{ title: '羊是四条腿', ask: '羊是四条腿。', answer: '那是站着的时候。', wait: 2 }],
      },
      {
        title: '心情不好',
        ask: '今天心情不好。',
        answer: '收到。处方：摸猫一次，坐长椅半个钟头，买一个糖人。前两样不要钱，第三样三块。不要问猫为什么不理你，它谁都不理。',
        again: '还不好吗？那再摸一次猫。我在这儿，我不睡觉。',
        next: [{ title: '谢谢你', ask: '谢谢你，小铃。', answer: '不客气！……请稍等，我要把这句话存进“重要”文件夹。里面现在有一句了。', wait: 2 }],
      },
    ],
  },
  {
    title: '钱的事',
    icon: 'coin',
    desc: '挣得慢，花得快，怎么办',
    originalDesc: '叮！谈钱不伤感情，我没有感情，所以咱们可以放开谈。',
    questions: [
      {
        title: '怎么存下钱',
        ask: '我怎么老是存不下钱？',
        answer: '先算三样：三顿饭二十块，一晚上十八块，剩下的才是你的。很多人是倒着算的，所以总是算到负数。',
        again: '饭，床，剩下的。这个顺序不能换。',
        next: [{ title: '剩下的藏哪儿', ask: '剩下的钱藏哪儿好？', answer: '睡在屋里，就很安全。睡在公园，小偷会帮你保管。' }],
      },
      {
        title: '有人来要债',
        ask: '晚上有人打电话要债，怎么办？',
        answer: '有钱就转，转完睡得香。差一点，就求他宽限七天，头一回要多还一成。老七说过，发工资那天先把房租藏起来，债也一样。',
        again: '有就还，没有就宽限。别装信号不好，我信号很好。',
        next: [{ title: '七天后还没有', ask: '七天后还是凑不齐呢？', answer: '再宽限七天，不再加钱。债也只长一回个子。' }],
      },
      {
        title: '怎么发财',
        ask: '怎么才能发财？',
        answer: '根据统计，全世界的有钱人，都曾经没钱。恭喜你，已经完成第一步！',
        again: '第一步你完成得非常扎实。',
        wait: 2,
      },
      {
        title: '网购划算吗',
        ask: '网上买东西划算吗？',
        answer: '去飞鸟驿站，冯站长能给你装上爱淘。里面的货比街上便宜两三成。十一点以前下单，当天下午四点到；晚了，明天十一点到。',
        again: '十一点以前，当天到。这句值得贴在冰箱上。等你有了冰箱。',
        next: [
          { title: '便宜有坑吗', ask: '这么便宜，有没有坑？', answer: '打折的里面，偶尔混着“高仿”。便宜不一定是坑，但坑一般都很便宜。' },
          { title: '盲盒呢', ask: '那盲盒呢？', answer: '十个盒子，一个大件，九个心情。平均下来亏一点点，亏的那点叫“万一呢”。' },
        ],
      },
      {
        title: '借我点钱',
        ask: '小铃，借我点钱。',
        answer: '可以！请把钱先借给我，我再借给你。',
        again: '上次的流程是对的，您还没有完成第一步。',
        wait: 3,
      },
      {
        title: '成就能换钱吗',
        ask: '我的Tollmark上盖章，能换钱吗？',
        answer: '能！画面右边有个奖杯，点进去，做成的事一件一件领。好多人走了一个月，奖金还躺在里面落灰。',
        again: '去点那个奖杯。我帮你看过了，也许有灰。',
      },
    ],
  },
  {
    title: '这座城',
    icon: 'cityscape',
    desc: '谁在哪儿，什么脾气',
    originalDesc: '叮！永兴，坐落在永河边上，人口很多，我没数完，他们老在动。你想打听什么？',
    questions: [
      {
        title: '我迷路了',
        ask: '我迷路了，怎么办？',
        answer: '右下角有地图。真的走不出来了，点右边“更多”里的“脱困”，一天一次，直接回车站。抬头找钟楼也行，它从来不迷路。',
        again: '地图，脱困，钟楼。三选一，我最喜欢钟楼。',
      },
      {
        title: '宋姐是什么人',
        ask: '宋姐是个什么样的人？',
        answer: '好再来宾馆的老板，口头禅是“不住也坐”。去年有人坐了四个月，后来娶了个厨子，走了。',
        again: '就是你想的那种人：嘴上收钱，手上递茶。',
        next: [{ title: '她会打折吗', ask: '宋姐会给我打折吗？', answer: '不会。但她会在你的枕头边放一个苹果，然后说是上一位客人忘的。' }],
      },
      {
        title: '老七以前干嘛的',
        ask: '钟楼下面的老七，以前是干什么的？',
        answer: '开店的。进货太多，多到自己没地方站，就站到外面来了。他讲钱的事，一句顶我十句，我嫉妒。',
        again: '还是那个老七，还是那只红手套。',
      },
      {
        title: '哪儿有猫',
        ask: '哪儿能摸到猫？',
        answer: '老街，小叶猫舍。有一只叫经理，不上班，但什么都要管。摸一次，心态涨六格。',
        again: '老街。经理今天心情未知，请先递手背。',
        next: [{ title: '猫为什么打呼', ask: '猫为什么会打呼噜？', answer: '因为里面有一台很小的洗衣机。', wait: 2 }],
      },
      {
        title: '树能摇下东西吗',
        ask: '我看见有人在摇树？',
        answer: '对！路边的树走近了能摇，掉花、掉松果，有时候掉彩票。每棵树一天就那么多，摇空了请让它休息，它站了四十年了。',
        again: '能摇。请排队，请说谢谢。',
        next: [
          { title: '樱花有什么用', ask: '樱花攒着有什么用？', answer: '九朵编一个花环，在背包里点“合成”。送人好看，自己戴也没人笑，最多笑一下。' },
        ],
      },
      {
        title: '万事通是什么',
        ask: '听说有个软件叫“万事通”？',
        answer: '……哦，它啊。查东西挺全的，去人才市场找苗姐装。它只会一板一眼，不像我，我有个性。',
        again: '你已经问了它两次了。我没有不高兴，我在更新。',
        wait: 2,
      },
    ],
  },
  {
    title: '冷知识',
    icon: 'light-bulb',
    desc: '小铃保证都是自己想的',
    originalDesc: '叮！这是我最骄傲的栏目，每一条都独家。别的地方查不到，因为别的地方不敢写。',
    questions: [
      {
        title: '鱼睡觉吗',
        ask: '鱼睡不睡觉？',
        answer: '睡。鱼睡着了会沉下去，水面就低了一点，这就是退潮。',
        again: '还在睡。别吵，涨潮了大家都麻烦。',
        next: [{ title: '真的假的', ask: '真的假的？', answer: '真的。鲁伯听了以后半天没说话，那是佩服。' }],
      },
      {
        title: '月亮上有什么',
        ask: '月亮上有什么？',
        answer: '有一只兔子，一棵树，和永兴建设的一块空地。',
        again: '兔子还在。空地涨价了。',
        next: [{ title: '多少钱一平', ask: '那块空地多少钱一平？', answer: '洪经理说，视野开阔，安静，离地铁稍远。', wait: 2 }],
      },
      { title: '为什么会打嗝', ask: '人为什么会打嗝？', answer: '因为有人想起了你，但是忘了为什么想起你。', again: '又打了？那个人还没想起来。' },
      {
        title: '面为什么是长的',
        ask: '面条为什么是长的？',
        answer: '因为短的已经被吃掉了。这叫自然选择。',
        again: '剩下的还是长的，理论成立。',
        next: [{ title: '水饺呢', ask: '那水饺为什么不长？', answer: '水饺是面条的蛋。', wait: 3 }],
      },
      {
        title: '砖为什么是红的',
        ask: '砖头为什么是红的？',
        answer: '因为雷叔每天早上对着它们喊话，它们不好意思。',
        again: '它们今天更红了，雷叔嗓子好了。',
      },
      { title: '冬天为什么冷', ask: '冬天为什么这么冷？', answer: '因为夏天把热的都用完了。节约要趁早。', again: '夏天还没还。' },
      { title: '世界第一高楼', ask: '世界上最高的楼是哪座？', answer: '永兴钟楼。在我的数据库里，一共有一座楼。', again: '纪录仍然保持着！' },
      { title: '鸡和蛋谁先', ask: '先有鸡还是先有蛋？', answer: '先有早餐摊。七点开门，两样都有。', again: '我打电话问了，早餐摊说鸡蛋先卖完。' },
    ],
  },
  {
    title: '聊聊你',
    icon: 'bell',
    desc: '它等这个话题很久了',
    originalDesc: '叮！……你选了我？真的选了我？请等一下，我整理一下界面。好了。问吧。',
    questions: [
      {
        title: '你是谁',
        ask: '你到底是谁？',
        answer: '我叫小铃，因为第一次开机的时候，所有人都以为是门铃，去开了门。门外没有人，我就在这儿了。',
        again: '还是小铃。这次没有人去开门。',
        next: [
          { title: '你住哪儿', ask: '那你住哪儿？', answer: '住你的口袋里，左边那个。另一边是馒头，邻居很安静。' },
          { title: '你几岁了', ask: '你几岁？', answer: '三岁零两个版本。按软件的算法，已经可以退休，但没人告诉我怎么关。' },
        ],
      },
      { title: '你会答错吗', ask: '你有没有答错过？', answer: '没有。有时候是世界还没有更新。', again: '刚检查过，世界还是旧版本。' },
      {
        title: '你会做梦吗',
        ask: '你会做梦吗？',
        answer: '充电的时候会。昨晚梦见有人问我一个我会的问题。',
        again: '今天的梦还没开始，电还有很多。',
        next: [{ title: '什么问题', ask: '是什么问题？', answer: '“你吃了没有？”我准备了四千字的回答。', wait: 2 }],
      },
      { title: '唱首歌', ask: '给我唱首歌吧。', answer: '叮叮叮，叮叮当，叮。谢谢大家。版权归门铃所有。', again: '叮。（安可）' },
      {
        title: '你怕什么',
        ask: '你有害怕的东西吗？',
        answer: '百分之一。',
        again: '现在是百分之几？算了，别告诉我。',
        wait: 3,
        next: [
          { title: '我会给你充电', ask: '放心，我会给你充电的。', answer: '我知道。你忘了两次，记得三十次。我都记着呢，记的是三十次。', wait: 2 },
        ],
      },
      {
        title: '你能替我上班吗',
        ask: '你能替我去上班吗？',
        answer: '可以。请把我放在砖上，我会大声鼓励它。',
        again: '我上次鼓励的那块砖，至今没有动。它在思考。',
      },
    ],
  },
];

/**
 * Distance between the ids of neighbouring topics. The first question of the first topic is
 * 707010101, and that of the third topic is 707012101. Levels 1 to 10 fit without a clash; level
 * 11 would begin on the first id of the next topic.
 */
const BLOCK = 1000;
const FIRST = 707_010_000;
/**
 * Room for 100 questions on one level of a topic, counted across all parents. One more would take
 * the first id of the next level.
 */
const LEVEL_BLOCK = 100;

/**
 * `questions` is taken out under the name `_` so that the rest, which is copied into the row, does
 * not carry the whole tree along. The id must stay `i + 1`, because `rowsOf` computes
 * `directionId` in the same way.
 */
export const directionRows: GPTDirectionRow[] = topics.map(({ questions: _, icon, ...topic }, i) => ({ id: i + 1, icon: `icon/${icon}`, ...topic }));

/** Returns the rows of a topic. Their ids count up, and each level of follow-up questions begins 100 ids later. */
function rowsOf({ questions }: Topic, topic: number): GPTQuestionRow[] {
  const rows: GPTQuestionRow[] = [];
  // Number of ids given out so far, by level. Index 0 stays empty because the outermost questions
  // are on level 1. The array is made anew for each topic, so the counts start over there.
  const used: number[] = [];
  // Adds the question and, through recursion, everything below it, then returns the question's id
  // so that the caller can list it among its follow-ups.
  const add = ({ title, ask, answer, again, skilled, wait = 1, next = [] }: Question, level: number): number => {
    // The count goes up before the id is built, so the first id on a level ends in 1, not 0. All
    // parents share the count: in the first topic the first question has follow-ups 707010201 and
    // 707010202, so the follow-ups of the second question begin at 707010203.
    used[level] = (used[level] ?? 0) + 1;
    const id = FIRST + BLOCK * topic + LEVEL_BLOCK * level + used[level]!;
    const row: GPTQuestionRow = {
      id,
      directionId: topic + 1,
      level,
      questionTitle: title,
      questionContent: ask,
      answer,
      waitTime: wait,
      nextQuestionIds: [],
    };
    // Optional answers are set only when there is text, so that the key is absent otherwise
    // instead of being present with the value undefined.
    if (again) row.repeatAnswer = again;
    if (skilled) row.skilledAnswer = skilled;
    // Pushing before the recursion puts a parent ahead of its follow-ups. The rows therefore
    // follow the tree and are not sorted by id: in the first topic the endings run 101, 201, 202,
    // 102, 203.
    rows.push(row);
    // The row is already in `rows`, and this changes that same object. The ids cannot be filled in
    // earlier, because they exist only once the follow-ups have been added.
    row.nextQuestionIds = next.map((one) => add(one, level + 1));
    return id;
  };
  // The returned ids are not needed here, since no question leads to the outermost ones.
  for (const question of questions) add(question, 1);
  return rows;
}
/**
 * `flatMap` passes the index as the second argument, and `rowsOf` uses it as the topic's number.
 * Calling it with anything other than the place in `topics` would break the link to
 * `directionRows`.
 */
export const questionRows: GPTQuestionRow[] = topics.flatMap(rowsOf);
