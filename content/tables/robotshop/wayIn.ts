import { opens } from '#content/goods/opens';
import { LUCKY_SCREW, MODULE, PART, PLAN, SCREWDRIVER } from '#content/goods/robotshop';
import { asks, BRANCH, series, talkAt } from '#content/goods/series/series';
import { type Reply, tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/** Ids of 小光, who runs the robot shop, and of the shop itself. */
const [GUANG, SHOP] = [40, 146];
const PLACE = 'BuildingRobotShop';
const [FIRST, MEETING] = [228_050_010, 328_050_010];
/** Tools that 小光 hands over with his answer. */
const TOOLS = 528_050_020;
/** First step of the story about a fridge that nobody wants, in the hall of the robot fights. */
const FRIDGE = 233_001_010;
/** The shop is open for a player with something to take apart, and for everybody after the first visit. */
const OPEN = `TAKEAPART>0||ROBOTSHOP==1||PLOTTASK(${FIRST})>1`;

const given = (says: string, words: string): Reply<'guang'> => [says, says, undefined, TOOLS, { words }];
const story = tellWith({ guang: ['小光', 'NPCJiqirenXiaoGuang'] });

export default wayIn({
  offers: {
    robotShop: { id: 528_050_010, name: '看看', Condition: OPEN, effects: [opens('vSecondHandDisassemblyDialog')] },
  },
  talk: [
    [GUANG, '', [], ['robotShop']],
    [SHOP, '', [], ['robotShop']],
  ],
  moments: [
    [GUANG, 'TAKEAPART>0', '哔！（它听见你包里有东西在响，六只手都举起来了）'],
    [SHOP, 'TAKEAPART>0', '哔哔哔。（它在数螺丝。数到你，停了）'],
    [GUANG, 'RAIN==1', '哔……（下雨天它不出门，怕想起自己会生锈）'],
  ],
  asksHim: [asks(FIRST, [8, 19], 'TAKEAPART>0')(60)],
  asksHer: [asks(FIRST, [8, 19], 'TAKEAPART>0')(75)],
  series: [
    series(628_050_010, BRANCH, [
      {
        id: FIRST,
        preTitle: '小铺：',
        title: '哔？',
        shortDesc: '去机器人小铺找小光',
        desc: '小光没有词来说它想要什么。它看看你，看看你的包，再看看你，说：哔？',
        ...talkAt(PLACE, '你是在看我的包？', MEETING),
      },
      {
        id: 228_050_020,
        preTitle: '小铺：',
        title: '打开看看',
        shortDesc: '在小铺里拆一件旧货',
        desc: '旧电视，旧风扇，旧收音机。外面的都看过了，里面住着谁，小光也想知道。',
        tip: '旧货向街坊收。到机器人小铺点“看看”，挑一件，点“拆卸”。小件一把螺丝刀，大件两把。',
        deed: ['MSG_DISASSEMBLY_SECOND_HAND_ITEM', '', 'ACCUMULATE', 1, 'early'],
        receiveTaskPathPointId: PLACE,
        rewardItems: [
          [PLAN.key, 1],
          [PART.mainspring, 2],
          [PART.gear, 2],
          [PART.screw, 8],
          [LUCKY_SCREW, 7],
        ],
      },
      {
        id: 228_050_030,
        preTitle: '小铺：',
        title: '会转的钥匙',
        shortDesc: '合成一把发条钥匙',
        desc: '小光画了一张图纸，只有一个箭头。它说，箭头最难画，别的都是猜的。',
        tip: '在小铺点“组件合成”，拧上幸运螺丝，拧到100%再合成。做好了点“载具组装”，给你的车装上。',
        deed: ['MSG_GOT_ITEM', String(MODULE.key), 'ACCUMULATE', 1, 'early'],
        receiveTaskPathPointId: PLACE,
        // In the son's life, 小光 also begins the story about the fridge.
        brachStartIds: [FRIDGE],
        brachCondition: ['LIFE==1&&ROBOT==0'],
      },
    ]),
  ],
  options: [{ id: TOOLS, name: '', effects: [{ do: 'items', list: [[SCREWDRIVER, 4]] }] }],
  stories: story(MEETING, [
    ['guang/wow', '哔？'],
    ['role/wow', '什么？'],
    ['guang/talk', '哔--？（它拍了拍你的包。包里响了一下。它也响了一下。）'],
    [
      'role/talk',
      '你想要这个旧货？',
      [
        given('想买？', '（它摇头，摇出四把螺丝刀，都塞给了你。）哔哔。（它说，不是要，是看）'),
        given('想修？', '（它摇头，塞给你四把螺丝刀。）哔哔。（谢师傅修，它拆。拆开了，就知道大家里面是怎么想的）'),
      ],
    ],
    [null, '小光的背后伸出第三只手，第四只，第五只，第六只。每只手里都有一把螺丝刀。'],
    ['role/wow', '……你轻点。'],
    ['guang/happy', '哔！（它说，住在里面的不拆。拆下来的给你，装到你的车上，车就有自己的主意了）'],
  ]),
  speakers: { guang: ['小光', 'NPCJiqirenXiaoGuang'] },
  thanks: [[228_050_030, 'guang/happy', '哔哔--！（它说：会转！会转！会转！）']],
});
