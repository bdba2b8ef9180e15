import { rows } from '@/cfg';
import { offer } from '../../goods/offers';
import { story } from '../../goods/talk';

/** What is told on the road into town, and on the first evening. */
/** How he gets away from school, three ways for each time: before the bell, between two lessons, at noon, in the afternoon. */
const away = [
  [
    '离打铃还有一会儿。小满从学校门口跑了过来，说他就拐一下。',
    '校门口还在点名。小满跑过来，说他听见自己的名字就回去，他在最后一个。',
    '第一节课还没上。小满一只手拎着书包，一只手拎着鞋，跑过来了。',
  ],
  [
    '大课间。小满从学校一路跑来，书包没背，说只有二十分钟。',
    '大课间。小满跑过来，手里还捏着半截粉笔，说是替黑板拿着。',
    '大课间。别人在踢毽子，小满踢着一颗石子，一路踢到了这儿。',
  ],
  [
    '学校放饭了。小满端着饭盒跑过来，嘴里还有半口。',
    '学校放饭了。小满抱着饭盒跑过来，里头那个鸡蛋一路都在敲门。',
    '午休。文老师睡着了，小满没睡着，就醒到这儿来了。',
  ],
  [
    '体育课，文老师让跑两圈。小满跑到了这儿，说这算第二圈。',
    '自然课，文老师让每人找一片叶子。小满找得有点远。',
    '图画课，画一个你喜欢的人。小满说他要画的那个，在这儿。',
  ],
] as const;

export default rows('story_db', 'common', [
  // The son, alone in the van with everybody's luggage.
  ...story(37_001, [
    [null, '早上六点。一辆小面包车，七个座位，十一个人，一只鸡。'],
    ['driver', '小伙子，第一次去永兴？把包抱紧。不是怕丢，是怕它自己下车。'],
    [
      'role/smile',
      '叔，永兴好找活吗？',
      [
        ['我力气大', '我力气大，什么都能干！'],
        ['我吃得少', '我吃得少，给口饭就行。'],
      ],
    ],
    ['driver', '这话我每天听七遍。后来他们都找着活了，也都吃得不少。'],
    ['>sad', '窗外的田往后退。十月的那场泥石流，把家里的房子和地都埋了。爸爸的腿，也还在那一天里。'],
    ['>sad', '妈妈往我口袋里塞了个信封。五十块，数了三遍，每一遍都是五十。'],
    ['role/sad', '（车费、药钱、挖土的钱、手术……两万一千三。先从五十块开始还。）'],
    ['driver', '看见前头那块牌子没？过了牌子，你就不是村里人了。'],
    ['role/talk', '那是什么人？'],
    ['driver', '打工人。下车记得领张卡，人人都有，不花钱。'],
  ]),

  // The sister and her brother, in the last van of the day.
  ...story(30_000_200, [
    [null, '晚上八点差一刻，末班的小面包车。最后一排，挤着一大一小两个人。'],
    ['brother/sad>smile', '姐，婶婶会不会反悔？'],
    [
      'role/smile',
      '不会。她放人也放了两遍，反悔得再说两遍。',
      [
        ['别怕', '别怕，姐上礼拜就满十八了，说话算数。'],
        ['睡一会儿', '睡一会儿，到了姐叫你。'],
      ],
    ],
    ['brother/smile', '说好了？那我记下来。'],
    [null, '小满翻开本子。第一页写着：姐姐答应我的事。已经写到第十九条了。'],
    ['>sad', '口袋里有九十块，是妈妈留下的发卡换的。发卡很好看，九十块也很好看。'],
    ['brother/wow', '姐，那边有好多灯。那么多灯，一个月电费得多少啊？'],
    ['role/happy', '记下来，以后我们也有一盏。'],
  ]),

  // Her first night: somebody has already decided that the two of them will not sleep outside.
  ...story(30_000_220, [
    [null, '街上的店一家一家关了门。只有“好再来宾馆”的招牌还亮着，“再”字不太亮。'],
    ['song/talk>sad', '站门口看招牌的，十个有九个没带够钱。剩下那个是来修灯的。'],
    [
      'role/sad',
      '老板，我身上没多少钱……',
      [
        ['只要一张床', '我们俩挤一张床就行，他占得少。', 30_000_223, offer('firstNight')],
        ['先付一半', '先付一半行吗？明天我就去找活。', 30_000_223, offer('firstNight')],
      ],
    ],
    ['brother/talk', '我可以睡在本子上。'],
    ['song/smile', '本子留着记账。新来的头一晚不收钱，这是规矩。'],
    ['role/wow', '还有这种规矩？'],
    ['song/happy', '刚定的。上楼右手第二间，热水烧好了。明天早上七点，街上有的是活。'],
    ['brother/happy', '姐，第二十条不用你答应了，宋姐已经给了。'],
  ]),

  // The same night, when she has booked the bed herself.
  ...story(30_000_230, [
    [null, '街上的店一家一家关了门。“好再来宾馆”的门开着一条缝，缝里有灯，灯下有人嗑瓜子。'],
    ['song/smile', '回来了？右手第二间。枕头我多放了一个，小的那个归小的。'],
    [
      'brother/happy',
      '姐，第二十条是“我们也有一盏灯”。床头那盏，算不算？',
      [
        ['算', '算，今晚归我们。'],
        ['先不算', '先不算，那盏是借的。'],
      ],
    ],
    ['song', '灯算你们的，电费算我的。明天早上七点，街上有的是活。'],
    ['brother/smile', '那我先打半个勾。'],
  ]),

  // Her brother comes running, and later with half a bun.
  ...story(30_000_400, [
    [
      'brother/smile',
      '姐！我把这条街的狗都认识了。现在干什么？',
      [
        ['跟我走', '走，跟紧点，别又去数电线杆。', 0, offer('brotherFollow')],
        ['自己去玩', '去玩吧，别跑远，看得见我就行。', 0, offer('brotherPlay')],
      ],
    ],
  ]),
  ...story(30_000_410, [
    ['brother/talk>shy', '姐，你的肚子刚才说话了。'],
    ['brother/shy>sad', '给，馒头。我中午没吃完……是特意没吃完的。'],
    [
      'role/happy',
      '……一人一半。',
      [
        ['一起走', '走，吃着走。', 0, offer('brotherFollow')],
        ['去玩吧', '吃完再跑，别噎着。', 0, offer('brotherPlay')],
      ],
    ],
  ]),

  // Where he has a word to say on a school day.
  ...away.flatMap((ways, when) => ways.flatMap((line, i) => story(30_000_420 + 10 * i + when, [[null, line]]))),
]);
