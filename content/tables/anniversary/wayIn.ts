import { album, cueCard, litter, oneChair, TALKS, television, televisionBegins, tryIt } from '#content/goods/anniversary/series';
import { balloonCalls, balloonTalks, balloonWishes, SLINGSHOT_TALK, slingshot } from '#content/goods/anniversary/wishes';
import { person } from '#content/goods/answering';
import { asked, tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const speakers = {
  yu: ['余叔', 'NPCFishPark'],
  mi: ['蜜姨', 'NPCSnackPark'],
  luo: ['老罗', 'NPCTreasurePark'],
} as const;
const story = tellWith({ director: ['方主任', 'Director'], leader: ['领操的奶奶', 'ParkLeader'], ...speakers });

const [OFFICE, YU, MI, LUO, CARDS, GOMOKU, CHESS] = [112, 52, 53, 54, 1047, 1048, 1071];
const [BUN, CANDY, MELON, POP] = [104001002, 104001201, 104001709, 104001503];
const SEE_TV = 529_021_010;
const ON = 'ANNIVERSARY==1';

/** Something to eat for a work ticket or two: no dearer than in the street. */
const snack = (id: number, name: string, itemId: number, tickets: number) => ({
  id,
  name: `${name}（${tickets}券）`,
  Condition: ON,
  effects: [{ do: 'act' as const, verb: 'anniversary.snack' as const, itemId, tickets }],
});

export default wayIn({
  answers: [person(YU, 'NPCFishPark', '余叔'), person(MI, 'NPCSnackPark', '蜜姨'), person(LUO, 'NPCTreasurePark', '老罗')],
  speakers,
  offers: {
    anniversary: {
      id: 529_021_020,
      name: '永兴节',
      Condition: 'ANNIVERSARYPAGE==1',
      effects: [{ do: 'open', view: 'vAnniversaryActivityDialog' }],
    },
    anniversaryDinner: {
      id: 529_021_030,
      name: '去公园坐席',
      Condition: 'ANNIVERSARYDINNER==1',
      effects: [{ do: 'open', view: 'vAnniversaryDinnerDialog' }],
    },
    balloons: {
      id: 529_031_010,
      name: '打气球',
      Condition: 'BALLOONDAY>0',
      effects: [{ do: 'act', verb: 'balloons.look' }],
    },
    ticketCards: {
      id: 529_021_040,
      name: '赢张永兴节券',
      Condition: ON,
      once: 'day',
      effects: [{ do: 'open', view: 'vDouDiZhuHopelessDialog', context: { bAnniversary: true }, check: { verb: 'cards.sit' } }],
    },
    ticketGomoku: {
      id: 529_021_050,
      name: '下一盘，赢券',
      Condition: ON,
      once: 'day',
      effects: [{ do: 'open', view: 'vChessDialog', context: { bAnniversary: true } }],
    },
    ticketChess: {
      id: 529_021_060,
      name: '摆一盘，赢券',
      Condition: ON,
      once: 'day',
      effects: [{ do: 'open', view: 'vChineseChessDialog', context: { bAnniversary: true } }],
    },
    ticketFish: { id: 529_021_070, name: '限时钓鱼', Condition: ON, once: 'day', effects: [{ do: 'act', verb: 'anniversary.fish' }] },
    ticketBun: snack(529_021_080, '肉包', BUN, 1),
    ticketCandy: snack(529_021_090, '糖人', CANDY, 1),
    ticketPop: snack(529_021_100, '汽水', POP, 1),
    ticketMelon: snack(529_021_110, '西瓜', MELON, 3),
  },
  talk: [
    [OFFICE, '', [], ['anniversary', 'anniversaryDinner', 'balloons']],
    [YU, 'NPCFishPark', ['嘘……鱼在听。', '我不吆喝。我一吆喝，这一池子就都知道今天过节了。'], ['ticketFish']],
    [
      MI,
      'NPCSnackPark',
      ['/happy 出过力的才来我这儿吃。你看你，券上都是汗，我爱收。', '吃完这个别走，那个也尝尝。那个也是。'],
      ['ticketBun', 'ticketCandy', 'ticketPop', 'ticketMelon'],
    ],
    [LUO, 'NPCTreasurePark', ['我挖了一辈子，最值钱的是这顶帽子。它是买的。', '公园底下有东西。我铲子都准备好了，方主任把草地也准备好了，不让挖。']],
    [CARDS, '', [], ['ticketCards']],
    [GOMOKU, '', [], ['ticketGomoku']],
    [CHESS, '', [], ['ticketChess']],
  ],
  moments: [
    [OFFICE, ON, '（电视前面摆了二十张凳子，坐了四十个人。）'],
    [OFFICE, 'ANNIVERSARYDINNER==1', '（方主任的本子摊在桌上：“人齐了，就差你。”后面画了把椅子。）'],
    [CARDS, ON, '/angry 过节！赢了给券！……别赢那么快，我数券慢。'],
    [GOMOKU, ON, '/shy 券是我自己画的号，从一号开始。您先请。'],
    [CHESS, ON, '赢了给十张。悔一步，扣你一张……算了，过节。'],
  ],
  passing: {
    NPCFishPark: ['小点声，小点声。', '它刚才看了我一眼。'],
    NPCSnackPark: ['尝一个！不好吃再尝一个！', '瘦了，先坐下。'],
    NPCTreasurePark: ['这底下，空的。', '我就挖一铲子……'],
  },
  asksHim: [televisionBegins(8), ...balloonCalls],
  asksHer: [televisionBegins(8)],
  series: [television, tryIt, litter, album, cueCard, oneChair, slingshot, ...balloonWishes],
  options: [{ id: SEE_TV, name: '坐下看电视', effects: [{ do: 'open', view: 'vTvDialog', context: { groupId: 1 } }] }],
  stories: [
    ...story(TALKS.television, [
      ['director/happy', '来了！给你留了个座，第一排。小贾坐了三回，我赶了三回。'],
      ['role/wow', '电视里怎么会说到我？'],
      ['director/smile', '今年的永兴节，谢的是外头来的人。我拿本子一个一个记，谁搬过砖，谁送过饭，谁半夜扶过垃圾桶。'],
      ['role/shy', '垃圾桶那回……是我撞倒的。'],
      ['director/talk', '扶起来了就算。嘘，开始了。', [['坐下看', '（你坐下了。后面四十个人往左边挪了挪，好看见你的后脑勺。）', undefined, SEE_TV]]],
    ]),
    ...balloonTalks,
    ...story(SLINGSHOT_TALK, [
      ['director/tired', '二百只气球，二百份礼物。我亲手拴的，拴在了另外二百只气球上。'],
      ['role/wow', '那不是一起飞了？'],
      ['director/talk', '记下来了，明年拴石头。……给，弹弓。瞄气球，别瞄邱师傅。'],
      [
        'director/smile',
        '弹珠干完活就有。打中了不算完，它后头要是还有一只，一颗弹珠能响两回。',
        [
          asked('红的在冲我笑', '那只有引线。它边上的都得跟着响，你挑个热闹的时候打。'),
          asked('黑的那只呢', '抱着仙人掌。别打，它有脾气，你有医药费。'),
        ],
      ],
    ]),
    ...story(TALKS.lost, [
      ['leader/smile', '这根筷子，是唐老爹的。他边吃边比划，比划完找不着了，就拿糖人夹菜。'],
      ['role/happy', '那半只风筝呢？'],
      ['leader/talk', '两个孩子抢，一人一半。明早他们会各拿半只来，谁也飞不起来，就和好了。别替他们粘。'],
      ['role/talk', '手套怎么还在招手？'],
      ['leader/smile', '那是我挂的。天黑了，总得有个人送送大家。'],
    ]),
    ...story(TALKS.picture, [
      ['su/talk', '全镇二百一十四个人，照片二百一十三张。靠近一点，你看，每张合影都有，每张都少一个。'],
      ['role/talk', '少谁？'],
      [
        'su/smile',
        '拍照的那个。每回一喊“谁来按一下”，就是你跑过去。',
        [
          asked('我拍得挺好的。', '是挺好。就是手指头张张都在角上。我把十一根手指头拼了拼，还是看不出你长什么样。'),
          asked('我不上相。', '我拍过不上相的。没拍过不在相里的。'),
        ],
      ],
      [null, '她没让你站好，也没数三二一。等你转头去找自己的包，咔嚓。'],
      ['su/happy', '就这张。你在找东西，别人都是这么认识你的。'],
    ]),
    ...story(TALKS.below, [
      ['lei/angry', '催什么催！写字不是搬砖！搬砖有数！'],
      ['role/smile', '您写到第几个字了？'],
      ['lei/shy', '……第四个。前三天写的都太好听，不像我说的，撕了。'],
      [null, '他把纸往你手里一塞，转身去骂一堆沙子。纸上写着：“干活的。来了。”'],
      ['role/happy', '就这个？'],
      ['lei/talk', '前头三个字是我夸你。后头两个字……是我等了半天，你来了。'],
    ]),
    ...story(TALKS.card, [
      ['xiaoye/sad', '他的词都在卡上。卡飞了，他就只剩“接下来”。'],
      ['role/wow', '四分钟，没有人说话？'],
      ['xiaoye/smile', '观众来信说，那四分钟最好看。有人给他织了条围巾，怕他站着冷。'],
      ['xiaoye/talk', '风往包子摊去了。你帮我问问……小声点问，袁嫂以为那是她的菜单。'],
    ]),
    ...story(TALKS.buns, [
      ['yuan/happy', '有字！怎么没字！这纸可灵了，垫上它，包子个个不破！'],
      [null, '第三笼底下，油浸透的卡片上写着：“接下来，请大家休息，你们今年辛苦了。”'],
      ['role/shy', '……这是电视台葱葱的下一句。'],
      ['yuan/wow', '哎呀！那他站那儿四分钟，是让我们休息啊？我真歇了！我就说那天腰不疼！'],
      ['yuan/smile', '卡你拿走。这笼也拿走，给他。站四分钟，饿的。'],
    ]),
    ...story(TALKS.chair, [
      ['director/tired', '数了三遍。桌子没错，名字没错，椅子多一把。我又把自己数了一遍，也没多。'],
      ['role/talk', '搬走一把不就行了？'],
      ['director/talk', '搬过。早上又在那儿了，擦得比别的都亮。'],
      ['director/smile', '腿上有字，“好再来 13”。我不敢问。宋姐那儿没有十三号房，有十三号我就得去查消防。'],
    ]),
    ...story(TALKS.whose, [
      ['song/smile', '我的。每年都搬。方主任搬走一回，我搬回来一回，今年手劲见长。'],
      ['role/talk', '给谁坐的？'],
      [
        'song/talk',
        '末班车八点四十到。总有人今天才来，提着一个包，站在路灯底下，听见这边热闹，不好意思过来。',
        [asked('我来那天也是。', '我记得。你在门口站了半根烟的工夫，你又不抽烟。'), asked('要是没人来呢？', '那就放包。包也累了一天。')],
      ],
      ['song/smile', '有把椅子空着，人就知道，不是走错了。'],
    ]),
  ],
});
