/*
 * Sets up the jade shop as a place to talk and tells the storyline that leads the player into it.
 * The shop offers buying, cutting and selling, each under its own condition. The storyline starts
 * with a talk whose option gives the player a stone, goes on through deeds counted by messages,
 * and ends with a talk that gives another stone. Each step that is a talk points to the first id
 * of one of the stories at the bottom, so ids, steps and stories have to be changed together.
 */
import { opens } from '#content/goods/opens';
import { asks, BRANCH, series, talkAt } from '#content/goods/series/series';
import { PRESENT, rawStones } from '#content/goods/stones';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/** Id of the shop among the places where the player can talk. */
const SHOP = 152;
/**
 * Where the steps lead the player. `talkAt` takes it for the talks, and the steps with a deed name
 * it as `receiveTaskPathPointId`.
 */
const PLACE = 'BuildingStoneShop';
/**
 * Numbers of the two men for `moments`. The stories name the same speakers as `ge` and `bai`, so a
 * change here doesn't reach them.
 */
const [GE, BAI] = [47, 23];
/**
 * First and last step of the storyline. `FIRST` is also what `asks` gets for both him and her, so
 * the invitation and the step can't point to different ids.
 */
const [FIRST, LAST] = [227_001_010, 227_001_050];
/**
 * Ids at which the stories start. Their numbers don't follow the order of play: `ASKED` opens the
 * storyline, `SHOWN` and `SOLD` belong to the jade in the middle, and `SAID` comes with the last
 * step.
 */
const [ASKED, SAID, SHOWN, SOLD] = [327_001_010, 327_001_050, 327_001_080, 327_001_110];
/** Offer with which the player takes the stone as a present, and goes to the saw. */
const TAKES = 527_001_040;
/** Snacks that the spectators share. */
const [SUGAR, POPCORN, SKEWER] = [104_001_201, 104_001_202, 104_001_204];
/** The shop opens on day 15 even for a player who hasn't played its story. */
const OPEN = 'DAY>14';

/**
 * `takePresent` isn't among the offers of the shop: the first step runs it through
 * `executeOptionId`, so the stone is tied to that talk. Cutting and selling ask only for a stone
 * or a jade and not for the day, so a player with the present can cut it before day 15. The steps
 * about keeping and having sold the jade end on opposite conditions: with one jade in the bag
 * `JADES>0` ends the second, with none `JADES==0` ends the first. The last reward is taken by
 * position, so a stone put before index 13 of `rawStones` changes it.
 */
export default wayIn({
  offers: {
    pickStones: { id: 527_001_010, name: '挑原石', Condition: OPEN, effects: [opens('vBuyStoneInShopDialog')] },
    cutStones: {
      id: 527_001_020,
      name: '切石头',
      Condition: 'RAWSTONES>0',
      does: ['MSG_GAMBLE_STONE_CUT_JADE'],
      effects: [opens('vGambleStoneCutDialog')],
    },
    sellJade: { id: 527_001_030, name: '卖翡翠', Condition: 'JADES>0', effects: [opens('vGambleStoneJadeSellDialog')] },
    takePresent: {
      id: TAKES,
      name: '上场',
      effects: [{ do: 'items', list: [[PRESENT, 1]], silent: true }, opens('vGambleStoneCutDialog')],
    },
  },
  talk: [[SHOP, '', [], ['pickStones', 'cutStones', 'sellJade']]],
  moments: [
    [SHOP, 'DAY<15', '还在上架。石头慢，我也慢，过几天来。'],
    [SHOP, OPEN, '/smile 看皮，别看个头。个头大的，只是搬起来累。'],
    [SHOP, OPEN, '/talk 手电在台子上，自己照。照完别问我，我也想知道。'],
    [SHOP, 'RAWSTONES>0', '/happy 揣着石头来的？切石机空着，解说席满着。'],
    [SHOP, 'JADES>0', '/talk 绿的放灯下。一口价。……两口也行。'],
    [GE, 'RAWSTONES>0', '/wow 你包里有货！别在这儿切，没有话筒！'],
    [BAI, 'RAWSTONES>0', '这块石头，依老夫看……'],
    [GE, 'JADES>0', '/happy 开出来了？要不起要不起！给我看一眼！'],
  ],
  asksHim: [asks(FIRST, [8, 18])(78)],
  asksHer: [asks(FIRST, [8, 18])(70)],
  series: [
    series(627_001_010, BRANCH, [
      {
        id: FIRST,
        preTitle: '玉石：',
        title: '缺一个上场的',
        shortDesc: '去玉石坊找葛老爷子',
        desc: '葛老爷子托人带话：玉石坊的解说席摆好了，话筒借好了，白先生也请来了。现在只缺一个切石头的。',
        ...talkAt(PLACE, '谁在里头喊？', ASKED),
        executeOptionId: TAKES,
        rewardItems: [[POPCORN, 1]],
      },
      {
        id: 227_001_020,
        preTitle: '玉石：',
        title: '下刀',
        shortDesc: '切一块原石',
        desc: '葛老爷子的石头在你包里，还是热的。他说不心疼，说了四遍。',
        tip: '到玉石坊点“切石头”，点左边的石头，拿手电照一照，再点“切！”。切一块要十分钟，两位老人家要说二十分钟。',
        deed: ['MSG_GAMBLE_STONE_CUT', '', 'ACCUMULATE', 1, 'early'],
        receiveTaskPathPointId: PLACE,
        rewardItems: [[SUGAR, 1]],
      },
      {
        id: 227_001_025,
        preTitle: '玉石：',
        title: '放灯下',
        shortDesc: '让应老板看看绿的那块',
        desc: '绿的那块归你了。应老板说拿来放灯下，她就看看。她看的时候，算盘自己响了一下。',
        ...talkAt(PLACE, '您给看看？', SHOWN),
        over: 'JADES==0',
        rewardItems: [[SKEWER, 1]],
      },
      // A player who has already sold the jade isn't asked whether they will sell it.
      {
        id: 227_001_027,
        preTitle: '玉石：',
        title: '揣了二十年的那块',
        shortDesc: '去跟葛老爷子说一声',
        desc: '绿的那块卖了。葛老爷子没吭声，他平时吭得很响。',
        ...talkAt(PLACE, '葛爷爷，我卖了', SOLD),
        over: 'JADES>0',
        rewardItems: [[SKEWER, 1]],
      },
      {
        id: 227_001_030,
        preTitle: '玉石：',
        title: '自己挑的才算',
        shortDesc: '买一块原石',
        desc: '应老板说一口价。葛老爷子说，她那张嘴，至少有三口。',
        tip: '到玉石坊点“挑原石”，拿近了看。点石头上的记号能砍价，拖手电能照玉点。蟒带、松花、细沙是好记号，裂和粗皮要当心。',
        deed: ['MSG_GAMBLE_BUA_RAW_STONE', '', 'ACCUMULATE', 1, 'early'],
        receiveTaskPathPointId: PLACE,
        rewardItems: [[POPCORN, 1]],
      },
      {
        id: 227_001_040,
        preTitle: '玉石：',
        title: '见绿，见啥都行',
        shortDesc: '切出 %c/%m 块翡翠',
        desc: '切空了也有掌声，还能砌进墙里。那面墙是全老街最贵的墙，没有人说破。',
        deed: ['MSG_GAMBLE_STONE_CUT_JADE', '', 'ACCUMULATE', 3, 'early'],
        receiveTaskPathPointId: PLACE,
        rewardItems: [[SUGAR, 1]],
      },
      {
        id: LAST,
        preTitle: '玉石：',
        title: '白先生的后半句',
        shortDesc: '去玉石坊找白先生',
        desc: '葛老爷子说出大事了：白先生今天要把一句话说完。他已经占好了第一排。',
        ...talkAt(PLACE, '哪一句？', SAID),
        rewardItems: [[rawStones[13]!.itemId, 1]],
      },
    ]),
  ],
  stories: [
    ...story(ASKED, [
      [null, '玉石坊里摆了两张桌子。一张写着“解说一号”，一张写着“解说二号”。'],
      ['ge/happy', '来了来了！选手入场！观众朋友们，起立！'],
      [null, '屋里没有观众。应老板站了起来，又坐下了。'],
      ['role/wow', '葛爷爷，这是什么比赛？'],
      ['ge/talk', '切石头！一刀下去，里头是石头还是宝贝，谁都不知道！比打牌还急人！'],
      ['bai/talk', '其实，看皮就能看出……'],
      ['ge/angry', '别说！说出来还比什么！'],
      [
        'ge/smile',
        '这块，我揣了二十年，没舍得切。给你。你切，我解说。',
        [
          asked('您怎么不自己切？', '我一切，谁解说？……再说，我怕里头是空的。', 'ge'),
          asked('太贵了，不敢要。', '要得起！别的要不起，这个要得起！', 'ge'),
        ],
      ],
      ['ying/smile', '切石机在后头，不收钱。石头在架上，一口价。'],
      ['bai/smile', '年轻人，记住，石头的脸上都写着……'],
      [null, '你等了一会儿。他喝茶去了。'],
    ]),
    ...story(SHOWN, [
      ['ying/talk', '放灯下。……嗯。一口价，我要了。'],
      ['ge/wow', '要了？！我揣了二十年！……不是，你的了，你说了算。我就是嗓门大。'],
      [
        'ying/smile',
        '卖不卖？不急。翡翠不会坏，就是会被问起。',
        [asked('不卖，留着', '这灯太亮了，晃眼睛。……我没哭！要不起！', 'ge'), asked('我再想想', '想好了，点“卖翡翠”。想不好，就让它绿着。')],
      ],
    ]),
    ...story(SOLD, [
      ['ge/talk', '我知道！我解说的！……成交那一下，我嗓子卡了。'],
      ['role/sad', '您揣了二十年。'],
      ['ge/smile', '揣二十年，兜里就是个鼓包。你一刀，它成了顿饭钱。鼓包能吃吗？'],
      ['ying/smile', '摆在最亮的那盏灯底下了。牌子我写的：葛老爷子揣的，年轻人切的。'],
      [
        'ge/shy',
        '……写我名字了？',
        [asked('写在前头', '那谁买走，都得先念我一遍。要得起！', 'ge'), asked('钱分您一半', '拿走拿走！我兜里好不容易平了！', 'ge')],
      ],
    ]),
    ...story(SAID, [
      [null, '白先生把话筒扶正了。葛老爷子破天荒没有出声。'],
      ['bai/talk', '四十年前，我也切过一块石头。切开，里头……'],
      ['ge/wow', '里头怎么样？你说啊！四十年了！'],
      ['bai/smile', '里头是空的。'],
      [null, '他说完了。屋里很静。应老板的算盘珠子掉了一颗。'],
      ['role/talk', '……后来呢？'],
      ['bai/smile', '后来我把它砌在这面墙上，左边数第三块。它旁边那块，是老葛的。'],
      ['ge/shy', '我那块也是空的。咱俩当年都说，切出了宝贝，太贵，没带来。'],
      [
        'ying/happy',
        '这面墙，数这两块最值钱。一口价，不卖。',
        [asked('原来是老对手！', '是老搭档。输在一面墙上的。', 'ge'), asked('那我的也砌旁边。', '给你留了位置。不过这块你先拿去切，万一……', 'bai')],
      ],
      ['ge/happy', '观众朋友们！他又说半句了！正常了！散场！'],
    ]),
  ],
});
