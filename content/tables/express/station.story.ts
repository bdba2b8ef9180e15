/*
 * Tells in two task series how the player comes to mind the station and later gets employees. The
 * first goes from a talk to two hours of work; the second leads from another talk through a
 * certificate and hiring to training one employee. Both are joined and handed to wayIn together
 * with their start conditions, conversations and closing thanks. Talks and steps are tied by
 * number: a step opens a story and is done when that same story has ended.
 */
import { asks, BRANCH, join, series } from '#content/goods/series/series';
import { story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/**
 * First entry of a reward pair; the second is the amount, so [GOLD, 20] gives twenty.
 */
const GOLD = 2;
/**
 * The start condition and the first step share this number. The job in job_agent_jobs_db.ts also
 * has it, written out inside its condition text, so a new number must be put there by hand.
 */
const FIRST = 209_001_010;
/**
 * Needed in three places that must agree: the deed that waits for the story, the story that the
 * step opens, and the conversation itself.
 */
const MEETING = 309_001_010;
/**
 * Opens the second series; staffBegins asks for this step, so it has to stay the id of the first
 * entry in `together`.
 */
const STAFF = 209_003_010;
/**
 * Links the step about the points card to its conversation, in the same three places as MEETING.
 */
const ADVICE = 309_003_010;

/** 冯站长 goes for noodles, for the first time in eleven years, and the player minds the station. */
const alone = series(609_001_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '驿站：',
    title: '一碗面的工夫',
    shortDesc: '到飞鸟驿站找冯站长',
    desc: '飞鸟驿站门口贴了张纸：找个耳朵好的，替我一碗面的工夫。纸是十一年前贴的，墨是今天新描的。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING],
    receiveTaskPathPointId: 'BuildingExpress',
    executeTaskNpcTag: 'BuildingExpress',
    executeTitle: '我耳朵还行',
    executeTaskStoryId: MEETING,
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 209_001_020,
    preTitle: '驿站：',
    title: '替他一碗面',
    shortDesc: '在驿站干 %c/%m 个钟头',
    desc: '冯站长说去去就回。他带了把椅子，还带了枕头。',
    tip: '在飞鸟驿站点“开工”。客人头上有圈，点一下，听他报编号，再去货架上点。',
    deed: ['MSG_EXPRESS_WORK_TIME', '', 'ACCUMULATE', 2],
    receiveTaskPathPointId: 'BuildingExpress',
    rewardItems: [[GOLD, 60]],
  },
]);

/** 冯站长 now goes for noodles often, so the player needs employees. */
const together = series(609_003_010, BRANCH, [
  {
    id: STAFF,
    preTitle: '驿站：',
    title: '差一个章的积分卡',
    shortDesc: '去飞鸟驿站找冯站长',
    desc: '冯站长托人带话，说有件要紧事，当面才说得清。带话的人说，他嘴角还有葱花。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', ADVICE],
    receiveTaskPathPointId: 'BuildingExpress',
    executeTaskNpcTag: 'BuildingExpress',
    executeTitle: '您找我？',
    executeTaskStoryId: ADVICE,
  },
  {
    id: 209_003_020,
    preTitle: '驿站：',
    title: '管人的证',
    shortDesc: '去学驿站管理证，%short200',
    desc: '总部的规矩：管包裹靠耳朵，管人得有证。证在网吧里，夹在两个钟头的录像后面。',
    tip: '在通宵网吧点“学驿站管理证”，两百块，两个钟头。',
    deed: ['MSG_GOT_ITEM', '109000001', 'GREATOREQUAL', 1, 'early'],
    receiveTaskPathPointId: 'BuildingInternetBar',
  },
  {
    id: 209_003_030,
    preTitle: '驿站：',
    title: '多一双手',
    shortDesc: '在驿站招 %c/%m 个人',
    desc: '江小棠腿快，韩伯认得每条街，胡乐站着也能睡。三个人都说自己随时能来，胡乐说的时候闭着眼。',
    tip: '在驿站点“开工”，再点“管理”，到“员工”里招人。别忘了给他派个岗位。',
    deed: ['MSG_EXPRESS_STAFF_HIRE', '', 'GREATOREQUAL', 1, 'early'],
    receiveTaskPathPointId: 'BuildingExpress',
    rewardItems: [[GOLD, 40]],
  },
  {
    id: 209_003_040,
    preTitle: '驿站：',
    title: '带出一个来',
    shortDesc: '把一个员工带到“摸清门路”',
    desc: '头几天他会把二排三念成三排二。别急，你也念过。',
    tip: '他招呼客人、看你干活，都长本事。本事长一级，他的客人就多付一成。',
    deed: ['MSG_EXPRESS_STAFF_LV', '', 'GREATOREQUAL', 2, 'early'],
    receiveTaskPathPointId: 'BuildingExpress',
    rewardItems: [[GOLD, 80]],
  },
]);
/**
 * Joining doesn't chain the two parts: each has its own start condition below, and the second
 * waits for STATION>=2, not for the last step of the first.
 */
const station = join(alone, together);

/** Only for players who haven't worked at the station yet. */
const stationBegins = asks(FIRST, [8, 18], 'STATION==0');
/** Only for players who have worked at the station a little, and know what employees are good for. */
const staffBegins = asks(STAFF, [8, 18], 'STATION>=2');

/**
 * Both lives share conditions and steps; only the numbers passed to the conditions differ, 14 and
 * 32 for him, 16 and 30 for her. The thanks belong to the last step of each series and quote its
 * id as a plain number, so renumbering a step means changing it here too.
 */
export default wayIn({
  asksHim: [stationBegins(14), staffBegins(32)],
  asksHer: [stationBegins(16), staffBegins(30)],
  series: [station],
  stories: [
    // How the player gets the station
    ...story(
      MEETING,
      [
        ['feng', '嘘。……你听，这箱是什么？'],
        [
          'role/talk',
          '（摇一摇，里头咕噜了一声。）',
          [
            ['是鞋', '一双鞋。……一只大，一只小。'],
            ['是饿', '好像……是我肚子。'],
          ],
        ],
        ['feng/happy', '行，耳朵是好的！十一年了，头一个没说“是快递”的。'],
        ['feng', '规矩就一条：客人报编号，你去货架上拿。一杠三，就是第一排第三个。拿错了他不生气，包裹生气。'],
        ['role/smile', '那您呢？'],
        ['feng/smile', '我去吃面。钱归你，货架不够、机器不灵，也归你，从赚的里头出。……汤婶的面，凉了不等人。'],
      ],
      { npcId: 25, addFavority: 2 },
    ),
    // How the player gets employees
    ...story(
      ADVICE,
      [
        ['feng', '你看，面馆的积分卡。盖满十个章，送一碗。'],
        ['role/wow', '您上个月才去头一回，这就九个了？'],
        ['feng/happy', '汤婶的面，一碗管一天，一天吃三碗。……所以我得常去。你一个人跑，鞋底都薄了。'],
        [
          'role/talk',
          '（低头看了看鞋。）',
          [
            ['请人帮忙', '那就请个人来帮忙？'],
            ['买双新鞋', '我可以买双厚底的。'],
          ],
        ],
        ['feng', '鞋不会念编号，人会。江小棠、韩伯、胡乐，都等着呢。总部说了，管人得先有管理证，通宵网吧能学。'],
        ['feng/smile', '管人跟听包裹一样：先听，再动手。他要是没声了，多半是睡着了。'],
      ],
      { npcId: 25, addFavority: 2 },
    ),
  ],
  thanks: [
    [209_001_020, 'feng/smile', '两个钟头，一碗面。汤我也喝了。包裹们都夸你耳朵好。'],
    [209_003_040, 'feng/happy', '他把二排三念成了二排三。我在门外听见的，站了好一会儿。'],
  ],
});
