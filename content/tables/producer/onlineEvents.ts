/*
 * Supplies the events that can come up while a finished game is online, each with its text, its
 * effects and the conditions it needs. Three builders share the work: one for events that simply
 * happen, one for those that offer answers, and one for endings. General events come first, then
 * the results of earlier answers, then events tied to a colleague, to a kind or theme of game, or
 * to a talent. An answer can open a later event, so the numbers of events and the order of answers
 * tie rows together.
 */
import { COLLEAGUE, costs, GAME, looks, runs, sells, soul, TALENT, THEME } from '#content/goods/producer';
import { eventsOf } from '#content/goods/producerEvents';
import { rows } from '@/cfg';
import { STAGE } from '@/game/producer/flow';

/**
 * The builders are bound to the online stage once, so the rows need not repeat it. testEvents.ts
 * adds to the same table and also counts from 1, but binds its builders to its own stage and to 12
 * instead of 13. An answer is its label, its outcome and then one or more effects; happens takes
 * its effects as one list, and ends takes none. A negative number turns an effect round:
 * costs(-0.5) goes with a server that haggling made cheaper, and sells(-0.3) with players sent to
 * queue. Colleague limits are built from COLLEAGUE, so they follow a changed id.
 */
const { happens, asks, ends } = eventsOf(STAGE.online, 13);
/**
 * The option after names an event and one of its answers, counted from 1. The third answer of
 * event 1, opening the window, leads to event 2, and the third answer there, pouring milk tea,
 * leads to ending 3, where the house smells of it. Moving an answer therefore changes what
 * follows. Small numbers point into this list, while DEV + 9 gives the full id 724_011_009 of an
 * event outside it. If those events are renumbered, rows 30 and 32 to 35 must change too.
 * Follow-ups that are not endings also set bSureHappen.
 */
const DEV = 724_011_000;

// Events while the game is online
export default rows('producer_event_db', 'later', [
  asks(
    1,
    '三十万人在线，机房冒烟了！',
    [
      ['加服务器', '烟散了。电表开始跑步。', runs(9), costs(0.8)],
      ['请大家排队', '队伍里有人认识了，约了晚饭。', soul(7), sells(-0.3)],
      ['开窗通风', '风很大。烟换了个颜色。', looks(3)],
    ],
    { bBurns: true },
  ),
  asks(
    2,
    '机房不冒烟了，改冒火了。',
    [
      ['拔电源', '黑了十分钟。复活时全服放了烟花，是画的。', sells(-1.2), soul(4)],
      ['叫消防', '消防员很专业，走时问了激活码。', costs(1.4)],
      ['用奶茶浇', '江总递来一杯热的。', soul(1)],
    ],
    { after: [1, 3], bSureHappen: true, bBurns: true },
  ),
  ends(3, '火灭了。服务器也灭了。全屋都是奶茶味。', { after: [2, 3] }),
  happens(4, '评论：卡了，但是卡得很有节奏。', [runs(-3), soul(5)]),
  happens(5, '排行榜第九！庆祝三分钟。第四分钟，第十。', [soul(4)], { said: [0, '截图！快截图！'] }),
  asks(6, '有主播要播你们的游戏，问有没有话要说。', [
    ['实话实说', '“第三关有点烂”。全场都去看第三关了。', soul(8)],
    ['给他稿子', '他念得像体检报告。', looks(3), sells(-0.2)],
    ['送他一箱面', '他边吃边播，八万人看他吃面，两万人看游戏。', looks(5), soul(3), costs(0.3)],
  ]),
  happens(7, '评论：我爸玩到半夜，第一次不是他叫我睡觉。', [soul(6)]),
  happens(8, '评论：差评。因为好玩，我迟到了。', [soul(5), runs(1)]),
  asks(
    9,
    '江总早上的愿景：涨价！',
    [
      ['涨', '少了一半人，剩下的一半觉得自己很有眼光。', sells(0.5), soul(-6)],
      ['降价', '来了很多人，问：怎么不免费？', soul(7), sells(-0.4)],
      ['不动', '他说好，然后去给自己涨了愿景。', runs(3)],
    ],
    { said: [0, '数字！要往上！'] },
  ),
  happens(10, '有玩家发现，对着江总的画像鞠躬三次，会掉一块钱。真的一块钱。', [costs(0.4), soul(4)], { said: [0, '谁写的这个？！'] }),
  asks(
    11,
    '有个虫子能让人飞。玩家都在天上。',
    [
      ['连夜修', '大家落地了。有人给天空写了信。', runs(6), soul(-3)],
      ['卖翅膀', '本来就会飞，还是有人买。翅膀真好看。', looks(4), sells(0.3)],
      ['让他们飞', '天上开了两家店。', soul(8), runs(-4)],
    ],
    { said: [1, '那不是虫，是鸟。'] },
  ),
  happens(12, '评论：画面真好，就是树挡住了我女朋友。', [looks(5)]),
  happens(13, '盗版来了。盗版评论说：没有正版好玩。正版卖得更好了。', [sells(0.4)]),
  asks(14, '客服收到一封信：我八十了，第二关过不去，老伴在第三关等我。', [
    ['替他打过去', '第三关里，两个小人并排坐了一晚上。', soul(8), costs(0.1)],
    ['加个扶手', '第二关有了扶手。三万人悄悄用了它。', runs(5), soul(5), costs(0.4)],
    ['回信鼓励', '他自己过去了，用了九天。回信写着：值得。', soul(6)],
  ]),
  happens(15, '评论：请把音乐关掉，我妈在跟着跳。', [soul(5), looks(1)]),
  happens(16, '半夜两点，在线人数忽然掉到一个。是江总。', [runs(-4)], { said: [0, '我在压力测试。'] }),
  asks(17, '有人做了你们主角的玩偶，在夜市卖，眼睛一大一小。', [
    ['和他合作', '一大一小卖光了。一样大的没人买。', looks(4), sells(0.4), costs(0.2)],
    ['不许卖', '他收了摊，把最后一个送给了你们。大家不说话。', soul(-5)],
    ['全买下来', '办公室每人一个。晚上有点吓人。', soul(5), costs(0.6)],
  ]),
  happens(18, '一家报社来采访，问成功的秘诀。八个人说了八个，有一个是“面”。', [looks(4), soul(2)]),
  happens(19, '更新完，所有人的名字都变成了“测试一号”。他们建了个群，感情很好。', [runs(-5), soul(4)]),
  happens(20, '评论：玩了一分钟就删了。下面一条：又装回来了。', [soul(4)]),
  asks(21, '对面公司上线了一个游戏，和你们的很像，名字都只差一点。', [
    ['告他们', '律师说能赢，三年以后。', costs(0.7), looks(2)],
    ['夸他们', '玩家都来看谁才是本人。', soul(7)],
    ['出新关卡', '一夜做完的。像一夜做完的。', runs(-3), looks(5), soul(3)],
  ]),
  happens(22, '钟楼大屏放了你们的广告。放完，钟慢了十秒，大家都在看。', [looks(5)]),
  happens(23, '学校老师没收了三十部手机，全在第五关。他自己过了第六关。', [soul(5)]),
  happens(24, '电费单来了，比简历还长。', [costs(0.5)], { said: [0, '……这是电话号码吧？'] }),

  happens(25, '评论：我奶奶通关了。她问下一个游戏什么时候出，她时间不多，但是很空。', [soul(7)]),
  asks(26, '有玩家写了三千字，分析主角的眼神。那是画歪了。', [
    ['承认画歪', '他又写了五千字，分析什么叫歪。', soul(6)],
    ['说是故意的', '美术第二天收到了大学的邀请。', looks(7), soul(-1)],
    ['改正', '改完，大家都说他眼里没光了。', runs(3), looks(-3)],
  ]),
  happens(27, '早餐摊推出了“通关套餐”，多一个蛋。大家都说自己通关了。', [soul(4), sells(0.2)]),
  happens(28, '评论：求求你们别更新了，我还要高考。下面一条：我是他妈，谢谢。', [soul(5), runs(1)]),
  asks(
    29,
    '江总早上的愿景：今天能不能上线两次？',
    [
      ['能', '第二次上线，来的还是那些人。他们鼓了掌。', sells(0.3), runs(-4)],
      ['不能', '他叹了口气，给自己上了一次线。', runs(3)],
      ['明天再上', '他高兴极了：我最喜欢明天！', soul(4)],
    ],
    { said: [0, '仪式感！再按一次！'] },
  ),
  happens(36, '网吧老板打来电话：八十台机器都在玩，空调带不动了，人倒是很团结。', [sells(0.3), runs(-2)]),

  // Results of earlier answers
  asks(
    30,
    '满满超市来电话：你们的主角，在唱我们的歌。',
    [
      ['付钱', '对方说多给了一块，找了你一颗糖。', costs(1.1)],
      ['请他们合作', '超市进了游戏。货架上第三排能买到血。', looks(5), sells(-0.4)],
      ['说是巧合', '对方在电话里唱了一遍。你也跟着唱了。', soul(1)],
    ],
    { after: [DEV + 9, 3], bSureHappen: true },
  ),
  ends(31, '巧合下架了。最后一晚，全服玩家合唱了那首歌。', { after: [30, 3] }),
  happens(32, '还记得那个钓鱼吗？钓鱼大赛，四万人报名。没人问主线。', [soul(8), sells(0.3)], { after: [DEV + 15, 1], bSureHappen: true }),
  happens(33, '下雪关得了“最有意境”奖。没人提背景是忘了画。', [looks(8)], { after: [DEV + 50, 3], bSureHappen: true }),
  happens(34, '那棵树火了。有人只买游戏，不玩，看树。', [looks(9), sells(0.4)], { after: [DEV + 30, 1], bSureHappen: true }),
  happens(35, '头朝下走路成了流行。永兴学校贴了通知：走廊不许。', [soul(8)], { after: [DEV + 2, 2], bSureHappen: true }),

  // Colleagues
  happens(40, '桌底程序被人从桌底叫出来，看了看太阳，说亮度太高，又回去了。', [runs(6)], { limits: `COLLEAGUE(${COLLEAGUE.underDesk})>0` }),
  asks(
    41,
    '话多策划在评论区和人吵了四百楼。',
    [
      ['劝他', '他写了八百字，题目叫《我不说了》。', runs(3), soul(2)],
      ['让他说', '对方服了，买了三份。', soul(6), sells(0.2)],
    ],
    { limits: `COLLEAGUE(${COLLEAGUE.talker})>0` },
  ),
  happens(42, '得奖美术又得奖了。奖杯不够插笔，刚好。', [looks(7)], { limits: `COLLEAGUE(${COLLEAGUE.prize})>0` }),
  happens(43, '新手程序发布更新，手抖，发了两遍。第二遍是对的。', [runs(4)], { limits: `COLLEAGUE(${COLLEAGUE.rookie})>0` }),
  happens(44, '键盘老手一个晚上没说话，键盘也没响。早上，什么都好了。', [runs(8)], { limits: `COLLEAGUE(${COLLEAGUE.keyboard})>0` }),

  // Kinds and themes of games
  happens(50, '有人跑了一百公里，截图里自己也穿着跑鞋。', [runs(6)], { gameType: GAME.parkour }),
  asks(
    51,
    '最快的玩家四秒通关。江总说那是他儿子。他没有儿子。',
    [
      ['查一查', '真的快。请来公司，坐了四秒就走了。', runs(7)],
      ['办比赛', '第二名五秒，哭了。第一名安慰他，用了四秒。', soul(6), runs(3), costs(0.3)],
    ],
    { gameType: GAME.parkour },
  ),
  happens(52, '一位真老板玩了三天，回去把自己的店重新摆了一遍。生意好了。', [looks(4), runs(3)], { gameType: GAME.shopkeeping }),
  happens(53, '全网都在猜结局。猜对的那条，点赞最少。', [soul(7)], { gameType: GAME.riddles }),
  asks(
    54,
    '有人花钱也想知道答案。',
    [
      ['卖提示', '提示卖得比游戏好。', sells(0.5), soul(-4)],
      ['不告诉', '他半夜想通了，给你们打了个电话，只说：哦！', soul(8)],
    ],
    { gameType: GAME.riddles },
  ),
  happens(55, '有人给它办了生日会，真的蛋糕，插在手机前面。', [looks(7)], { gameType: GAME.raising }),
  happens(56, '评论：太可怕了，一晚没睡。五颗星。明天再来。', [soul(5), looks(3)], { gameType: GAME.horror }),
  happens(60, '六点整，全城在线人数清零。大家都下班了。六点零五分，翻倍。', [soul(6), sells(0.2)], { gameTheme: THEME.offWork }),
  happens(61, '公交司机也玩“末班车”。他说：那个人，我看见了，我停了。', [soul(8)], { gameTheme: THEME.lastBus }),
  happens(62, '外卖员送来你们没点的饭。备注：第九关太难，求放过。', [soul(6), runs(1)], { gameTheme: THEME.takeaway }),
  happens(63, '袁嫂来了，说蒸笼少画了一层。第二天更新，多了一层，也多了她。', [looks(7)], { gameTheme: THEME.buns }),
  happens(64, '通宵网吧里，八十个人在玩开网吧。老板看了很久，没看懂。', [soul(7)], { gameTheme: THEME.netBar }),
  happens(65, '大众澡堂把水温调成了你们游戏里的四十二度。客人说对了。', [looks(4), runs(4)], { gameTheme: THEME.bathhouse }),
  happens(66, '有人寄来一只袜子。第二天，另一个人寄来了另一只。', [soul(9)], { gameTheme: THEME.sock }),
  happens(67, '玩家们查出布丁是江总吃的。他承认了，两边都是。', [soul(7)], { gameTheme: THEME.fridge, said: [0, '……有勺子谁不吃。'] }),
  happens(68, '忘记密码的玩家太多，客服把“你最好的朋友”都认识了一遍。', [soul(6), runs(-1)], { gameTheme: THEME.password }),
  happens(69, '别的公司的老板也在玩“养老板”。他们喂得都不对。', [soul(7)], { gameTheme: THEME.boss }),
  happens(70, '第三十天。全城玩家同一晚上喊了出来：它看我了！', [looks(8)], { gameTheme: THEME.cat }),
  happens(71, '仙人掌开花了，只开一分钟。四万人迟到。', [looks(6), soul(3)], { gameTheme: THEME.cactus }),
  happens(72, '游戏在星期一崩溃了。玩家说：太真实了。', [runs(-4), soul(8)], { gameTheme: THEME.monday }),
  happens(73, '有两个人在“相亲”里相亲，成了。请柬寄到了公司。', [soul(9)], { gameTheme: THEME.blindDate }),
  happens(74, '评论：我终于回了那条“在吗”。对方说：在。', [soul(9)], { gameTheme: THEME.unread }),

  // Talents of the producer
  happens(80, '服务器商报了个价。你说：葱呢？便宜了一成。', [costs(-0.5)], { talentId: TALENT.haggle }),
  happens(81, '全国推荐位抽签，你抽到第二短。第一短的那家，名字写错了。', [looks(5), sells(0.4)], { talentId: TALENT.lucky }),
  happens(82, '玩家说片尾曲有个音像哭。你听了，说那是对的。', [looks(4), soul(3)], { talentId: TALENT.ears }),
  happens(83, '你记得第一个买的玩家叫什么。写信谢了他。他贴在了墙上。', [soul(7)], { talentId: TALENT.memory }),
  happens(84, '上线三天，大家靠咖啡，你靠咖啡的味道。', [runs(5), costs(-0.1)], { talentId: TALENT.coffee }),
  happens(85, '你画的那张感谢图，人人都像鱼。成了表情包。', [soul(6)], { talentId: TALENT.draws }),
]);
