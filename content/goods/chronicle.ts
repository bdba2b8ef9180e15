/*
 * Turns the town's history into flat rows for the chronicle's tables. Two hand-written sources
 * feed it: descriptions of places, and eras that hold stages in order. The stages are first
 * flattened into one numbered list, from which the rows for progress, news, spoken lines and the
 * three kinds of notes are derived. Rows refer to each other by ids computed from the position of
 * the era, stage, line or place, so the order of the entries is part of the data: moving or
 * inserting one changes the ids of those after it.
 */
import type {
  TimesNewsConversationRow,
  TimesNewsNotesFamilyRow,
  TimesNewsNotesOpportunityRow,
  TimesNewsNotesTaskRow,
  TimesNewsRow,
  TimesPlaceDescRow,
  TimesProgressRow,
} from '@/game/chronicle/rows';

/** Places that can be seen from the bell tower, with a description. The chronicle's map marks some of them. */
const places = {
  BuildingTalentMarket: '人才市场。每个来永兴的人，第一张纸都是在这儿填的。',
  BuildingHotel: '好再来宾馆。第一晚免费，第二晚就成了熟人。',
  BuildingStore: '有福杂货。卖的东西不多，话很多。',
  BuildingBank: '永兴银行。秦柜员数钱的时候，全城都安静。',
  BuildingHospital: '永兴医院。排队的人，都在问别人的病。',
  BuildingTrainStation: '永兴站。有人在等，有人在被等。',
  BuildingSchool: '永兴学校。下课铃一响，半条街都是书包。',
  BuildingRepair: '老板来修。修不好的，他也会先敲三下。',
  BuildingSuperMarket: '满满超市。打折的牌子，比灯还亮。',
  BuildingNewPlace: '永兴新区。图纸上什么都有，地上先有了土。',
  BuildingHarbour: '新港码头。水位尺今年刷了新漆。',
  BuildingConvenienceCenter: '便民中心。方主任问你需要什么，然后写下来。',
  BuildingZhongLou: '永兴钟楼。你就站在这儿。脚下有人在等人，等得比钟还准。',
  BuildingPark: '街心公园。从上面看，下棋的只剩几个头顶，围着一块方格子。',
  BuildingConstrabutionSite: '永兴工地。砖是红的，人是小的，小的那些搬得动红的。',
  BuildingRestaurantChina: '一锅永兴。看不见锅，看得见那股白气，一天没断过。',
  Buildingclothes: '新衣裳。门口晾着一排颜色，风一来，像在排队试穿。',
  Buildinglinic: '街坊诊所。屋顶最小，进去的人最多。出来的都走得慢些。',
  BuildingSubway2: '地铁永兴口。人走进去，就不见了；过一会儿，又冒出来一批。',
  BuildingMassage: '松松按摩。进门的人弯着，出门的人直着。这么高也分得清。',
  BuildingRentedhouse: '出租屋。每个窗口晾的衣服都不一样，每晚亮灯的时间倒差不多。',
  BuildingHouseAgent: '房产中介。玻璃上贴满了房子，比从这儿看见的还多。',
  BuildingToilet: '一元公厕。屋顶刷了新漆。翟姨说，反正有人从上面看。',
  BuildingNightMarket: '老街夜市。白天是一排空棚子，天黑以后，像谁把灯打翻了。',
  BuildingRestaurantWest: '刀叉西餐。窗户又高又窄，切开的一块牛排也是。',
  BuildingFurnitureShop: '住得下家具。门口摆着一张床。有人路过，躺了一下，又走了。',
  BuildingParkBig: '永兴公园。那一大片绿是树，绿里面那些白点，是不肯回家的人。',
  BuildingMaterialsFactory: '建材厂。烟囱冒一口气，隔一会儿，声音才走到钟楼。',
  BuildingProcessingPlant: '加工厂。进去的是木头，出来的是凳子。从这儿看，像变戏法。',
  BuildingWarehouse: '大件仓库。最大的一块屋顶，底下全是舍不得扔的东西。',
  BuildingRecycle: '老柴废品站。太阳好的时候，就数那堆铁皮最亮。',
  Buildingjianbaoge: '鉴宝阁。檐角翘着，好像连屋顶也有话没说完。',
  BuildingJewelryShop: '金豆子首饰。这么远也闪了一下。大概是柜台刚擦过。',
  BuildingQishe: '聚贤棋社。半天没人进出。不是没人，是还没下完。',
  BuildingDrivingSchool: '永兴驾校。一辆车在倒库。倒了三回，钟敲了一下。',
  BuildingXingHuo: '星火汽车。一排车擦得很亮，一辆也没动过。',
  BuildingCarRent: '小滴租车。早上满院子的车，中午只剩一个院子。',
  BuildingMoveHouseCompany: '稳稳搬家。车还没开，绳子已经绕了三圈。',
  BuildingYongxingXiaoqu: '永兴小区。四栋楼，楼与楼之间刚好够拉一根晾衣绳。',
  BuildingQingshuiyuan: '清水园。阳台都朝着水。水朝着谁，还没人问过。',
  BuildingWenyou: '文友山庄。树比房子多，房子比人多。',
  BuildingSecurityCompany: '放心保安公司。院子里站着一排人，影子也站得笔直。',
  BuildingYangguang: '阳光里。湖边那几栋老房子，窗帘拉着。太阳倒是天天来。',
  BuildingRanchPlace: '青草牧场。白的是羊，花的是牛，不动的那个是穆伯。',
  BuildingRanchBreed: '育种站。一头小牛跑出来，后面追着一件白大褂。',
  BuildingAgriculturalCenter: '助农中心。再过去就是田。一块一块的，像谁把绿布补了又补。',
  BuildingInternetBar: '通宵网吧。大白天也拉着帘子，里头的人以为还是昨晚。',
  BuildingSubway: '地铁新区口。那边还在长。口子先开好了，等着人来。',
  NPCFugui: '金富贵。这么远也看得见他：整条路上，就他一个人在反光。',
} as const;
/**
 * Stages name places by these keys, so a misspelt place in a stage is a type error instead of a
 * mark with a wrong id.
 */
type Place = keyof typeof places;
/**
 * Object.keys keeps the order in which the places are written, and that order gives them their
 * ids. Add new places at the end, or the ids of all places after them shift. The cast is needed
 * because Object.keys returns plain strings.
 */
const placeNames = Object.keys(places) as Place[];

/**
 * One stage as it is written by hand. It carries neither an id nor its era or position, because
 * these follow from where it stands in the list of eras.
 */
interface Stage {
  name: string;
  /** First and last game day of the stage, both included. */
  days: [first: number, last: number];
  /** Condition for a stage that not every life reaches. */
  when?: string;
  /**
   * Headline of the stage. It goes into the progress row itself, while the longer report in `says`
   * becomes rows of its own.
   */
  report: string;
  /** Lines of the report. The last one stays under the map. */
  says: string[];
  /** Marks on the map. `happens`: something happens there. `unsure`: nobody knows yet what. `complains`: people complain. */
  happens: Place[];
  unsure: Place[];
  /**
   * May be left out, in which case the progress row gets an empty list.
   */
  complains?: Place[];
  /** Picture of the radio studio that goes with the stage. */
  scene: string;
  /** Hints about what to do. Those that send the player to something that isn't always there have a condition. */
  tasks: (string | [text: string, when: string])[];
  /** Notes about love: `alone` for a player without a girlfriend, the others for one with 七月, 婷儿 or 雨烟. */
  alone: string;
  /**
   * The names of these three fields must match the keys of LOVERS, because the family notes use
   * the same key to look up both the text and the npc id.
   */
  qiyue: string;
  tinger: string;
  yuyan: string;
  /**
   * A hint about a way to earn or find something. Each stage has exactly one, so its row can take
   * over the id of the stage.
   */
  chance: string;
}

/** The history of the town, by era. It tells what everybody talks about, never what the player has done. */
const eras: readonly (readonly Stage[])[] = [
  [
    {
      name: '落脚',
      days: [1, 7],
      report: '永兴今年来了很多新人。最忙的是苗姐的笔。',
      says: [
        '时代纪事，第一页。今年的永兴，车站比往年热闹。',
        '下车的人都提着一个包，问同一句话：哪儿招人？',
        '问完第二句就不一样了。有人问房，有人问面，有人问天。',
        '先落脚，再说别的。这一页就写到这儿。',
      ],
      happens: ['BuildingTalentMarket', 'BuildingHotel'],
      unsure: ['BuildingStore'],
      scene: 'quiet',
      tasks: ['招聘板每天早上换，早到的先挑。', '月房比宾馆便宜，先攒够一个月。'],
      alone: '一个人吃饭，点两个菜也没人管。',
      qiyue: '七月说，新来的人像新碗，还没有故事。',
      tinger: '婷儿在花盆边上插了张纸条：欢迎。',
      yuyan: '雨烟多带了一把伞。她说是拿错了。',
      chance: '河边有人捡到过老东西。有人说是垃圾，有人说不是。',
    },
    {
      name: '混熟',
      days: [8, 15],
      report: '街坊开始叫得出新人的名字了，虽然有一半是错的。',
      says: [
        '时代纪事，第二页。街上打招呼的人多了三成。',
        '汤婶统计的。她说，多的那三成都是来蹭汤的。',
        '驾校、农田、码头，都有人问路。问着问着，就有人带路了。',
        '混熟这件事，不用学，只要天天路过。',
      ],
      happens: ['BuildingSchool', 'BuildingStore'],
      unsure: ['BuildingHarbour'],
      scene: 'chess',
      tasks: ['驾照要等十六天，想开车的早点报名。', '农场有地卖，一开始便宜，越买越贵。'],
      alone: '有人记得你不吃香菜了。',
      qiyue: '七月把一只碎碗拼好了，少的那块，她画上去的。',
      tinger: '婷儿记住了你肩膀哪边疼。',
      yuyan: '雨烟问你名字的时候，其实早就知道了。',
      chance: '外卖骑手缺人。饿的人和跑的人，总有一边不够。',
    },
    {
      name: '攒钱',
      days: [16, 28],
      report: '银行门口排队的人，从问路变成了存钱。',
      says: [
        '时代纪事，第三页。永兴银行说，这个月的存折用完了两箱。',
        '秦柜员问大家存钱干什么。有人说治病，有人说盖房，有人说先存着。',
        '工地、厂子、林子，都在招力气。力气也是一种存款，睡一觉就有利息。',
      ],
      happens: ['BuildingBank', 'BuildingHospital'],
      unsure: ['BuildingRepair'],
      complains: ['BuildingSuperMarket'],
      scene: 'scrap',
      tasks: ['包工证考下来，三个人干活，一个人操心。', '医院的钱，早一天交，早一天睡着。'],
      alone: '账本上只有一个人的字，写得很齐。',
      qiyue: '七月也在还债。她每天记账，字比数目好看。',
      tinger: '婷儿说，钱和花一样，急了就蔫。',
      yuyan: '雨烟把晚饭分了一半给你，说自己吃不下。',
      chance: '建材厂的模子按星级给钱。手稳的人，比力气大的人挣得多。',
    },
    {
      name: '家书',
      days: [29, 36],
      report: '邮筒满了。冯站长说，这回装的不是广告。',
      says: [
        '时代纪事，第四页。这几天，永兴寄出去的信比收到的多。',
        '信里写的都是好消息。坏消息，大家都打算见面再说。',
        '车站加了两班车。安站长说，不是人多，是行李多。',
        '有人要来，有人去接。这个时代，就翻到这儿。',
      ],
      happens: ['BuildingTrainStation'],
      unsure: ['BuildingHotel'],
      scene: 'tailwind',
      tasks: ['接人之前，先想好他们睡哪儿。', '回信要贴邮票，不贴的会自己回来。'],
      alone: '信封上写了自己的地址，想看看它几天能到。',
      qiyue: '七月收到家里的信，看了三遍，笑了一遍。',
      tinger: '婷儿在信纸里夹了花籽，寄到的时候别抖。',
      yuyan: '雨烟的妹妹来信，错别字都不改，她说好看。',
      chance: '托尼老师招人剪头发。剪坏了不收钱，也不还头发。',
    },
  ],
  [
    {
      name: '团圆',
      days: [37, 43],
      report: '新的时代开始了：永兴的晚饭，添了碗筷。',
      says: [
        '时代纪事，新的一卷。这一卷的第一个字，是“家”。',
        '南城小区的灯，晚上比早上亮。饭点的时候，楼道里有十二种味道。',
        '一家人住在一起，钱花得快，路走得慢。',
      ],
      happens: ['BuildingTrainStation', 'BuildingSuperMarket'],
      unsure: ['BuildingSchool'],
      scene: 'harvest',
      tasks: ['每晚有一笔账：房租、饭、工钱，早上就知道结果。', '学校有了空位，就能接人来上学。'],
      alone: '家里人问了三遍，第四遍换了个问法。',
      qiyue: '七月来吃饭，洗碗的时候认出了碗的年份。',
      tinger: '婷儿带了花来，妈妈问了一晚上养法。',
      yuyan: '雨烟在门口站了一会儿才敲门。',
      chance: '八楼工作室在招人。江总说，有梦想的优先，会写代码的也行。',
    },
    {
      name: '买房',
      days: [44, 56],
      report: '洪经理换了新名片，背面也印满了。',
      says: [
        '时代纪事，第二页。全城都在谈房子。',
        '有房的谈邻居，没房的谈首付，洪经理谈风景。',
        '清水园要摇号。摇到的说是命，没摇到的说是数学。',
        '房子不会跑。但是价钱会散步。',
      ],
      happens: ['BuildingBank', 'BuildingNewPlace'],
      unsure: ['BuildingHotel'],
      complains: ['BuildingSuperMarket'],
      scene: 'mussels',
      tasks: ['流水证明要连着几天赚钱，存银行也算花出去。', '首付够了再看房，看了就忍不住了。'],
      alone: '一个人看房，中介介绍了三次朝南的单人床。',
      qiyue: '七月说，要一面放架子的墙，别的随便。',
      tinger: '婷儿先看阳台，再看别的。',
      yuyan: '雨烟问，下雨的时候，哪扇窗最响。',
      chance: '小滴缺司机。开车的人，听到的故事比收音机多。',
    },
    {
      name: '新区',
      days: [57, 70],
      report: '河对岸亮灯了。一盏，两盏，一条街。',
      says: [
        '时代纪事，第三页。永兴长大了一圈。',
        '新区的第一家店开门那天，来了四十个客人，三十个是问厕所在哪儿。',
        '老街的人说，别忘了回来吃面。新区的人说，走过来就十分钟。',
        '还有一件小事：井水最近有点咸。可能是井老了。',
      ],
      happens: ['BuildingNewPlace'],
      unsure: ['BuildingHarbour'],
      scene: 'hands',
      tasks: ['开店先看邻居。好邻居，能多卖三分之一。', '白马村的班车回来了，养猪的位置还有。'],
      alone: '新区的长椅都是双人的，坐中间刚好。',
      qiyue: '七月在新区看中一个转角，说光线像老家。',
      tinger: '婷儿在花坛里种了第一排，没跟任何人说。',
      yuyan: '雨烟说，桥上的风，跟家里的一样。',
      chance: '博物馆地下挖出东西来了。文老师说，是一间教室。',
    },
  ],
  [
    {
      name: '噩梦',
      days: [71, 80],
      report: '很多人做了同一个梦。梦里，鞋是湿的。',
      says: [
        '时代纪事，新的一卷。陆医生这周开的药，都是睡觉。',
        '来看病的人说的是同一个梦。陆医生说，他也做了。',
        '超市的价钱涨了。阮姐写了张纸条：我也不想的。',
        '老人们说起很久以前的大水。说完都笑笑，然后把米缸垫高了一点。',
      ],
      happens: ['BuildingHospital', 'BuildingSuperMarket'],
      unsure: ['BuildingHarbour'],
      complains: ['BuildingSuperMarket'],
      scene: 'headwind',
      tasks: [
        ['陆医生在问大家的梦，去说说你的。', 'FLOODSTAGE<2'],
        ['东西贵了，先买吃的，再买别的。', 'CALM==0'],
      ],
      alone: '醒来以后，给自己倒了两杯水。',
      qiyue: '七月把架子最下面一层，挪到了最上面。',
      tinger: '婷儿的花盆都搬上了窗台。',
      yuyan: '雨烟往家里打了电话，河上游也在下雨。',
      chance: '雨天送饭的人少，给得也多。路滑，慢一点也是钱。',
    },
    {
      name: '涨水',
      days: [81, 100_000],
      report: '水位尺上，多了一道新的线。',
      says: [
        '时代纪事，第二页。永河涨了三格。',
        '便民中心发了沙袋。方主任说，先拿，用不上更好。',
        '请大家把重要的东西放高一点。照片，证件，猫。',
        '播音室在三楼。我们都在，一直都在。',
      ],
      happens: ['BuildingHarbour', 'BuildingConvenienceCenter'],
      unsure: ['BuildingNewPlace'],
      scene: 'headwind',
      tasks: [
        ['超市有抢购，票在阮姐那儿。', 'FLOODSTAGE>=2'],
        ['什么时候准备好了，自己去便民中心说。', 'PLOTTASK(19020750)==2'],
      ],
      alone: '门口放了一双雨靴，冲着外面。',
      qiyue: '七月说，碎了还能修。人别碎就行。',
      tinger: '婷儿哪儿也不去，她说花还没开。',
      yuyan: '雨烟看着上游的方向，没说话。',
      chance: '高处的人家空着房。问一声，就有灯。',
    },
    {
      name: '没来的水',
      days: [101, 100_000],
      when: 'CALM==1',
      report: '水位尺上那道新线，等了又等，没人来踩。',
      says: [
        '时代纪事，第三页。永河退回了老地方，鞋都没湿。',
        '方主任把沙袋收回去了。数了两遍，少一个，在麻将桌底下。',
        '重要的东西，可以放下来了。照片，证件。猫不肯，它喜欢高处。',
        '日子照旧。这一页，就写“照旧”。',
      ],
      happens: ['BuildingConvenienceCenter'],
      unsure: ['BuildingHarbour'],
      scene: 'tailwind',
      tasks: ['米缸垫高了，就别挪回去。底下好扫。'],
      alone: '雨靴收进了柜子，冲着里面。',
      qiyue: '七月把最上面一层，又挪回了最下面。',
      tinger: '婷儿的花开了。她说，跟水没关系。',
      yuyan: '雨烟又往家里打了电话，河上游出太阳了。',
      chance: '囤货的人家在清柜子，门口的纸箱比平时多。',
    },
  ],
];

/**
 * Flattens the eras and numbers the stages from 1: the tens of the id are the era, the last digit
 * is the stage. The fourth stage of the first era gets 14, the first stage of the second era 21.
 * An eleventh stage in the first era would get 1 * 10 + 11 = 21 too and collide with it.
 */
const all = eras.flatMap((stages, era) => stages.map((stage, i) => ({ ...stage, times: era + 1, stage: i + 1, id: (era + 1) * 10 + i + 1 })));
/**
 * Ids start at 1, so BuildingTalentMarket is 1 and BuildingHotel is 2. placeRows has to number the
 * places in the same way.
 */
const placeId = (place: Place): number => placeNames.indexOf(place) + 1;
/**
 * Npc ids under which the love notes are filed.
 */
const LOVERS = { qiyue: 4, tinger: 11, yuyan: 18 } as const;

/**
 * Here `times` is the number of the era, but `startTimes` and `endTimes` are game days. Days alone
 * don't always single out a stage: the last two both run to day 100000, and from day 101 on they
 * overlap. The later one carries the condition CALM==1. Stages without a condition get no such
 * column at all.
 */
export const progressRows: TimesProgressRow[] = all.map(({ id, times, stage, name, days, when, report, happens, unsure, complains = [] }) => ({
  id,
  times,
  stage,
  name,
  startTimes: days[0],
  endTimes: days[1],
  ...(when && { condition: when }),
  timeNewsId: id,
  quickReportDesc: report,
  hightLightPlaceId: happens.map(placeId),
  questionPlaceId: unsure.map(placeId),
  plaintPlaceId: complains.map(placeId),
}));
/**
 * Points to the first line of the report. Stage 11 starts its conversation at 110, which is the id
 * that chronicleLines gives to the line with index 0.
 */
export const chronicleNews: TimesNewsRow[] = all.map(({ id, scene }) => ({ id, conversationId: id * 10, newsMapIcon: `game/radio/${scene}` }));
/**
 * Chains the lines of each report. Stage 11 with four lines gives 110, 111, 112 and 113; each
 * names the next one, and the last has 0, which ends the chain. A report may have ten lines at
 * most, since an eleventh would get 120, the first line of stage 12.
 */
export const chronicleLines: TimesNewsConversationRow[] = all.flatMap(({ id, says }) =>
  says.map((desc, i) => ({ id: id * 10 + i, desc, nextIds: i + 1 < says.length ? id * 10 + i + 1 : 0 })),
);
/**
 * Holds every place, also those that no stage marks. The id is the index plus 1, as in placeId, so
 * the marks in progressRows find their description here.
 */
export const placeRows: TimesPlaceDescRow[] = placeNames.map((placeName, i) => ({ id: i + 1, placeName, desc: places[placeName] }));
export const taskNotes: TimesNewsNotesTaskRow[] = all.flatMap(({ id, times, stage, tasks }) =>
  tasks.map((task, i) => {
    // Brings both ways of writing a task into one shape: a plain string becomes a list of one, and
    // a pair is flattened into text and condition. A task without a condition gets an empty
    // string.
    const [text, condition = ''] = [task].flat();
    // Counts from 1, so the two tasks of stage 11 become 111 and 112.
    return { id: id * 10 + i + 1, age: times, stage, text: text!, condition };
  }),
);
/**
 * Gives four rows for each stage: one for each of the three girlfriends, with the last digits 1 to
 * 3, and one for a player who is alone, with the last digit 9 and -1 in place of an npc id. For
 * stage 11 these are 111, 112, 113 and 119. The digits between are free for further girlfriends.
 * `with_` collects the remaining fields of the stage, of which only the three love notes are read.
 */
export const familyNotes: TimesNewsNotesFamilyRow[] = all.flatMap(({ id, times, stage, alone, ...with_ }) => [
  ...(['qiyue', 'tinger', 'yuyan'] as const).map((who, i) => ({
    id: id * 10 + i + 1,
    age: times,
    stage,
    npcId: LOVERS[who],
    bMinimum: 1 as const,
    text: with_[who],
  })),
  { id: id * 10 + 9, age: times, stage, npcId: -1, bMinimum: 1 as const, text: alone },
]);
/**
 * With one note for each stage the id of the stage is enough, and `index` stays 0. A second note
 * for a stage would need ids of its own.
 */
export const chanceNotes: TimesNewsNotesOpportunityRow[] = all.map(({ id, times, stage, chance }) => ({
  id,
  age: times,
  stage,
  index: 0,
  text: chance,
}));
