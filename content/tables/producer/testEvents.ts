/*
 * Supplies the events of the test stage, where bugs turn up and strangers try the game. Rows
 * without a condition suit any game; others ask for a colleague, a kind or theme of game, a talent
 * or a certain amount spent. An event either brings its effects at once or lets the player pick an
 * answer that carries them. Overspending is handled in two steps at the end of the list: first a
 * scene with answers, then an ending.
 */
import { COLLEAGUE, costs, GAME, leaves, looks, runs, soul, TALENT, THEME } from '#content/goods/producer';
import { eventsOf } from '#content/goods/producerEvents';
import { rows } from '@/cfg';
import { STAGE } from '@/game/producer/flow';

/**
 * The stage and the number 12 are set here once for all rows; onlineEvents.ts does the same with
 * its own stage and 13, and so both lists can count from 1. The numbers jump between sections,
 * from 25 to 30, 35 to 50, 57 to 70 and 73 to 90, which leaves space to add an event next to
 * others of its sort. Use a free number for a new event and leave the old ones as they are,
 * because an after in another list can point to an event by its number.
 */
const { happens, asks, ends } = eventsOf(STAGE.test, 12);

/**
 * SPENT is compared strictly: 200 meets the limit of event 90 but not that of ending 91, 260 still
 * does not end the game, and anything above it meets both limits. Event 35 needs CREW(1) above 1,
 * and its second answer is the one that makes somebody leave. Effects often pull against each
 * other, as in event 7, where skipping half the tests saves 0.8 but takes 10 from runs. Event 18
 * sets its own weight of 80, and the other rows leave that to the builder. Conditions and a spoken
 * line share one options object, as in event 54.
 */
export default rows('producer_event_db', 'later', [
  asks(
    1,
    '测试员发现：对着墙跳一百下，能跳进江总的办公室。',
    [
      ['堵上', '墙厚了一倍。江总觉得安静多了。', runs(9)],
      ['留着', '江总在里面摆了张椅子，等人来。', soul(14), runs(-4)],
      ['收门票', '第一天卖了三张，都是江总买的。', soul(8), costs(-0.2)],
    ],
    { said: [0, '谁在跳？'] },
  ),
  happens(2, '修好一只虫子，出来两只。它们看着像一家的。', [runs(-7)], { said: [1, '别踩，踩了更多。'] }),
  asks(3, '楼下大爷来试玩，半小时没过第一关，很高兴。', [
    ['改简单', '他过了。有点失落。', runs(9), looks(3)],
    ['不改', '他每天早上八点来上班，比谁都准。', soul(12)],
    ['请他当顾问', '他第一条意见：字大点。全楼都同意。', looks(14), costs(0.4)],
  ]),
  happens(4, '试玩的小学生写了三页意见。第一条：不要让我写意见。', [soul(8)]),
  asks(5, '字幕里有个错别字，在第一句。已经印在了杯子上。', [
    ['改字幕', '杯子卖得更好，说是绝版。', runs(7), soul(3)],
    ['改成对的', '编了个故事，让错别字变成暗号。', soul(14), runs(-4)],
    ['重印杯子', '新杯子没有错字，也没有把手。', looks(9), costs(0.9)],
  ]),
  happens(6, '测试员小本子上写：第十一关，好玩。一共十关。', [soul(9), runs(-3)]),
  asks(
    7,
    '江总早上的愿景：把测试省了，给玩家一个惊喜？',
    [
      ['省一半', '省下的那一半，刚好是有虫子的那一半。', costs(-0.8), runs(-10)],
      ['不省', '他说你没有梦想，然后自己试玩到天亮。', runs(8), soul(3)],
      ['惊喜另做', '主角生日那天，屏幕上会下蛋糕。', soul(12), costs(0.4)],
    ],
    { said: [0, '惊喜是最好的功能！'] },
  ),
  happens(8, '所有人同时点了同一个按钮。灯灭了。按钮上写着：别点。', [runs(-5), soul(6)]),
  asks(
    9,
    '有个画面闪一下，谁也抓不到。程序蹲了一夜。',
    [
      ['陪他蹲', '四点十二分，抓到了。你们握了手。', runs(13), soul(3)],
      ['让它闪', '玩家后来叫它“彩虹的眨眼”。', soul(10), looks(-3)],
      ['换台电脑', '新电脑也闪。原来是楼下的招牌。', runs(5), costs(0.6)],
    ],
    { said: [1, '嘘，它来了。'] },
  ),
  happens(10, '试玩会有二十个人报名，来了一个，带着二十个人的意见。', [runs(8), soul(3)]),
  happens(11, '音量条拉到底，还有声音。是策划在旁边配音。', [soul(8)], { said: [3, '嗖——砰！'] }),
  asks(12, '测试报告说：主角的影子，比主角先走。', [
    ['让影子等等', '他们现在并排走，像老朋友。', looks(11)],
    ['让主角快点', '快得影子也喘。', runs(12), looks(-2)],
    ['不管', '有人猜出了一个大阴谋，写了八千字。', soul(12), looks(-4)],
  ]),
  happens(13, '玩家试玩时笑了。记录员写下：第七分钟，笑，原因不明。', [soul(10)]),
  happens(14, '一个测试员玩得太投入，下班喊不走，锁门的时候他还在里面。', [soul(7), looks(4)]),
  asks(15, '两台手机，一台能玩，一台会变烫。', [
    ['修', '现在两台都温温的，正好。', runs(13), costs(0.4)],
    ['冬天再上线', '江总看了看日历：那是明年。', runs(3), looks(3)],
    ['写进说明', '“本产品可以暖手”。奶奶们很喜欢。', soul(11), runs(-5)],
  ]),
  happens(16, '存档读出来，是昨天的，也是别人的。那个人过得比较好。', [runs(-9)], { said: [1, '我能换过去吗？'] }),
  happens(17, '保洁阿姨又来玩，门能推开了。她点点头，把地拖了。', [runs(7), looks(4)]),
  asks(
    18,
    '有人试玩后问：这个能退款吗？他没付钱。',
    [
      ['问他哪里不好', '他说了两小时。临走说：其实挺好。', soul(13), runs(-3)],
      ['退他', '他拿着两块钱，又买了一次。', soul(6), costs(0.1)],
    ],
    { weight: 80 },
  ),

  happens(19, '一位老太太试玩，问主角穿这么少冷不冷。美术连夜给他织了件毛衣。', [looks(12)], { said: [2, '高领的。'] }),
  asks(20, '两个试玩的孩子，一个说太长，一个说还要。', [
    ['剪短', '剪下来的部分，大家舍不得扔，放进了片尾。', runs(11)],
    ['加长', '加到半夜，加出一个谁也打不完的第十关。', soul(12), runs(-4)],
    ['让他俩商量', '商量完，他们一起出去玩了，没再提游戏。', soul(8)],
  ]),
  happens(21, '测试机被人坐了一下，屏幕裂了。裂开的样子很像闪电，就用了。', [looks(8), runs(-2)]),
  happens(22, '虫子排行榜出来了。第一名叫“老王”，已经活了三个版本。', [soul(7), runs(-3)], { said: [1, '我们有感情了。'] }),
  asks(23, '新手引导有二十七步。第九步的时候，试玩的人在看窗外。', [
    ['留三步', '剩下的二十四步，大家围着念了一遍，送走了。', runs(13)],
    ['让它会讲笑话', '有人为了听完，重新开始了四次。', soul(12), runs(-3)],
    ['不留', '玩家自己摸索。有人摸索出了我们不知道的玩法。', soul(9), looks(-2)],
  ]),
  happens(24, '隔壁理发店也来试玩，托尼老师说主角的刘海可以再短一点。', [looks(9)]),
  happens(25, '半夜测试，游戏里的公鸡叫了。楼下真的公鸡回了一声，聊到天亮。', [soul(10), runs(-2)]),

  // Colleagues
  asks(
    30,
    '画树美术发现，树在游戏里只出现半秒。',
    [
      ['镜头停一停', '玩家都在树下截图。没人记得要救谁。', looks(17), runs(-6)],
      ['告诉她真相', '她说没关系，然后在树上画了一只很小的鸟。', looks(8), soul(8)],
    ],
    { limits: `COLLEAGUE(${COLLEAGUE.oneTree})>0` },
  ),
  happens(31, '桌底程序从桌底伸出一只手，按了个键，缩回去。虫子少了三十只。', [runs(16)], { limits: `COLLEAGUE(${COLLEAGUE.underDesk})>0` }),
  happens(32, '新手程序把“删除虫子”写成了“删除”。还好他忘了保存。', [runs(-4), soul(6)], { limits: `COLLEAGUE(${COLLEAGUE.rookie})>0` }),
  happens(33, '表格策划给虫子们编了号、分了组，还安排了带队的。', [runs(13)], { limits: `COLLEAGUE(${COLLEAGUE.tables})>0` }),
  happens(34, '做梦策划说，他昨晚梦见了通关的办法。试了，真的。我们没写过这条路。', [soul(16)], { limits: `COLLEAGUE(${COLLEAGUE.dreamer})>0` }),
  asks(
    35,
    '对面公司又来了，这回带的是火锅。',
    [
      ['一起吃', '吃完谁也不想走，包括他们。', soul(9), runs(4), costs(0.5)],
      ['关窗', '香味从门缝进来，走了一个。', leaves(1), looks(3)],
    ],
    { limits: 'CREW(1)>1', group: 2 },
  ),

  // Kinds of games
  happens(50, '测试员跑了一整天，手指瘦了一圈。', [runs(11)], { gameType: GAME.parkour }),
  asks(
    51,
    '有人在店里什么也不买，坐了一天。他是真的玩家。',
    [
      ['给他倒水', '他说这是全城最好的店。写了长评。', soul(12), looks(4)],
      ['加个打烊', '他在门口等到开门。', runs(10)],
    ],
    { gameType: GAME.shopkeeping },
  ),
  happens(52, '最难的谜题，一个孩子三秒解开。问他怎么想的，他说：没想。', [soul(12), runs(-2)], { gameType: GAME.riddles }),
  happens(53, '试玩结束，有人问能不能把它带回家。指的是屏幕里那只。', [looks(14)], { gameType: GAME.raising }),
  asks(
    54,
    '试玩的人吓得把手柄扔了，砸中江总。',
    [
      ['再吓人点', '手柄现在拴着绳子。', soul(13), looks(3)],
      ['加一盏灯', '有了光，影子更吓人了。', looks(14), runs(-4)],
    ],
    { gameType: GAME.horror, said: [0, '很好！有冲击力！'] },
  ),
  happens(55, '布丁到底谁吃的，全公司投了票。真的冰箱里，布丁也少了一个。', [soul(13)], { gameTheme: THEME.fridge }),
  happens(56, '测试“忘了密码”的人，忘了电脑的密码。提示是：你最好的朋友。', [soul(10), runs(-3)], { gameTheme: THEME.password }),
  happens(57, '试玩“星期一”的人，星期二才敢回来。', [looks(6), soul(8)], { gameTheme: THEME.monday }),

  // Talents of the producer
  happens(70, '你随手一点，点中了全场最难找的虫子。它正在午休。', [runs(14)], { talentId: TALENT.lucky }),
  happens(71, '六点钟你到公司，抓到一只早起的虫子。', [runs(11)], { talentId: TALENT.early }),
  asks(
    72,
    '加载太慢。你说可以讲个冷笑话。',
    [
      ['写进去', '有人专门等加载，听完再退出，再进来。', soul(15), runs(-3)],
      ['讲给程序听', '为了不再听，他把加载做快了。', runs(16)],
    ],
    { talentId: TALENT.jokes },
  ),
  happens(73, '测试手机坏了六台。你修好五台，第六台变成了收音机。', [runs(10), costs(-0.5)], { talentId: TALENT.repair }),

  // The money
  asks(
    90,
    '江总拿着计算器站在门口，按了很久，没按出声。',
    [
      ['道歉', '他说没事，声音有点抖。', costs(-0.3), soul(-5)],
      ['给他看游戏', '他玩了一关，把计算器放下了。又拿起来了。', soul(7), runs(-4)],
      ['煮面', '面里多加了一个蛋。他数了，是两个。', soul(3)],
    ],
    { limits: 'SPENT>140', bSureHappen: true },
  ),
  ends(91, '钱花完了。江总卖掉了最后一把椅子，椅子上还坐着他。', { limits: 'SPENT>260' }),
]);
