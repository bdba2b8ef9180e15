/*
 * Supplies the events of the hiring stage, in which people join, leave or change the mood before
 * development starts. The events are built with the same helpers as those of the development stage
 * and go into the same table. What happens here carries over: event 40 needs the prize-winning
 * artist and brings in `COLLEAGUE.trainee`, the colleague that event 35 in devEvents.ts depends
 * on. The producer's talents matter in both stages too, with `TALENT.cooks` drawing new people in
 * each.
 */
import { COLLEAGUE, colleagueJoins, costs, joins, leaves, looks, runs, soul, TALENT } from '#content/goods/producer';
import { eventsOf } from '#content/goods/producerEvents';
import { rows } from '@/cfg';
import { STAGE } from '@/game/producer/flow';

/**
 * `ends` is not taken from `eventsOf`, so this list holds no endings. Numbers 1 to 20 are general,
 * 30 to 33 need a talent and 40 to 43 need a certain colleague. `joins` takes a kind of colleague,
 * so event 32 lists `joins(2)` and `joins(3)` for two newcomers, whereas `colleagueJoins` brings a
 * particular one. Event 11 can lose a person of kind 1, and its limit `CREW(1)>1` keeps at least
 * one behind. In event 30, `costs(-3)` means money saved by haggling.
 */
const { happens, asks } = eventsOf(STAGE.hire, 10);

// People come, look round, and stay or not
export default rows('producer_event_db', 'common', [
  happens(1, '苗姐领来三个人，其中一个是修空调的。他留下了。', [joins(1)], { said: [0, '空调也是代码。'] }),
  asks(2, '应聘的人问：加班吗？', [
    ['不加', '他笑了。笑完又问了一遍。', soul(10)],
    ['有夜宵', '八个人同时抬头：什么夜宵？', runs(15), costs(1.2)],
    ['看情况', '他看了看情况，打开了窗。', looks(3)],
  ]),
  happens(3, '一份简历折成纸飞机，从窗口飞进来。上面写着：会落地。', [soul(10)]),
  asks(4, '两个人抢靠窗的桌子，尺子都拿出来了。', [
    ['抽签', '输的人画了一扇窗，比真的好看。', looks(12)],
    ['桌子锯两半', '两个人都靠窗了，就是膝盖靠在一起。', runs(6), soul(5)],
    ['再开一扇窗', '房东听见了锯子的声音。', looks(9), soul(9), costs(2)],
  ]),
  asks(
    5,
    '江总昨晚有了一个愿景。今早又有了一个。',
    [
      ['做第一个', '他有点失落：第二个更大。', runs(12)],
      ['做第二个', '全体重来。气氛倒是热闹。', soul(16), runs(-5)],
      ['等第三个', '中午就到了，是前两个的合集。', looks(7), soul(4)],
    ],
    { said: [0, '我有一个愿景！'] },
  ),
  happens(6, '面试题是画一匹马。有人画了一张报销单，金额很像。', [runs(8)]),
  happens(7, '电梯停了。爬上来的人都说：我体力好。', [runs(10)]),
  asks(8, '小伙子来面试，妈妈陪着，带了汤。', [
    ['录取小伙子', '汤也留下了。', soul(8)],
    ['录取妈妈', '当天下午，桌面干净了，排期也干净了。', runs(18), soul(-4)],
    ['都录取', '他们吵架也用排期表。', joins(3), costs(2.5)],
  ]),
  asks(9, '椅子到了七把。人有点多。', [
    ['轮流坐', '站着的人想得快。', runs(10)],
    ['再买一把', '新椅子会转。一下午没人干活。', looks(5), soul(9), costs(0.8)],
    ['江总站着', '他说站得高，看得远。看了一下午。', soul(6)],
  ]),
  happens(10, '房东来收租，看见桌子底下的被子，问：这算不算一间？', [costs(1.5)], { said: [1, '我交过了，用代码。'] }),
  asks(
    11,
    '对面公司来挖人，带着奶茶。',
    [
      ['我们也有', '两杯奶茶，谁也没走。', runs(6), soul(6), costs(1)],
      ['讲讲梦想', '挖人的那位听哭了，留了下来。', joins(2), runs(-6)],
      ['让他挖', '走了一个，奶茶剩了两杯。', leaves(1), soul(5)],
    ],
    { limits: 'CREW(1)>1' },
  ),
  happens(12, '欢迎蛋糕写错了名字。写的那个人，下午也来报到了。', [joins(3)]),
  asks(13, '有人的简历只有一行：我来了。', [
    ['欢迎', '他第二天写了第二行：我饿了。', soul(14)],
    ['请写详细点', '他写：我坐公交来了。', runs(7)],
  ]),
  happens(14, '第一次全体合影。一半人在看别处，一半人在眨眼。', [looks(8)], { said: [2, '我修一下。修三周。'] }),
  happens(15, '新人第一天，密码贴在屏幕上。第二天，全楼都连上了你们的网。', [runs(-9)]),
  happens(16, '有人报到带了自己的盆栽，说它也会看稿子。', [soul(7), looks(3)]),
  asks(17, '电脑只有四台能开机，另外四台会发热。', [
    ['修', '修好三台，第四台学会了唱歌。', runs(13), costs(1.5)],
    ['两人一台', '左手归程序，右手归美术。', soul(9), runs(-4)],
    ['当暖气', '办公室很暖和，大家都困了。', looks(6), runs(-6)],
  ]),
  happens(18, '打印机吐出一张纸：我也想参加面试。没人承认是谁打的。', [soul(9)]),
  happens(19, '一个人来应聘，走错了楼，当天在别家上了半天班。', [runs(-6), soul(4)]),
  asks(20, '工位分好了。靠厕所的那张没人要。', [
    ['你去坐', '你成了全公司消息最灵通的人。', soul(12)],
    ['加一盆花', '花三天就学会了低头。', looks(7), costs(0.5)],
    ['轮流', '第一周轮到江总。第二周厕所搬了。', runs(10), costs(1.4)],
  ]),

  // What the producer brings along
  asks(
    30,
    '谈工资。对方说三，你的手已经在菜场了。',
    [
      ['二块八', '他愣了一下：还送葱吗？', costs(-3)],
      ['一口价', '他说你大气。你的手抖了一下。', soul(12)],
    ],
    { talentId: TALENT.haggle },
  ),
  happens(31, '你第一个到，开灯，烧水。后来的人都以为公司有五十年了。', [runs(13)], { talentId: TALENT.early }),
  happens(32, '你煮了一锅面。门口多了两个人，说闻着像家好公司。', [joins(2), joins(3)], { talentId: TALENT.cooks, weight: 60 }),
  happens(33, '面试太紧张，你讲了个冷笑话。空调自己关了。', [soul(13)], { talentId: TALENT.jokes }),

  // Whoever knows somebody knows somebody else
  happens(40, '得奖美术带来一个徒弟。徒弟带来一盒颜料。', [colleagueJoins(COLLEAGUE.trainee), looks(5)], {
    limits: `COLLEAGUE(${COLLEAGUE.prize})>0`,
  }),
  asks(
    41,
    '话多策划面试了别人两小时，对方一句没说上。',
    [
      ['打断他', '他说：对，打断也是一种玩法。', runs(10)],
      ['让他说完', '说完天黑了。最后一句挺好。', soul(15), runs(-5)],
    ],
    { limits: `COLLEAGUE(${COLLEAGUE.talker})>0` },
  ),
  happens(42, '键盘老手坐下敲了一行字。隔壁的人站起来关窗，以为下雨了。', [runs(14)], { limits: `COLLEAGUE(${COLLEAGUE.keyboard})>0` }),
  happens(43, '桌底程序搬来了枕头、台灯和一只拖鞋。另一只在上家公司。', [runs(6), soul(6)], {
    limits: `COLLEAGUE(${COLLEAGUE.underDesk})>0`,
    said: [1, '这层采光不错。'],
  }),
]);
