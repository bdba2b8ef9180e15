import { BRANCH, join, series } from '#content/goods/series/series';
import { wayIn } from '#content/wayIn';

const GOLD = 2;
/** An item: 好人奖状, a certificate for good deeds. */
const CERTIFICATE = 5007;
const PLASTER = 104001802;
const BUN = 104001002;
const FISH = 4001;
const POPCORN = 104001202;
const NOODLES = 104001014;

/** Steps with neighbours, one after the other from the second day on. They are the same in both lives. */
const neighbours = join(
  series(606_001_010, BRANCH, [
    {
      id: 1060,
      preTitle: '手艺：',
      title: '砖也有脾气',
      shortDesc: '搬砖升到 %m 级',
      desc: '石大勇说，头一天是人搬砖，第二天是砖搬人，第三天就谁也不欠谁了。',
      tip: '搬得越多，雷叔给的价越高。',
      deed: ['MSG_MOVE_BRICK_LEVEL', '', 'GREATOREQUAL', 2],
      receiveTaskPathPointId: 'BuildingConstrabutionSite',
      rewardItems: [[PLASTER, 1]],
    },
    {
      id: 1061,
      preTitle: '手艺：',
      title: '十个钟头',
      shortDesc: '干满十个钟头 %c/%m',
      desc: '苗姐的本子上，你的名字后面已经画了两个正字。她说画满一页，就不用她介绍了。',
      tip: '搬砖、看店、发传单，都算，从现在算起。',
      deed: ['MSG_WORKING_ACCUMULATED_TIME', '', 'ACCUMULATE', 36_000],
      receiveTaskPathPointId: 'work',
      rewardItems: [[GOLD, 15]],
    },
  ]),
  series(606_001_110, BRANCH, [
    {
      id: 1070,
      preTitle: '吃饭：',
      title: '加不加辣',
      shortDesc: '到老街夜市找汤婶',
      desc: '听说汤婶的面摊有一条规矩：问你加不加辣的时候，碗里已经加了。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_001_110],
      receiveTaskPathPointId: 'NPCNoodles',
      executeTaskNpcTag: 'NPCNoodles',
      executeTitle: '有不辣的吗',
      executeTaskStoryId: 306_001_110,
      rewardItems: [[NOODLES, 1]],
    },
    {
      id: 1071,
      preTitle: '吃饭：',
      title: '扶着墙出来',
      shortDesc: '吃到饱腹 %c/%m',
      desc: '汤婶说，人饿的时候看什么都像账单，吃撑了再看，也就是张纸。',
      tip: '饭馆的、面摊的、背包里的，都算。',
      deed: ['MSG_PLAYER_STATE', '2', 'GREATOREQUAL', 90],
      receiveTaskPathPointId: 'BuildingRestaurantChina',
      rewardItems: [[GOLD, 15]],
    },
  ]),
  series(606_001_210, BRANCH, [
    {
      id: 1080,
      preTitle: '身体：',
      title: '腰说话了',
      shortDesc: '到街坊诊所问问陆医生',
      desc: '早上起来，腰先响了一声，人才醒。街坊诊所的陆医生，听说开药很少，开枕头很多。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_001_210],
      receiveTaskPathPointId: 'Buildinglinic',
      executeTaskNpcTag: 'Buildinglinic',
      executeTitle: '我腰疼',
      executeTaskStoryId: 306_001_210,
      rewardItems: [[PLASTER, 2]],
    },
    {
      id: 1081,
      preTitle: '身体：',
      title: '睡个整觉',
      shortDesc: '在屋里躺一整夜',
      desc: '药方上只有一个字：睡。下面还有一行小字：别在长椅上睡。',
      tip: '宾馆的床也算屋里。数着羊等天亮，也算。',
      deed: ['MSG_SLEEP_INDOORS', '', 'NONE', 1],
      receiveTaskPathPointId: 'ownBed',
      rewardItems: [[GOLD, 20]],
    },
  ]),
  series(606_001_310, BRANCH, [
    {
      id: 1090,
      preTitle: '街上：',
      title: '过一过秤',
      shortDesc: '去老柴废品站称称自己',
      desc: '柴叔称东西，柴婶称人。街上的人说，新来的都得去那儿过一过秤。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_001_310],
      receiveTaskPathPointId: 'BuildingRecycle',
      executeTaskNpcTag: 'BuildingRecycle',
      executeTitle: '称我？',
      executeTaskStoryId: 306_001_310,
      rewardItems: [[GOLD, 2]],
    },
    {
      id: 1091,
      preTitle: '街上：',
      title: '一只红手套',
      shortDesc: '请钟楼下那人吃包子',
      desc: '钟楼下坐着个戴一只红手套的人。柴叔说他以前也有家店，关于钱的事，可以问他。',
      tip: '在包子摊点“打包”，包子就进了包，再拿去给他。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_001_320],
      receiveTaskPathPointId: 'NPCBeggar',
      executeTaskNpcTag: 'NPCBeggar',
      executeTitle: '包子给你',
      needs: [[BUN, 1]],
      source: 'NPCBaozi',
      bGives: true,
      param: [['1']],
      executeTaskStoryId: 306_001_320,
      rewardItems: [[GOLD, 1]],
    },
  ]),
  series(606_001_410, BRANCH, [
    {
      id: 1100,
      preTitle: '心里：',
      title: '海不收钱',
      shortDesc: '到海边找鲁伯坐坐',
      desc: '肚子饿了会叫，腰累了会响。心里累了一点声音都没有，就是早上不想穿鞋。鲁伯说，这种病海会治。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_001_410],
      receiveTaskPathPointId: 'NPCFishMan',
      executeTaskNpcTag: 'NPCFishMan',
      executeTitle: '坐一会儿',
      executeTaskStoryId: 306_001_410,
      rewardItems: [[POPCORN, 1]],
    },
    {
      id: 1101,
      preTitle: '心里：',
      title: '没用的事',
      shortDesc: '把心态养到 %c/%m',
      desc: '鲁伯开的方子：一天做一件没用的事。做完有用了，不算。',
      tip: '吹海风、摸摸猫、在公园坐一会儿，一天各有一回。床好一点，心态也好一点。',
      deed: ['MSG_PLAYER_STATE', '1', 'GREATOREQUAL', 60],
      receiveTaskPathPointId: 'BuildingPetHouse',
      rewardItems: [[GOLD, 20]],
    },
  ]),
);

/** Stories that begin by themselves: a notice, a deaf neighbour, and a curious one. */
const byTheWay = join(
  series(606_002_010, BRANCH, [
    {
      id: 206_001_010,
      preTitle: '寻猫：',
      title: '橘色，胖',
      shortDesc: '去小叶猫舍打听打听',
      desc: '公告栏上贴着一张：寻猫，橘色，胖。下面有人写：它在我家，不肯走。没写是谁家。',
      tip: '猫的事，小叶都知道。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_002_010],
      receiveTaskPathPointId: 'BuildingPetHouse',
      executeTaskNpcTag: 'BuildingPetHouse',
      executeTitle: '橘色，胖',
      executeTaskStoryId: 306_002_010,
      rewardItems: [[FISH, 2]],
    },
    {
      id: 206_001_020,
      preTitle: '寻猫：',
      title: '不肯走的那家',
      shortDesc: '去好再来宾馆找猫',
      desc: '小叶说，又暖和、又有人说话、又有鱼吃的地方，全城只有一家。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_002_020],
      receiveTaskPathPointId: 'BuildingHotel',
      executeTaskNpcTag: 'BuildingHotel',
      executeTitle: '有只橘猫吗',
      executeTaskStoryId: 306_002_020,
      rewardItems: [[GOLD, 40]],
    },
  ]),
  series(606_002_110, BRANCH, [
    {
      id: 206_001_110,
      preTitle: '花爷：',
      title: '听错的订单',
      shortDesc: '问问唐老爹要什么',
      desc: '花爷炸了一锅爆米花，说是唐老爹订的。唐老爹订的到底是什么，花爷没听清。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_002_120],
      firstReceiveTitle: '您说什么？',
      firstReceiveStoryId: 306_002_110,
      firstTaskReceiveTip: '<color=#2f74c0>花爷</color>好像在喊谁',
      receiveTaskPathPointId: 'NPCTangRen',
      executeTaskNpcTag: 'NPCTangRen',
      executeTitle: '您订的是什么',
      executeTaskStoryId: 306_002_120,
      finisTaskNpcTag: 'NPCBaomihua',
      finishTaskPathPoint: 'NPCBaomihua',
      finishTitle: '他要报米价！',
      finisTaskStoryId: 306_002_130,
      rewardItems: [
        [POPCORN, 1],
        [GOLD, 5],
      ],
    },
  ]),
  series(606_002_210, BRANCH, [
    {
      id: 206_001_210,
      preTitle: '金富贵：',
      title: '街太亮了',
      shortDesc: '去海边找墨镜 %c/%m',
      desc: '金富贵的墨镜丢在了海边。他说那副墨镜很贵，贵到他一直没敢摘下来看一看。',
      tip: '沙滩在市区南边，潮汐海鲜市场再往东走。',
      deed: ['MSG_HAVE_ITEM', '10056', 'GREATOREQUAL', 1],
      firstReceiveTitle: '您找什么？',
      firstReceiveStoryId: 306_002_210,
      firstTaskReceiveTip: '<color=#2f74c0>金富贵</color>眯着眼睛在找东西',
      receiveTaskPathPointId: 'sunglasses',
      finisTaskNpcTag: 'NPCFugui',
      finishTaskPathPoint: 'NPCFugui',
      finishTitle: '您的墨镜',
      finisTaskStoryId: 306_002_220,
      rewardItems: [
        [GOLD, 60],
        [CERTIFICATE, 1],
      ],
    },
  ]),
);

/** Series that open when the player has a bed in town, so that there is something for the first free afternoon, and then something each day. */
export const neighbourhood = {
  brachStartIds: [1090, 1060, 1070, 1080, 1100],
  brachCondition: ['', 'DAY>=2', 'DAY>=3', 'DAY>=4', 'DAY>=5'],
};

export default wayIn({
  series: [neighbours, byTheWay],
  thanks: [
    [1061, 'miao/happy', '正字画满了。往后不用我介绍，你的手自己会说话。'],
    [1071, 'tang/happy', '扶着墙出来的？那面墙我擦过，你放心靠。'],
    [1081, 'lu/smile', '你的腰今天没出声。药方不用换，接着躺。'],
    [1101, 'lubo/happy', '今天这件没用的，够大！我看有八斤。'],
  ],
});
