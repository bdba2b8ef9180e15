/*
 * Collects the doors that turn a player away, each with a condition, a talk and a hint what to do
 * next. `turnedAway` gets a fixed number and the texts; `when` is a condition string into which
 * step ids are written. Entries for the same wish split the cases between them, by `LIFE`, by day
 * or by progress, so a change to one condition usually touches its neighbour. Days and amounts are
 * repeated in the spoken text: `ringForHim` tests `DAY<20` and its note says the twentieth day, so
 * both have to move together. The numbers 1 to 25 are taken, though not in order.
 */
import { NO_FRIEND_BESIDE } from './love/offers';
import { turnedAway } from './turnedAway';

/** The day before the restaurant begins to hire waiters. */
export const WAITERS_TOMORROW = 'DAY==1&&LIFE==1||DAY==2&&LIFE==2';

/**
 * Step that both licence doors move to the top. Both open at `DRIVING` 5, but the one for drivers
 * also needs `DIDI<2`: with `DRIVING` 4 and `DIDI` 2 only the car dealer still sends the player to
 * the driving school.
 */
const CAR_SCHOOL = 218_001_010;
/**
 * Step id for `next`. The `SKILL<6` in the door's condition is plain text read by the condition
 * language and has nothing to do with this constant. The talk names the same limit of six points,
 * so a new limit has to be changed in both.
 */
const SKILL = 224_006_015;
/**
 * Two steps on the way to the same job, chosen by `SUBWAY`: at 1 the player is sent to the hearing
 * test, at 2 to the step after it. The conditions exclude each other, so one wish never gets two
 * answers. The second door also sets `bWaits`, since its talk names the three days to wait.
 */
const [CHECKUP, FIRST_WATCH] = [221_003_020, 221_003_030];
/**
 * Step that helps a ranch without animals. The door goes as soon as `RANCHANIMALS` is no longer 0,
 * however the animal came there.
 */
const CALF = 219_001_030;
/** First step of the player's own channel. */
const ON_AIR = 10_006_500;
/**
 * Read inside a condition and not given as `next`, like the three step ids around it. `PLOTTASK`
 * grows with the progress of a step, and `follow` in series.ts takes a value above 2 as its end.
 * The empty stands are explained while this step is below 2 and `RELICS` is 0. For the birthday
 * step the border is the end: at 2 `houseForTwo` still speaks of a boy of ten, at 3
 * `houseForTwoLater` takes over.
 */
const CLASS_TRIP = 227_003_010;
/** Step in which 小满, the sister's little brother, first comes to the school. */
const SCHOOL_GATE = 30_000_340;
/** Step on 小满's birthday. */
const ELEVEN = 30_000_700;
/**
 * The brackets hold the three alternatives together when the wedding doors add more terms with
 * `&&`; without them, `MARRIED==0` would bind to the last alternative only. The ids 4, 11 and 18
 * come back in `WITH_A_FRIEND`, where each is paired with its own engagement: engaged to 4 and out
 * with 11, the second term holds and `wrongBride` can answer; out with 4, none does. `FAMILY` then
 * parts the doors: `weddingForFour` needs a value other than 2, the other two need 2.
 */
const ENGAGED = '[ENGAGED(4)==1||ENGAGED(11)==1||ENGAGED(18)==1]';
/** The player is out for a meal with a friend, and not with the heroine whom they are going to marry. */
const WITH_A_FRIEND = '[TREATING==4&&ENGAGED(4)==0||TREATING==11&&ENGAGED(11)==0||TREATING==18&&ENGAGED(18)==0]';

/**
 * Doors that are still closed, by what is missing. A player who comes too early hears why.
 * `turnedAway(7, { name, when, says, next })` offers what the player wants, plays a talk about why it isn't possible yet, and moves the step that
 * helps to the top of the task card. `place`: leads to a place that helps today, if no story does. `bWaits`: the talk says when to come again.
 * A dialog uses its own words and calls `game.mgrPlot.showNext(taskId)`. Numbers never change.
 * @piece stories
 */
export const shutDoors = {
  licenceForPeople: turnedAway(1, {
    name: '当司机',
    when: 'DIDI<2&&DRIVING<5',
    says: [
      ['shuxin/smile', '钥匙都在墙上。你先别看它们，它们会误会。'],
      ['role/talk', '误会什么？'],
      ['shuxin', '误会你有驾照。去永兴驾校找严教练，上午十点到下午五点，他都在。考下来，这面墙随你挑。'],
    ],
    next: CAR_SCHOOL,
  }),
  licenceForACar: turnedAway(2, {
    name: '看车',
    when: 'DRIVING<5',
    says: [
      ['cheng/happy', '有眼光！最便宜的三万六，最贵的先不说，它听见了要涨价！'],
      ['role/smile', '能开一下吗？'],
      ['cheng/shy', '坐，随便坐。钥匙先别拧。它认生，得看证。'],
      ['cheng', '驾照！永兴驾校，严教练，十点上课五点收车。你考你的，我让它们先别睡。'],
    ],
    next: CAR_SCHOOL,
  }),
  skill: turnedAway(3, {
    name: '应聘制作人',
    when: 'DAY>=14&&PRODUCERLV==0&&SKILL<6',
    says: [
      ['jiangzong/happy', '考制作人要六点技巧！我数过，我自己有五点。'],
      ['role/talk', '那第六点怎么长？'],
      ['jiangzong/smile', '去飞鸟驿站干活，站里升一级，人长一点。你去，我等你，我什么都能等。'],
    ],
    next: SKILL,
  }),
  checkup: turnedAway(4, {
    name: '去安检',
    when: 'SUBWAY==1',
    says: [
      ['an/smile', '报名费收好了。钱没问题，还差耳朵。'],
      ['role/talk', '耳朵怎么了？'],
      ['an', '得验。去永兴医院，点“入职体检”，小佟说悄悄话，你重复一遍。三天以后，回来领上岗证。'],
    ],
    next: CHECKUP,
  }),
  papers: turnedAway(5, {
    name: '去安检',
    when: 'SUBWAY==2',
    says: [
      ['an', '上岗证还在写。写证的那位，写一笔，喝一口茶。'],
      ['an/smile', '体检满三天，来我这儿点“领上岗证”。在那之前，请站在黄线以内，或者回去上别的班。'],
    ],
    next: FIRST_WATCH,
    bWaits: true,
  }),
  cow: turnedAway(6, {
    name: '牛在哪儿买？',
    when: 'RANCH==1&&RUINED(36)==0&&RANCHANIMALS==0',
    says: [
      ['mu/smile', '草有了，栅栏有了，门铃也有了。就差一个会哞的。'],
      ['role/talk', '哪儿有牛？'],
      ['mu/happy', '助农中心后院站着一头牛犊，一千二。点“买牲口”，给它起个名字，往回走，它自己跟着你。'],
    ],
    next: CALF,
  }),
  houseForOne: turnedAway(7, {
    name: '我想买房',
    when: 'LIFE==1&&FAMILY<2',
    says: [
      ['hong/happy', '有眼光！几口人住？'],
      ['role/talk', '现在……就我一口。'],
      ['hong/smile', '一口人住三间，光回声就要占两间。等爸妈和妹妹都到了永兴，四口人一起来，我把钥匙擦亮。'],
      ['hong', '眼下先租一间。出租屋，一租就是三十天，比天天找床省心。'],
    ],
    place: 'BuildingRentedhouse',
  }),
  houseForTwo: turnedAway(8, {
    name: '我想买房',
    when: `LIFE==2&&PLOTTASK(${ELEVEN})<3`,
    says: [
      ['hong/happy', '欢迎！写谁的名字？'],
      ['role/talk', '写小满的。他十岁。'],
      ['hong/smile', '十岁！银行柜台高，他踮脚也够不着。等他十八，我给他留一间朝南的，八年，不算久。'],
      ['hong', '这八年先租着。出租屋有三种房，最好的那种，墙是平的。'],
    ],
    place: 'BuildingRentedhouse',
  }),
  houseForTwoLater: turnedAway(21, {
    name: '我想买房',
    when: `LIFE==2&&PLOTTASK(${ELEVEN})>2`,
    says: [
      ['hong/happy', '欢迎！写谁的名字？'],
      ['role/talk', '写小满的。他十一了。'],
      ['hong/smile', '十一！那还差七年。柜台没矮，是他高了。朝南那间，我接着给他留。'],
      ['hong', '这七年先租着。出租屋有三种房，最好的那种，墙是平的。'],
    ],
    place: 'BuildingRentedhouse',
  }),
  smallFlat: turnedAway(9, {
    name: '想住这儿',
    when: 'LIFE==1&&OWNHOUSE()==0&&HOUSELOAN==0&&HOUSEKEYS(1)==0',
    says: [[null, '门口贴着一张纸：看房找洪经理，他在房产中介。看猫不用预约。']],
    place: 'BuildingHouseAgent',
  }),
  drawnFlat: turnedAway(10, {
    name: '想住这儿',
    when: 'LIFE==1&&OWNHOUSE(2)==0&&HOUSEKEYS(2)==0',
    says: [[null, '牌子上写着：本园不卖，只摇。第四十三天起，一家人到齐了，去房产中介摇号。下面有人添了一句：手要稳，其实没用。']],
    place: 'BuildingHouseAgent',
  }),
  ringForHim: turnedAway(11, {
    name: '我想上台',
    when: 'LIFE==1&&DAY<20',
    says: [
      [null, '卷帘门开了一条缝，里面伸出一只拧着螺丝的铁手，递给你一张纸条。'],
      [null, '纸条上写着：拳台刚刷漆，没干。第二十天开门，机器人白送，陪它就行。'],
    ],
    bWaits: true,
  }),
  ringForHer: turnedAway(12, {
    name: '我想上台',
    when: 'LIFE==2',
    says: [[null, '门上贴着：本馆选手已满，还多出来一台冰箱。想赢点什么的，隔壁电玩城，两块钱一回。']],
    place: 'BuildingArcade',
  }),
  coveredForHim: turnedAway(13, {
    name: '掀开那块布',
    when: 'LIFE==1&&DAY<55',
    says: [[null, '布底下是台新机器，在自己练习扇翅膀。布上别着一张条子：还不会飞，第五十五天再来。']],
    bWaits: true,
  }),
  coveredForHer: turnedAway(14, {
    name: '掀开那块布',
    when: 'LIFE==2&&DAY<77',
    says: [[null, '布底下是台新机器，在自己练习扇翅膀。布上别着一张条子：还不会飞，第七十七天再来。']],
    bWaits: true,
  }),
  emptyStands: turnedAway(15, {
    name: '台子怎么空着？',
    when: `RELICS==0&&PLOTTASK(${CLASS_TRIP})<2`,
    says: [
      ['wu/smile', '嘘。没空着，在等人。我擦了三十年，就差上头那位。'],
      ['role/talk', '那位在哪儿？'],
      ['wu', '就在这馆底下，睡着呢。第六十五天前后，文老师带三十一个孩子来参观，正缺个牵绳的。那么多脚一踩，总要踩醒几个。你那天来。'],
    ],
    bWaits: true,
  }),
  tooFresh: turnedAway(16, {
    name: '松松肩膀',
    when: 'DAY<6',
    says: [
      ['mei/smile', '我看看。……才来几天，肩膀还是软的，按了也是白按。'],
      ['role/talk', '那什么时候不白按？'],
      ['mei', '第六天起，早上七点到晚上八点都行。今天累了，去钟楼底下吃个糖人，甜的也松肩膀。'],
    ],
    place: 'NPCTangRen',
  }),
  unseenHim: turnedAway(17, {
    name: '我要开播',
    when: `LIFE==1&&DAY<34&&PLOTTASK(${ON_AIR})<2`,
    says: [
      ['@', '玻璃门里有人在数：五、四、三……数完，又从头数。'],
      [null, '门上贴着：镜头先挑人，人再挑镜头。第三十四天前后，阿绫会给你发消息，杆子她带着。'],
    ],
    bWaits: true,
  }),
  unseenHer: turnedAway(18, {
    name: '我要开播',
    when: `LIFE==2&&DAY<46&&PLOTTASK(${ON_AIR})<2`,
    says: [
      ['@', '玻璃门里有人在数：五、四、三……数完，又从头数。'],
      [null, '门上贴着：镜头先挑人，人再挑镜头。第四十六天前后，阿绫会给你发消息，杆子她带着。'],
    ],
    bWaits: true,
  }),
  brotherToSchool: turnedAway(19, {
    name: '给小满报名',
    when: `LIFE==2&&PLOTTASK(${SCHOOL_GATE})<2`,
    says: [
      ['teacher/smile', '谁上学？站直了我看看。……不是你，是他。'],
      ['brother/shy', '我一直站着呢。鞋带松了，所以矮一点。'],
      ['teacher/talk', '头几天试读，不收钱。留下来念，借读费八百五，第十二天晚上学校打电话来收。'],
      ['teacher/smile', '表上还有一格，写住址。宾馆不算。先租间有门的屋子，第八天起带他来，窗边那个座我先不给人。'],
    ],
    bWaits: true,
  }),
  weddingForFour: turnedAway(20, {
    name: '登记结婚',
    when: `${ENGAGED}&&MARRIED==0&&FAMILY!=2&&MISSING(4)==0&&MISSING(18)==0&&RUINED(11)==0`,
    says: [
      ['su/smile', '章我蘸好了。……你爸妈呢？'],
      ['role/talk', '这阵子不在永兴。'],
      ['su', '那先晾着。椅子摆了八把，头两把是他们的。等一家人在城里住下了，你们再来。'],
    ],
    bWaits: true,
  }),
  wrongBride: turnedAway(23, {
    name: '登记结婚',
    when: `${ENGAGED}&&MARRIED==0&&FAMILY==2&&RUINED(11)==0&&${WITH_A_FRIEND}`,
    says: [
      ['su/smile', '靠近一点，再近一点……停。表上写的不是这位。'],
      ['role/shy', '我们是出来吃饭的。'],
      ['su', '那先吃饭。把人送到家，再把表上那位带来。'],
    ],
    bWaits: true,
  }),
  weddingInHours: turnedAway(25, {
    name: '登记结婚',
    when: `${ENGAGED}&&MARRIED==0&&FAMILY==2&&MISSING(4)==0&&MISSING(18)==0&&RUINED(11)==0&&[HOUR<9||HOUR>=18]&&${NO_FRIEND_BESIDE}`,
    says: [
      ['su/smile', '章睡了。它早上九点醒，晚上六点睡，比我准。'],
      ['su', '早上九点来。那天要笑一整天，你们先睡够。'],
    ],
    bWaits: true,
  }),
  hospitalForWalkers: turnedAway(24, {
    name: '看病',
    when: 'HEALTH<40',
    says: [
      ['tong/tired', '这、这儿收躺着来的。您是走着来的，我真羡慕。'],
      ['tong/smile', '出门去街坊诊所，找陆医生买点药。慢、慢点走，我也慢点说。'],
    ],
    place: 'Buildinglinic',
  }),
  waiterTomorrow: turnedAway(22, {
    name: '跑堂打工',
    when: WAITERS_TOMORROW,
    says: [[null, '柜台上压着一张条子：招跑堂，明天上午十点起。手稳的来，手不稳的，今晚先端碗水练练。']],
    bWaits: true,
  }),
} as const;
