/*
 * Brings the sand table into the town: an option at the arcade, lines there that change with the
 * player's wins, and a series of four tasks with two conversations. The series starts with an
 * invitation, goes on with two tasks that count finished battles, and ends with a second talk.
 * Progress on the invitation opens the option, and so does enough time in town. The parts refer to
 * each other by id, so the ids that they share are constants.
 */
import { opens } from '#content/goods/opens';
import { asks, BRANCH, series, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * Item that the two battle tasks pay: 40 for the first and 80 for the second, 120 together.
 */
const BELIEF = ItemConst.ITEM_ID_BELIEF_POINT;

/** Id of the arcade's row with its options on the map. */
const ARCADE = 129;
/**
 * Where the tasks send the player. ARCADE stands for the same building in the option and the
 * moments, so both must change together.
 */
const PLACE = 'BuildingArcade';
/** From these days on, the player has passed the arcade often enough to play without an invitation. */
const FOUND = 'LIFE==1&&DAY>54||DAY>76';
/**
 * First and last task of the series. FIRST is also named by the option's condition and by the asks
 * of both lives.
 */
const [FIRST, TASTE] = [232_001_010, 232_001_040];
/** Option that opens the sand table. */
const TABLE = 532_001_010;
/**
 * Conversations of the first and last task. Each id is used twice, by talkAt in the task and by
 * story below, and both uses must agree.
 */
const [ASKED, TASTED] = [332_001_010, 332_001_040];

/**
 * FOUND contains ||, so the first moment puts it in brackets: without them, SANDWON(1)==0 would
 * belong to DAY>76 alone, and in life 1 the line would still show after a win. The option's
 * condition joins it with || and needs no brackets. The later moments follow the wins: SANDWON(1)
 * from 1 to 4, then 5, and at last SANDWON(5) at 6. The closing hour 20 is told again in a task's
 * tip, as eight in the evening.
 */
export default wayIn({
  offers: {
    sandTable: {
      id: TABLE,
      name: '沙盘战斗',
      // Open after the invitation, or when the player has been in town for long enough.
      Condition: `PLOTTASK(${FIRST})>1||${FOUND}`,
      hours: { from: 7, to: 20 },
      does: ['MSG_FINISH_SAND_TABLE_STAGE'],
      effects: [opens('vGameZintHubDialog')],
    },
  },
  talk: [[ARCADE, '', [], ['sandTable']]],
  moments: [
    [ARCADE, `[${FOUND}]&&SANDWON(1)==0`, '最里面一张大桌子，装着一整座沙子做的永兴。两个人正为豆花吵得脸红。'],
    [ARCADE, 'SANDWON(1)>0&&SANDWON(1)<5', '沙盘上的老街面馆有了一点颜色。有人趴在桌边闻，说有汤味。'],
    [ARCADE, 'SANDWON(1)==5&&SANDWON(5)<6', '沙盘边上排着队，每个人手里都有一个主意，和一碗东西。'],
    [ARCADE, 'SANDWON(5)==6', '沙盘上的永兴全上了色。小羽每天来擦桌子，顺便看看自己家。'],
  ],
  asksHim: [asks(FIRST, [8, 18])(55)],
  asksHer: [asks(FIRST, [8, 18])(77)],
  series: [
    series(632_001_010, BRANCH, [
      {
        id: FIRST,
        preTitle: '沙盘：',
        title: '豆花放什么',
        shortDesc: '去电玩城找小羽',
        desc: '小羽说，豆花就该放盐。他问了一条街，没有人肯跟他吵。他在电玩城最里面那张桌子等你，豆花买好了两碗。',
        ...talkAt(PLACE, '听说你要吵架？', ASKED),
        executeOptionId: TABLE,
      },
      {
        id: 232_001_020,
        preTitle: '沙盘：',
        title: '沙子说了算',
        shortDesc: '在沙盘上吵赢一场',
        desc: '按住自己的城堡，拖到别处，人就去了。谁的城堡先没了，谁就尝一口对面的。',
        tip: '到电玩城点“沙盘战斗”。沙盘晚上八点盖布。',
        deed: ['MSG_FINISH_SAND_TABLE_STAGE', '', 'ACCUMULATE', 1, 'early'],
        receiveTaskPathPointId: PLACE,
        rewardItems: [[BELIEF, 40]],
      },
      {
        id: 232_001_030,
        preTitle: '沙盘：',
        title: '满街都有主意',
        shortDesc: '吵赢 %c/%m 场',
        desc: '小羽输了，反倒高兴，到处说这儿有人肯吵。袁嫂放下了包子，汤婶关小了火，都来了。',
        tip: '赢了会得信仰点，在练兵帐篷里用。替你说话的人强了，城堡就长得快。',
        deed: ['MSG_FINISH_SAND_TABLE_STAGE', '', 'ACCUMULATE', 3, 'early'],
        receiveTaskPathPointId: PLACE,
        rewardItems: [[BELIEF, 80]],
      },
      {
        id: TASTE,
        preTitle: '沙盘：',
        title: '另一碗',
        shortDesc: '去电玩城找小羽',
        desc: '小羽托人带话：有件事要当面说。语气很重，像是想了一夜。',
        ...talkAt(PLACE, '什么事这么急？', TASTED),
      },
    ]),
  ],
  stories: [
    ...story(ASKED, [
      ['xiaoyu/angry', '你来评评理。豆花，放糖，还是放盐？'],
      ['role/smile', '……糖？'],
      ['xiaoyu/wow', '终于！一条街的人都说“都行”。都行怎么吵？'],
      ['role/talk', '为什么一定要吵？'],
      [
        'xiaoyu/talk',
        '不吵的话，我怎么知道自己为什么爱吃咸的。',
        [
          asked('那就在沙盘上吵。', '（他把袖子卷了起来，又放下了，又卷了起来。）'),
          asked('豆花都凉了。', '（他把两碗都往你这边推了推。）凉了更说明问题。'),
        ],
      ],
      [null, '桌子很大，整座永兴都在上面，沙子做的，连电玩城也有一座，里面还有一张更小的桌子。'],
      ['xiaoyu/happy', '规矩就一条：输的人，尝一口对面那碗。'],
    ]),
    ...story(TASTED, [
      ['xiaoyu/shy', '昨天晚上，我一个人，买了一碗甜的。'],
      ['role/wow', '然后呢？'],
      ['xiaoyu/sad', '吃完了。'],
      ['role/smile', '好吃吗？'],
      ['xiaoyu/shy', '……我又买了一碗。'],
      [null, '他看着沙盘上那座红城堡，像在跟一个老朋友商量。'],
      ['xiaoyu/talk', '这件事你先别说出去。等我想好了站哪边，再跟你吵一场大的。'],
    ]),
  ],
});
