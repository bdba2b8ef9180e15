/*
 * Supplies the events that can come up while a game is being developed. `asks` presents a
 * situation with answers, where an answer holds its button text, the outcome and its effects;
 * `happens` applies its effects without a question; `ends` closes the project. Effects come from
 * small helpers such as `looks`, `runs`, `soul` and `costs`, so an event is pure data. Trailing
 * options narrow when it applies: `limits` by crew or colleague, `gameType` and `gameTheme` by the
 * project, `talentId` by the producer, and `after` by an earlier answer.
 */
import { COLLEAGUE, costs, GAME, joins, leaves, looks, runs, soul, TALENT, THEME } from '#content/goods/producer';
import { eventsOf } from '#content/goods/producerEvents';
import { rows } from '@/cfg';
import { STAGE } from '@/game/producer/flow';

/**
 * The numbers below are local to this list. crewEvents.ts and hireEvents.ts fill the same table
 * and also start at 1, but pass 14 and 10 as the second argument where this one passes 11, so that
 * value has to stay different for each list. Numbers 1 to 29 are general events, 30 to 38 belong
 * to colleagues, 50 to 62 to kinds and themes of games, and 70 to 75 to talents. A new event needs
 * a number not yet used in the list.
 */
const { happens, asks, ends } = eventsOf(STAGE.dev, 11);

/**
 * Answers are counted from 1 in `after`. Event 6 has `[5, 2]`, so it follows 先不管它 in event 5, and
 * event 7 has `[6, 3]`, so the project ends after 再等等看 in event 6. Reordering those answers would
 * tie the disaster to another choice. The argument of `joins` and `leaves` is a kind of colleague
 * and not a headcount: event 21 lets one person go with `leaves(2)`, and its limit `CREW(2)>1`
 * makes sure that another of that kind remains. A negative cost, as in event 74, is a saving.
 */
export default rows('producer_event_db', 'later', [
  asks(
    1,
    '江总早上的愿景：要不，做成三维的？',
    [
      ['好', '大家转过椅子，背对着你开始重做。', looks(15), runs(-8), costs(0.6)],
      ['已经是了', '你把显示器歪了一点。他很满意。', runs(9)],
      ['明年吧', '他记在本子上。本子第四十页了。', soul(6)],
    ],
    { said: [0, '我梦见它是立体的！'] },
  ),
  asks(
    2,
    '程序说改好了。你一点，主角头朝下走路。',
    [
      ['改回来', '头正了，腿没了。又改了一晚。', runs(11), costs(0.3)],
      ['当成玩法', '试玩的人说：终于有个不一样的。', soul(14), runs(-4)],
      ['把地图倒过来', '美术看了你很久。', looks(-5), runs(13)],
    ],
    { said: [1, '我这儿是好的。'] },
  ),
  happens(3, '凌晨两点，有人喊“我知道了！”。早上问他，他不知道了。', [soul(6)]),
  happens(4, '合并代码的时候，两个人同时按了保存。他们现在不说话。', [runs(-9)], { said: [1, '是他先按的。'] }),
  asks(5, '硬盘在响，像有人在里面敲门。', [
    ['备份', '备份了三份，一份贴在冰箱上。', costs(0.7), runs(3)],
    ['先不管它', '它敲得更有节奏了。', runs(9)],
    ['换一块新的', '旧的那块被江总拿去垫桌脚。', costs(1.2), runs(7)],
  ]),
  asks(
    6,
    '硬盘不敲了。很安静。太安静了。',
    [
      ['请人来救', '师傅救回九成。剩下一成大家靠回忆。', costs(2.4)],
      ['重写一遍', '第二遍写得比第一遍好，也比第一遍想哭。', runs(-16), soul(6)],
      ['再等等看', '大家围着它坐成一圈。', soul(2)],
    ],
    { after: [5, 2], bSureHappen: true },
  ),
  ends(7, '硬盘走了。整个游戏都在它里面。大家站起来，鞠了一躬。', { after: [6, 3] }),
  happens(8, '停电了。黑暗里只有一句话：我没存。', [runs(-7), soul(4)], { said: [1, '……我也没有。'] }),
  asks(9, '配乐还差一首。明天就要。', [
    ['自己哼', '你哼的。江总听了说：有种没睡醒的美。', soul(12), looks(-3)],
    ['买一首', '很好听，贵在第二段。', looks(10), costs(0.6)],
    ['借超市那首', '满满满满，天天满满。谁听了都会跟着唱。', looks(12), runs(3)],
  ]),
  happens(10, '主角的名字定了。开了四次会，叫“主角”。', [soul(5), runs(-3)], { said: [3, '第一版最好。'] }),
  asks(
    11,
    '策划拿来一张表，四千行，颜色很好看。',
    [
      ['照做', '做到第三千行，发现前两千行是样例。', runs(-6), soul(13)],
      ['只做红色的', '刚好够一个游戏。', runs(10), soul(3)],
      ['裱起来', '挂在墙上。投资人以为是奖状。', looks(9)],
    ],
    { said: [3, '还有分页。'] },
  ),
  happens(12, '保洁阿姨玩了十分钟，说：这个门，推不开。说完把真的门推开走了。', [runs(11)]),
  asks(13, '大家三天没回家。鞋在门口排队。', [
    ['都回家', '第二天，三个难题自己好了。', soul(13), runs(-4)],
    ['煮面', '面好了，问题还在，但是暖和。', runs(9), soul(4), costs(0.4)],
    ['再熬一晚', '早上发现那晚写的字，没人认得。', runs(-10)],
  ]),
  happens(14, '美术把图层都叫“最后一版”。最后一版有六十一个。', [looks(9), runs(-5)], { said: [2, '这个是真的最后。'] }),
  asks(
    15,
    '有人提议：加一个钓鱼吧。什么游戏都能钓鱼。',
    [
      ['加', '没人玩主线了，大家都在钓鱼。', soul(15), runs(-8)],
      ['不加', '他默默钓上来一张辞职信，又放了回去。', runs(8)],
      ['只能钓靴子', '靴子有三十种。策划哭了，是高兴的。', soul(9), looks(3)],
    ],
    { group: 1 },
  ),
  happens(16, '办公室来了只猫，坐在键盘上，写了一段代码。能跑。', [runs(12)]),
  happens(17, '游戏第一次从头走到尾，没停。没人敢动鼠标。', [runs(8), soul(5)], { said: [1, '谁都别呼吸。'] }),
  asks(18, '房东说：晚上机器太响，楼下孩子背不出课文。', [
    ['道歉，早关机', '孩子考了八十九，送来一张画。画成了加载页。', looks(12), runs(-5)],
    ['送他游戏', '孩子考了三十九。房东又来了。', soul(6), costs(0.5)],
    ['装隔音棉', '安静了。大家开始听见自己的肚子。', runs(7), costs(0.9)],
  ]),
  happens(19, '有人发现暂停键按了以后，怪物会坐下来等你。谁也不记得写过这个。', [soul(12)]),
  happens(20, '江总请了位顾问。顾问说：关键是要好玩。收了钱，走了。', [costs(0.8)], { said: [0, '值！他说得真准！'] }),
  asks(
    21,
    '一个人递来辞职信，错字很多，看得出是哭着写的。',
    [
      ['请他吃饭', '吃到第二碗，他把信要回去，擦了嘴。', soul(9), costs(0.4)],
      ['让他走', '他把最好的一支笔留给了对桌。', leaves(2), runs(4)],
      ['改错字', '改着改着，两个人都笑了。', soul(7)],
    ],
    { limits: 'CREW(2)>1' },
  ),

  asks(22, '主角跳起来，头会穿过天花板，看见楼上。', [
    ['补天花板', '补得很结实。主角现在会撞出一个包。', runs(10), looks(3)],
    ['楼上也做', '多做了一层，楼上住着一个爱撞头的人。', soul(13), runs(-6), costs(0.4)],
    ['跳低点', '他跳得很有分寸，像个成年人。', runs(8)],
  ]),
  happens(23, '有人把咖啡倒进了键盘。键盘精神了，会自己打字。', [runs(-6), soul(7)], { said: [1, '它写得比我好。'] }),
  asks(
    24,
    '江总早上的愿景：主角能不能是我？',
    [
      ['能', '像。太像了。测试的人见了它会站起来。', looks(8), soul(6), runs(-3)],
      ['当敌人', '打倒他要三下。全公司试玩了一整天。', soul(15), runs(-4)],
      ['当背景', '他在远处的山上挥手。他很满意，每天找自己。', looks(9)],
    ],
    { said: [0, '不用太帅，七分就行。'] },
  ),
  happens(25, '会议室被占了。占它的人在里面睡觉。会议改在他旁边轻声开。', [soul(6), runs(3)]),
  happens(26, '雨水从窗缝进来，画出了一张地图。大家觉得比原来的好，照着做了。', [looks(12)]),
  asks(27, '策划和程序吵起来了，为了一扇门往里开还是往外开。', [
    ['往里', '门后面的人被挤扁了，大家觉得好笑，留下了。', soul(11)],
    ['往外', '走廊短了一截。主角学会了侧身。', runs(11)],
    ['推拉门', '两个人同时看着你，很失望，然后和好了。', looks(7), runs(3), costs(0.3)],
  ]),
  happens(28, '背景里的路人走了三天三夜，终于走到头。他转身，又走回来。', [soul(9)]),
  happens(29, '有人在代码里留了一句话：看到这里的人，辛苦了。后来的人哭了。', [runs(6), soul(6)]),

  // Colleagues
  asks(
    30,
    '画树美术的树画到第三周。树干好了。',
    [
      ['再给三周', '叶子一片一片地来，每片有名字。', looks(22), runs(-12)],
      ['说它是枯树', '她想了想，说枯树更难画。', looks(8), soul(5)],
      ['换成灌木', '灌木也画了两周。', looks(5), runs(3)],
    ],
    { limits: `COLLEAGUE(${COLLEAGUE.oneTree})>0` },
  ),
  happens(31, '桌底程序三天没出来。递进去一碗面，递出来一个没有虫子的版本。', [runs(18), costs(0.1)], {
    limits: `COLLEAGUE(${COLLEAGUE.underDesk})>0`,
  }),
  happens(32, '新手程序问了四十个问题。第四十一个，把大家都问住了。', [soul(12), runs(-4)], { limits: `COLLEAGUE(${COLLEAGUE.rookie})>0` }),
  happens(33, '键盘老手说“这段谁写的”，语气很不好。一查，是他。九年前。', [runs(13)], { limits: `COLLEAGUE(${COLLEAGUE.keyboard})>0` }),
  asks(
    34,
    '做梦策划趴着睡了，手还在写。写得比醒着好。',
    [
      ['别出声', '全公司踮着脚走了一下午。', soul(20), runs(-6)],
      ['叫醒他', '他看着自己的字：这是谁的？', runs(8)],
    ],
    { limits: `COLLEAGUE(${COLLEAGUE.dreamer})>0` },
  ),
  happens(35, '实习美术把云画成了馒头。大家看着看着，下楼买了馒头。', [soul(8), looks(3)], { limits: `COLLEAGUE(${COLLEAGUE.trainee})>0` }),
  happens(36, '得奖美术说这个红不对。换了十一种红，最后用了蓝。对了。', [looks(16), runs(-3)], { limits: `COLLEAGUE(${COLLEAGUE.prize})>0` }),
  happens(37, '表格策划算出：照这个进度，上线那天是昨天。', [runs(10)], { limits: `COLLEAGUE(${COLLEAGUE.tables})>0`, said: [3, '有图表。'] }),
  happens(38, '话多策划讲他的点子，讲到一半自己否了，又讲，又否。大家鼓了掌。', [soul(9), runs(-4)], {
    limits: `COLLEAGUE(${COLLEAGUE.talker})>0`,
  }),

  // Kinds of games
  asks(
    50,
    '跑起来太快，背景跟不上，后面是空的。',
    [
      ['让它慢一点', '空白没了，刺激也没了。', looks(7), runs(-7)],
      ['画上风', '风一吹，谁也看不见空白。', runs(12), looks(3)],
      ['说是白茫茫', '下雪关就这么有了。', soul(11)],
    ],
    { gameType: GAME.parkour },
  ),
  happens(51, '为了录跑步声，策划在走廊跑了四十趟。瘦了，声音也对了。', [runs(8), soul(6)], { gameType: GAME.parkour }),
  asks(
    52,
    '算账的时候，一碗面卖到了负两块。',
    [
      ['修', '修好了。有人说还是倒贴好玩。', runs(12)],
      ['当活动', '“老板疯了”活动，每周三。', soul(12), looks(3)],
    ],
    { gameType: GAME.shopkeeping },
  ),
  happens(53, '顾客排队排到了地图外面。在地图外面，他们自己开了一家店。', [soul(10), looks(4)], { gameType: GAME.shopkeeping }),
  asks(
    54,
    '谜题太难，出题的人自己也解不开了。',
    [
      ['去掉它', '留了个空房间。玩家在里面找了三天。', soul(10)],
      ['给个提示', '提示是另一道谜题。', soul(15), runs(-5)],
      ['问他妈妈', '她看了一眼：钥匙在垫子下面。', runs(10), soul(4)],
    ],
    { gameType: GAME.riddles },
  ),
  happens(55, '有人把真正的谜底写在白板上。第二天白板擦了，谜底就真的成了谜。', [soul(9), runs(-5)], { gameType: GAME.riddles }),
  asks(
    56,
    '小家伙的眼睛，一个人要大一点，一个人要再大一点。',
    [
      ['大一点', '可爱。', looks(11)],
      ['再大一点', '眼睛里能看见玩家自己。有点吓人，很可爱。', looks(16), runs(-5)],
      ['眯着', '忽然人人都想摸它。', looks(8), soul(8)],
    ],
    { gameType: GAME.raising },
  ),
  happens(57, '忘了关电脑，周末它饿了两天。周一全体给它道歉。', [soul(8), looks(4)], { gameType: GAME.raising, said: [2, '它瘦了，我画的。'] }),
  asks(
    58,
    '晚上试音效。叫完了，走廊里也有人叫了一声。',
    [
      ['录下来', '后来知道是保安。署名写了他。', soul(15)],
      ['回家', '全体一起下楼，谁也不走最后。', looks(6), runs(4)],
    ],
    { gameType: GAME.horror },
  ),
  happens(59, '美术画的鬼太像江总，江总很喜欢。', [looks(12)], { gameType: GAME.horror, said: [0, '把我画瘦点。'] }),
  happens(60, '为了养老板，大家观察江总一周。他胖了两斤，说同事们真关心人。', [soul(12)], { gameTheme: THEME.boss, said: [0, '今天谁又给我带饭？'] }),
  happens(61, '仙人掌三天没动。程序查了一夜，它就是不动的。', [soul(10), runs(-3)], { gameTheme: THEME.cactus }),
  happens(62, '包子的热气画得太真，屏幕上有水。水是口水。', [looks(12)], { gameTheme: THEME.buns }),

  // Talents of the producer
  happens(70, '你路过咖啡机，没停，就醒了。省下的那杯给了美术。', [runs(9), looks(4)], { talentId: TALENT.coffee }),
  asks(
    71,
    '还差一只鸟。你会画。',
    [
      ['画', '像鱼。于是它会游泳了。', soul(13), looks(4)],
      ['请美术画', '像鸟，也像预算。', looks(9), costs(0.3)],
    ],
    { talentId: TALENT.draws },
  ),
  happens(72, '你说背景音乐第九秒走音。查了，是隔壁的冰箱。你调了冰箱。', [looks(8), soul(5)], { talentId: TALENT.ears }),
  happens(73, '谁说过“明天给”，你都记得。今天来了六个“明天”。', [runs(15)], { talentId: TALENT.memory }),
  happens(74, '服务器趴了。你拍了它一下，它坐起来了。', [runs(12), costs(-0.4)], { talentId: TALENT.repair }),
  happens(75, '深夜一锅面。有人从隔壁公司循着味儿过来，顺手修了个虫子，留下了。', [joins(1)], { talentId: TALENT.cooks }),
]);
