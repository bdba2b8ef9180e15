/*
 * Connects the festival with the people and places where the player meets it. Offers are options
 * with a condition and effects, filed under a key; talk hands them out by that key, together with
 * the lines spoken there. Moments add lines that depend on a condition, and passing holds short
 * remarks for the three stallkeepers.
 */
import { stalls } from '#content/goods/anniversary/stalls';
import { person } from '#content/goods/answering';
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

/**
 * Each entry pairs the name shown with the tag of the character. The same tags come back in
 * answers, talk and passing, so change them together.
 */
const speakers = {
  yu: ['余叔', 'NPCFishPark'],
  mi: ['蜜姨', 'NPCSnackPark'],
  luo: ['老罗', 'NPCTreasurePark'],
} as const;

/**
 * Names and ids are matched by position alone: an id added in the middle needs its name at the
 * same place.
 */
const [OFFICE, YU, MI, LUO, CARDS, GOMOKU, CHESS] = [112, 52, 53, 54, 1047, 1048, 1071];
/**
 * The foods sold by the snack helper, which puts one number into both the label and the effect.
 * MELON with 3 gives 西瓜（3券） and passes 3 tickets on, so the two cannot disagree.
 */
const [BUN, CANDY, MELON, POP] = [104001002, 104001201, 104001709, 104001503];
/**
 * Shared by the snacks, the ticket games, the fishing and most of the moments. The festival page,
 * the dinner and the balloons have conditions of their own.
 */
const ON = 'ANNIVERSARY==1';

/** An option that sells food for work tickets, no dearer than in the street. */
const snack = (id: number, name: string, itemId: number, tickets: number) => ({
  id,
  name: `${name}（${tickets}券）`,
  Condition: ON,
  effects: [{ do: 'act' as const, verb: 'anniversary.snack' as const, itemId, tickets }],
});

/**
 * An offer shows up at a place only through its key in talk, so renaming a key means changing
 * both. The three games take their ids from stalls instead of writing them out. Where talk has an
 * empty list of lines, as for OFFICE, the words come from moments; LUO has lines but no offers.
 */
export default wayIn({
  answers: [person(YU, 'NPCFishPark', '余叔'), person(MI, 'NPCSnackPark', '蜜姨'), person(LUO, 'NPCTreasurePark', '老罗')],
  speakers,
  offers: {
    anniversary: {
      id: 529_021_020,
      name: '永兴节',
      Condition: 'ANNIVERSARYPAGE==1',
      does: ['MSG_ANNIVERSARY_ROLL'],
      effects: [opens('vAnniversaryActivityDialog')],
    },
    anniversaryDinner: {
      id: 529_021_030,
      name: '去公园坐席',
      Condition: 'ANNIVERSARYDINNER==1',
      effects: [opens('vAnniversaryDinnerDialog')],
    },
    balloons: {
      id: 529_031_010,
      name: '打气球',
      Condition: 'BALLOONDAY>0',
      effects: [{ do: 'act', verb: 'balloons.look' }],
    },
    ticketCards: {
      id: stalls.rewardDoudizhu,
      name: '赢张永兴节券',
      Condition: ON,
      once: 'day',
      bUntilWon: true,
      does: ['MSG_GOT_ITEM'],
      effects: [{ ...opens('vDouDiZhuHopelessDialog', { bAnniversary: true }), check: { verb: 'cards.sit' } }],
    },
    ticketGomoku: {
      id: stalls.rewardGobang,
      name: '下一盘，赢券',
      Condition: ON,
      once: 'day',
      bUntilWon: true,
      effects: [opens('vChessDialog', { bAnniversary: true })],
    },
    ticketChess: {
      id: stalls.rewardChess,
      name: '摆一盘，赢券',
      Condition: ON,
      once: 'day',
      bUntilWon: true,
      effects: [opens('vChineseChessDialog', { bAnniversary: true })],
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
});
