/*
 * Brings the player to the robot hall and through the first steps there. An invitation starts a
 * series of five tasks: a talk with 小光, a fight against the mattress, packing props, a ranked
 * fight and a closing talk. Apart from that, the hall offers its services by condition, so that
 * somebody who was never invited can still get a robot. The two talks are told at the end, and the
 * tasks refer to them by id.
 */
import { opens } from '#content/goods/opens';
import { asks, BRANCH, series, talkAt } from '#content/goods/series/series';
import { asked, tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { COME_AND_SEE, FIRST_FIGHT, MEETING } from '@/game/robotfight/rows';

/** Ids of the people who answer at the hall and at 小光's workshop. */
const [HALL, GUANG] = [130, 40];
const PLACE = 'BuildingRobotFight';
/**
 * Ties the last task to the story it plays; both sides must use the same id.
 */
const FAREWELL = 333_001_100;
/** The first task at 小光's workbench. */
const WORKBENCH = 228_050_010;
/** The hall is open from here on, whether or not the player has been invited. */
const OPEN = 'LIFE==1&&DAY>19';

/**
 * Binds the short name `guang` to the shown name and the figure, so that lines can say
 * `guang/smile`.
 */
const story = tellWith({ guang: ['小光', 'NPCJiqirenXiaoGuang'] });

/**
 * The keys in `offers` are the names that `talk` lists, so a renamed offer has to be renamed there
 * too. The first offer needs just the open hall, from day 20 on; the other two also need a robot,
 * as without one there is nobody to send into a ranked fight or to exchange. The remarks at the
 * hall split the ranks without overlap: below 6, from 6 to 25, and from 26, where
 * happy_fight_rank_level_db begins its last tier. If the tiers move, these bounds have to follow.
 */
export default wayIn({
  offers: {
    myRobot: { id: 533_001_010, name: '我的机器人', Condition: OPEN, effects: [{ do: 'act', verb: 'robots.visit' }] },
    rankFight: { id: 533_001_020, name: '排位赛', Condition: `${OPEN}&&ROBOT>0`, effects: [opens('vHappyFightFindEnemyDialog')] },
    otherRobot: {
      id: 533_001_030,
      name: '换个伙伴',
      Condition: `${OPEN}&&ROBOT>0`,
      effects: [opens('vHappyFightReceiveRobotDialog')],
    },
  },
  talk: [[HALL, '', [], ['myRobot', 'rankFight', 'otherRobot']]],
  moments: [
    [HALL, 'LIFE==2', '今天没有比赛。门缝里飘出来一股爆米花味。'],
    [HALL, `${OPEN}&&ROBOT==0`, '后院站着五台旧家电，站得笔直，都假装不是在等人。'],
    [HALL, 'ROBOT>0&&ROBOTRANK<6', '你一进门，肚子里有东西哐啷响了一声。不是你的肚子。'],
    [HALL, 'ROBOTRANK>5&&ROBOTRANK<26', '海报边上多了一张小的，画的是你和它。钢铁无情四个字，被贴住了一半。'],
    [HALL, 'ROBOTRANK>25', '门口的小孩不买票了，说要等“钢铁无情”本人带他进去。'],
    [GUANG, 'ROBOT>0', '哔--哔。（它问，那位吃得好不好）'],
  ],
  // A player who has a task at 小光's workbench isn't invited: he speaks of that first, and the player finds the hall alone.
  asksHim: [asks(COME_AND_SEE, [8, 19], `ROBOT==0&&[TAKEAPART==0||PLOTTASK(${WORKBENCH})>1]`)(60)],
  series: [
    series(633_002_010, BRANCH, [
      {
        id: COME_AND_SEE,
        preTitle: '机甲：',
        title: '没人要的冰箱',
        shortDesc: '去机甲格斗馆找小光',
        desc: '小光托人带话，只有一个字：哔。带话的人说，它哔得很长，好像是急事，又好像是好事。',
        ...talkAt(PLACE, '哪儿哔的？', MEETING),
      },
      {
        id: FIRST_FIGHT,
        preTitle: '机甲：',
        title: '跟床垫打一架',
        shortDesc: '带它练一场',
        desc: '小光说，先跟床垫打。床垫挨了三十年，脾气最好。',
        tip: '到机甲格斗馆点“我的机器人”，挑一台带回家，再点“练一场”。肚子里有什么，手里就掏什么。',
        deed: ['MSG_HAPPY_FIGHT_DO_TRAIN', '', 'ACCUMULATE', 1, 'early'],
        receiveTaskPathPointId: PLACE,
      },
      {
        id: 233_001_030,
        preTitle: '机甲：',
        title: '塞得下就带上',
        shortDesc: '往它肚子里装 %c/%m 次道具',
        desc: '会打的不如会装的。葛老爷子说，这跟牌一样，手里得有货。',
        tip: '在“我的机器人”里点“它的事”，再点“装道具”。道具能扭、能练、能敲门赢回来。',
        deed: ['MSG_HAPPY_FIGHT_PUT_PROP_TO_BAG', '', 'ACCUMULATE', 4, 'early'],
        receiveTaskPathPointId: PLACE,
      },
      {
        id: 233_001_040,
        preTitle: '机甲：',
        title: '走廊里的三扇门',
        shortDesc: '打一场排位赛',
        desc: '街坊们的机器人都在后台热身。敲一扇门，谁开就跟谁打。打完要互相扶起来，这是规矩。',
        tip: '到机甲格斗馆点“排位赛”。',
        deed: ['MSG_HAPPY_FIGHT_JOIN_RANK', '', 'ACCUMULATE', 1, 'early'],
        receiveTaskPathPointId: PLACE,
      },
      {
        id: 233_001_050,
        preTitle: '机甲：',
        title: '小光有话说',
        shortDesc: '去机甲格斗馆找小光',
        desc: '小光在后院等你。它把每台旧家电的插头都擦了一遍，擦得很慢。',
        ...talkAt(PLACE, '怎么了，小光？', FAREWELL),
        rewardItems: [[133_000_001, 30]],
      },
    ]),
  ],
  stories: [
    ...story(MEETING, [
      [null, '格斗馆的后院里站着五台旧家电。冰箱、电饭锅、音箱、电视、收银机。都洗过脸。'],
      ['guang/talk', '哔哔，哔--（它说，人家不要的，它捡回来，修好了，会走路）'],
      ['role/wow', '会走路……冰箱？'],
      [
        'guang/smile',
        '哔！（它说，还会打架，不疼的那种）',
        [
          asked('为什么要打架？', '（它想了很久。）哔--哔。（它说，站在台上，就有人看着它们。从前在厨房里，没人看）'),
          asked('要花多少钱？', '（它连连摆手，螺丝都摆松了一颗。）哔！（它说，不要钱，陪就行）'),
        ],
      ],
      [null, '五台家电一起往前挪了半步，又一起装作没有挪。'],
      ['guang/happy', '哔--（它说，挑一台吧。没挑上的会给你们开门，它们说好了的）'],
    ]),
    ...story(FAREWELL, [
      ['guang/talk', '哔哔。（它说，昨晚它去看比赛了，坐第一排，举了牌子）'],
      ['role/smile', '牌子上写的什么？'],
      ['guang/smile', '哔。（它说，写的是“哔”）'],
      [null, '你的机器人站在门口，假装在看天。它肚子里的东西轻轻响了一下。'],
      ['guang/happy', '哔--哔哔哔。（它说，这点机器人币，给它买点好吃的。它夜里会饿，它不说）'],
    ]),
  ],
});
