import { rows } from '@/cfg';
import { offer } from '../../goods/offers';
import { story } from '../../goods/talk';

/** Stories of the way into town and of the first evening. */
/** Ways in which the brother gets away from school, six for each part of the day: before the bell, between two lessons, at noon, in the afternoon. */
const away = [
  [
    '离打铃还有一会儿。小满从学校门口跑了过来，说他就拐一下。',
    '校门口还在点名。小满跑过来，说他听见自己的名字就回去，他在最后一个。',
    '第一节课还没上。小满一只手拎着书包，一只手拎着鞋，跑过来了。',
    '早读还没开始。小满跑过来，嘴里念着课文，说这样两边都不耽误。',
    '今天小满值日，扫帚还在手里。他说从校门口扫到这儿，地是连着的。',
    '学校的钟慢五分钟。小满跑过来了，说那五分钟不花也是浪费。',
  ],
  [
    '大课间。小满从学校一路跑来，书包没背，说只有二十分钟。',
    '大课间。小满跑过来，手里还捏着半截粉笔，说是替黑板拿着。',
    '大课间。别人在踢毽子，小满踢着一颗石子，一路踢到了这儿。',
    '大课间捉迷藏，轮到小满藏。他藏得比谁都远。',
    '大课间。文老师让人去打水，小满端着一只空盆跑来了，说水房人多。',
    '大课间。小满一路单脚跳过来，说他跟人打了赌，赌注是一块橡皮。',
  ],
  [
    '学校放饭了。小满端着饭盒跑过来，嘴里还有半口。',
    '学校放饭了。小满抱着饭盒跑过来，里头那个鸡蛋一路都在敲门。',
    '午休。文老师睡着了，小满没睡着，就醒到这儿来了。',
    '午饭吃完了。小满揣着半个馒头跑过来，说是路上吃的，路太短，没用上。',
    '午休。小满的书包趴在课桌上替他睡着，他自己跑到这儿来了。',
    '中午。学校的狗把小满送到半路，回去了。小满说它下午有课。',
  ],
  [
    '体育课，文老师让跑两圈。小满跑到了这儿，说这算第二圈。',
    '自然课，文老师让每人找一片叶子。小满找得有点远。',
    '图画课，画一个你喜欢的人。小满说他要画的那个，在这儿。',
    '音乐课，唱得响的可以先出去玩。小满唱得很响，一路唱到了这儿。',
    '劳动课，每人拔十棵草。小满说学校的草拔完了，他出来找找。',
    '最后一节改成自习。小满自己学了一会儿，学会了走后门。',
  ],
] as const;

export default rows('story_db', 'common', [
  // The son, alone in the van with everybody's luggage.
  ...story(37_001, [
    [null, '早上六点。一辆小面包车，七个座位，十一个人，一只鸡。'],
    [
      'driver/smile',
      '小伙子，把包抱紧。不是怕丢，是怕它自己下车。……想找什么活？',
      [
        ['什么活都行', '什么活都行，我力气大！'],
        ['管饭就行', '管饭就行，我吃得少。'],
      ],
    ],
    ['driver', '这话我每天听七遍。后来他们都找着活了，也都吃得不少。'],
    ['>sad', '窗外的田往后退。十月的那场泥石流，把家里的房子和地都埋了。爸爸的腿，也还在那一天里。'],
    ['>sad', '妈妈往我口袋里塞了个信封。五十块，数了三遍，每一遍都是五十。'],
    ['role/sad', '（先还老乡九百。后头还有药钱、挖土的钱、手术……七笔，两万一千四。）'],
    ['driver', '过了前头那块牌子，你就不是村里人了，是打工人。下车领张卡，人人都有，不花钱。'],
  ]),

  // The sister and her brother, in the last van of the day.
  ...story(30_000_200, [
    [null, '晚上八点差一刻，末班的小面包车。最后一排，挤着一大一小两个人。'],
    ['brother/sad>smile', '姐，婶婶会不会反悔？'],
    [
      'role/smile',
      '不会。她什么话都说两遍。等她说到第二遍，我们早下车了。',
      [
        ['别怕', '别怕，姐上礼拜就满十八了，说话算数。', undefined, undefined, { by: 'brother', words: '说话算数？那我记下来。' }],
        ['睡一会儿', '睡一会儿，到了姐叫你。', undefined, undefined, { by: 'brother', words: '你说叫我的。我先记下来，再睡。' }],
      ],
    ],
    [null, '小满翻开本子。封面写着：姐姐答应我的事。这是第十九条。'],
    ['>sad', '口袋里有九十块，是妈妈留下的发卡换的。发卡很好看，九十块也很好看。'],
    ['brother/wow', '姐，那边有好多灯。那么多灯，一个月电费得多少啊？'],
    ['role/happy', '记下来，以后我们也有一盏。'],
  ]),

  // The sister's first night without a booked bed: 宋姐 takes her and her brother in at the hotel.
  ...story(30_000_220, [
    ['@streetAtNight', '街上的店一家一家关了门。只有“好再来宾馆”的招牌还亮着，“再”字不太亮。'],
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
    ['song/happy', '刚定的。上楼，靠窗那两张床，热水烧好了。明天早上七点，街上有的是活。'],
    ['brother/happy', '姐，第二十条不用你答应了，宋姐已经给了。'],
  ]),

  // The sister's first night if she has booked the bed herself.
  ...story(30_000_230, [
    [null, '楼上走廊。小满穿着你的旧鞋，大两号，走一步响两声，像后面还跟着一个人。'],
    ['song/smile', '我听着是三个人。……两个？门给你们留着。枕头我多放了一个，小的那个归小的。'],
    [
      'brother/happy',
      '姐，第二十条是“我们也有一盏灯”。走廊那盏，算不算？',
      [
        ['算', '算，今晚归我们。'],
        ['先不算', '先不算，那盏是借的。'],
      ],
    ],
    ['song', '灯算你们的，电费算我的。明天早上七点，街上有的是活。'],
    ['brother/smile', '那我先打半个勾。'],
  ]),

  // The brother comes running, and later with half a bun.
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

  // Shown before a talk with the brother during school hours: how he got away from school.
  ...away.flatMap((ways, when) => ways.flatMap((line, i) => story(30_000_420 + 10 * i + when, [[null, line]]))),
]);
