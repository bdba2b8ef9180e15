/*
 * Tells how the son buys a house, as a start condition, a chain of tasks and two talks. The chain
 * leads from the agent through five days of saving, the bank statement, the contract and the key,
 * and then continues with the `firstDay` tasks from the home story. `untilFlood` wraps the whole
 * chain, while the start condition checks for itself that there has been no flood, no house and no
 * loan. The export hands all of these to `wayIn` together.
 */
import { asks, BRANCH, series, untilFlood } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { firstDay } from '#content/tables/home/home.story';
import { wayIn } from '#content/wayIn';

/**
 * In the first task AGENT is both the path point to walk to and the tag of the person to talk to,
 * so it has to be valid as both.
 */
const [AGENT, BANK] = ['BuildingHouseAgent', 'BuildingBank'];
/**
 * Shared by the first task and by `houseBegins`, so that the offer opens the chain at its start.
 */
const FIRST = 213_006_010;
/**
 * The first task starts this talk and also waits for it to finish, so the deed, the task's story
 * id and the talk itself have to use the same number.
 */
const MEETING = 313_006_010;

/**
 * How the son buys a house, from the bank statement until the old key hangs on its nail. The flood ends this story, because nobody can sleep in the
 * house for a long time afterwards.
 */
const house = untilFlood(
  series(613_006_010, BRANCH, [
    {
      id: FIRST,
      preTitle: '房子：',
      title: '四个人，两把钥匙',
      shortDesc: '找洪经理问首付，%down1',
      desc: '幸福公寓的墙薄，妈妈咳一声，隔壁说“多喝水”。你路过中介门口，橱窗里有一扇自己的门，底下还写着：首付。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING],
      receiveTaskPathPointId: AGENT,
      executeTaskNpcTag: AGENT,
      executeTitle: '推门进去',
      executeTaskStoryId: MEETING,
    },
    {
      id: 213_006_020,
      preTitle: '房子：',
      title: '连着五天',
      shortDesc: '剩三百 %c/%m 天，%down1',
      desc: '洪经理要看一张纸。纸上说：连着五天，每天至少剩下三百。存进银行的也算花掉，这五天先别存。',
      tip: '从今天数起，夜里数一回。哪天剩得不到三百，第二天从头再数。',
      deed: ['MSG_DAY_WITH_SAVINGS', '', 'CONTINUE_ACCUMULATE', 5],
      receiveTaskPathPointId: 'wellPaidWork',
    },
    {
      id: 213_006_025,
      baseTaskId: 613_006_015,
      preTitle: '房子：',
      title: '写在纸上',
      shortDesc: '去永兴银行打五日流水',
      desc: '五天，每天三百，你自己数过了。秦柜员说，自己数的叫心里有数，她数的才叫流水。',
      deed: ['MSG_PRINT_STATEMENT', '1', 'ACCUMULATE', 1],
      receiveTaskPathPointId: BANK,
    },
    {
      id: 213_006_030,
      baseTaskId: 613_006_030,
      preTitle: '房子：',
      title: '签字，别抖',
      shortDesc: '交首付买房，%down1',
      desc: '首付一交，剩下的一期一期来。笔很沉，手很轻，名字写得比哪次都慢。',
      tip: '连着五天，每天剩下三百，银行才点头。数到第几天了，背包里的流水单记着。',
      deed: ['MSG_BUY_HOUSE', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: AGENT,
    },
    {
      id: 213_006_040,
      baseTaskId: 613_006_040,
      preTitle: '房子：',
      title: '自己的门',
      shortDesc: '去洪经理那儿拿钥匙',
      desc: '配钥匙要两天。爸爸说正好，他要先把门槛量一量。',
      condition: 'KEYSMADE==1',
      waits: [['KEYSMADE==1', '钥匙还在配，过一天再来']],
      deed: ['MSG_TAKE_HOUSE', '', 'GREATOREQUAL', 1, 'early'],
      receiveTaskPathPointId: AGENT,
      rewardItems: [[2, 200]],
    },
    ...firstDay,
  ]),
);
/** Begins once the family lives in the rented flat. */
const houseBegins = asks(FIRST, [7, 18], 'SINCEFLOOD==0&&FAMILY==2&&OWNHOUSE()==0&&HOUSELOAN==0');

/**
 * The figures are spoken text and don't follow the tables. 52 square metres, a price of 60,000 and
 * 18,000 down repeat the small house in `house_type_db`, and 300 a day for five days repeats
 * `flowingWater5` and the savings task. A change to one of those needs a change here and in the
 * task texts.
 */
const houseMeeting = story(MEETING, [
  ['hong/happy', '请进！您在橱窗外头站了十分钟，玻璃都让您看热了。'],
  ['role/talk', '我……就看看。'],
  ['hong', '看看好！十个买房的，九个是从“看看”开始的。第十个走错门了。'],
  ['hong/smile', '几口人？'],
  ['role/talk', '四口。', [asked('妹妹要张书桌', '（他在本子上写：朝南。）'), asked('妈妈要个大灶', '（他在本子上写：通风。）')]],
  ['hong', '永兴小区，五十二平，三间加厨卫。缺点？离菜市场太近，早上会被葱香叫醒。'],
  ['role/wow', '要多少钱？'],
  ['hong', '六万。先付一万八，剩下的每三天一期。银行只问一件事：你每天剩不剩得下钱。连着五天，每天三百。'],
  ['role/talk', '……五天。'],
  ['hong/happy', '对。这五天钱别往银行存，存进去的它当你花了。五天以后，你再来“看看”。'],
]);

/** The call home after the contract is signed, while the agent waits for his pen. */
const firstHouse = story(313_006_020, [
  [null, '名字签完了。笔还在手里，洪经理等着收笔。'],
  ['hong/smile', '不急。头一回签自己家的，都舍不得撂笔。'],
  [null, '你拨了家里的电话。才响一声，就有人接。'],
  ['motherCalls/wow', '喂？怎么了？吃了没有？'],
  ['role/shy', '妈，我买房了。'],
  [null, '电话里没声音。过了一会儿，有人擤鼻子。'],
  ['motherCalls/smile', '……你爸问，门槛高不高。'],
  ['role/talk', '不高。'],
  ['fatherCalls', '那我砌一道。往后水来了，也得先敲门。'],
  ['motherCalls/happy', '别听他的。今天吃好点，别省。'],
  ['hong/happy', '（他递来一张纸巾。）拿着。房子里头，就这个不算钱。'],
]);

/**
 * `houseBegins` is a function that still needs a number, so it is called here, while the series is
 * passed as it is. Each talk is a list of rows, which is why both are spread into one flat list.
 */
export default wayIn({
  asksHim: [houseBegins(50)],
  seriesForHim: [house],
  stories: [...houseMeeting, ...firstHouse],
});
