import { type PassengerName, passengerFigure } from '#art/people/passengers';
import {
  E_SECURITY_INTERACTIVE_TYPE as ended,
  E_SECURITY_FIGHTING_DIALOGUE_TYPE as fight,
  E_SECURITY_QUARREL_DIALOGUE_TYPE as quarrel,
} from '@/game/guard/DriverTalk';
import type { SecurityCarRow } from '@/game/guard/parkingRows';
import type { SecurityConversionRow, SecurityFightPreDialogueRow } from '@/game/guard/rows';
import type { StoryRow } from '@/game/story/rows';
import { passengerWords } from './passengers';

/** A driver, with their car and their words. Lines in a bubble have at most 18 characters. */
interface Driver {
  who: PassengerName;
  car: string;
  /** Factor on speed and acceleration: 1 is ordinary. */
  pace: number;
  /** Shouts during a fight. */
  fights: readonly [string, string];
  /**
   * Replies during a fight. `stopped`, `goesOn`: the player has tried to stop it. `eggedOn`, `hurt`: the player has egged them on, and the second
   * time somebody got hurt.
   */
  stopped: string;
  goesOn: string;
  eggedOn: string;
  hurt: string;
  /**
   * Lines in a quarrel after a crash. `forgives`, `doesNot`: replies to the player's apology. `blamed`: the reply if the player blames the driver.
   */
  argues: readonly [string, string];
  forgives: string;
  doesNot: string;
  blamed: string;
  /** Words of the driver afterwards: after a good and after a bad end. */
  good: string;
  bad: string;
}

const drivers: readonly Driver[] = [
  {
    who: 'gooseman',
    car: 'carDuck',
    pace: 1,
    fights: ['它不是鸭子，是鹅！', '旺财，上！……别睡了！'],
    stopped: '算了，旺财困了。',
    goesOn: '你先让它给我道歉！',
    eggedOn: '就是！鹅也有脾气！',
    hurt: '谁咬我？……哦，是我的鹅。',
    argues: ['车顶那只，是我的家人。', '你撞的是鹅的屁股！'],
    forgives: '它说，这回不咬你。',
    doesNot: '道歉？你跟它说去。',
    blamed: '你冲鹅喊什么？冲我喊！',
    good: '车顶上那只是假的，真的在后座。它系着安全带呢，比我自觉。',
    bad: '它把你的样子记下来了。鹅能记十年。',
  },
  {
    who: 'clerk',
    car: 'carMattress',
    pace: 0.9,
    fights: ['打快点，我九点打卡！', '我边打，边开会！'],
    stopped: '好，那我躺一会儿。',
    goesOn: '昨天的气，还没加完班！',
    eggedOn: '对！这算工伤！',
    hurt: '你看，现在真是工伤了。',
    argues: ['我没睡着，我在想方案。', '撞得好，我刚醒。'],
    forgives: '没事，我批了。',
    doesNot: '道歉请走流程。',
    blamed: '甩锅？这个我天天见。',
    good: '你劝架的样子，像我们组长。不过你是真劝。',
    bad: '我要投诉。……算了，投诉也要填表，太困了。',
  },
  {
    who: 'pickler',
    car: 'carMelons',
    pace: 0.8,
    fights: ['我这瓜是给孙子的！', '欺负老太太？来啊！'],
    stopped: '乖，都别打了，吃瓜。',
    goesOn: '我还没出汗呢！',
    eggedOn: '加油？你加什么油！',
    hurt: '哎哟，我这颗钢牙！',
    argues: ['你撞的，是我三个瓜！', '年轻人，刹车在左边。'],
    forgives: '乖，拿个瓜走。',
    doesNot: '瓜能粘回去吗？',
    blamed: '我七十了，我能开多快？',
    good: '裂了的瓜最甜。你蹲下来，吃完再站岗。',
    bad: '我回去就跟小区里说。不多说，就说三栋楼。',
  },
  {
    who: 'clockman',
    car: 'carTaxi',
    pace: 1.15,
    fights: ['我迟到四十秒了！', '计时！打到几点？'],
    stopped: '停。一分二十秒，够了。',
    goesOn: '还差十秒！',
    eggedOn: '你说得对，时间就是拳头！',
    hurt: '表停了！我的表停了！',
    argues: ['你早半秒，我晚半秒。', '八点零七分，你没看路。'],
    forgives: '好，从现在起，重新计时。',
    doesNot: '道歉，不能把时间调回去。',
    blamed: '我快？我从来只准，不快。',
    good: '这点刮痕不碍事。每天经过它，我就知道是几点刮的。',
    bad: '你浪费了我六分零三秒。我会记在每一块表上。',
  },
  {
    who: 'camper',
    car: 'carLuggage',
    pace: 1,
    fights: ['别碰帐篷！那是我家！', '大自然，会替我报仇！'],
    stopped: '听，鸟叫。不打了。',
    goesOn: '我在山里见过熊！',
    eggedOn: '生火！……我是说，上火！',
    hurt: '谁踩了我的炉子？',
    argues: ['我这车上，住着一片森林。', '你挡住我的风景了。'],
    forgives: '没事，山不记仇。',
    doesNot: '你问问我的睡袋。',
    blamed: '看手势？我以为你在赶蚊子。',
    good: '下回我去山里，给你带一瓶空气。不收钱，就是瓶子要还。',
    bad: '城里就是挤。我还没出发，就想回去了。',
  },
  {
    who: 'groom',
    car: 'carOpen',
    pace: 1.1,
    fights: ['今天谁也别弄皱我！', '捧花！接着！'],
    stopped: '对对，大喜的日子。',
    goesOn: '婚可以晚点结！',
    eggedOn: '我愿意！……打！',
    hurt: '完了，合影的眼睛！',
    argues: ['戒指滚到你车底下了！', '新娘在等！你让不让？'],
    forgives: '来，吃糖，沾沾喜气。',
    doesNot: '我媳妇问起来，你去说。',
    blamed: '今天只有她能说我！',
    good: '戒指找到了，在刹车底下。难怪，停不住。',
    bad: '今天的照片里，会有你。站在后头，很小，很红。',
  },
  {
    who: 'dancer',
    car: 'carStripe',
    pace: 1.25,
    fights: ['动次！打你！动次！', '别打耳机，打别处！'],
    stopped: '音乐停了，那就停吧。',
    goesOn: '还没到副歌呢！',
    eggedOn: '观众朋友们，一起来！',
    hurt: '我的……左声道，没了。',
    argues: ['你这喇叭，跑调了。', '我听歌呢，没听见你。'],
    forgives: '行，给你点首歌。',
    doesNot: '这句道歉，没有节奏。',
    blamed: '你那手势，是第几个八拍？',
    good: '刚才“咣”的那一下，我录下来了。下首歌就从这儿开始。',
    bad: '我要把你写进歌里。三分钟，全是鼓。',
  },
  {
    who: 'fixer',
    car: 'carVan',
    pace: 0.95,
    fights: ['我连你一块儿修！', '站住，拧紧了再走！'],
    stopped: '关总闸。好，不漏了。',
    goesOn: '还有一颗螺丝没拧！',
    eggedOn: '递个扳手，别光看！',
    hurt: '我老公打水龙头，都比你准。',
    argues: ['你这车头，装反了吧？', '让开，我看看哪儿松了。'],
    forgives: '敲一敲就平了，没事。',
    doesNot: '光嘴上说，不拿榔头？',
    blamed: '怪我？水管也这么说。',
    good: '保险杠我给他掰回去了，顺便多拧了两圈。现在它撞不掉了。',
    bad: '你指挥得，跟我老公修水管似的：人站在那儿，水流了一地。',
  },
  {
    who: 'director',
    car: 'carPlain',
    pace: 1.1,
    fights: ['你知道我是谁吗？', '会议室见！就现在！'],
    stopped: '散会。',
    goesOn: '这一项，还没表决！',
    eggedOn: '很好，给他加薪！',
    hurt: '别打脸，下午有合影！',
    argues: ['我的时间，按分钟算。', '你找我秘书，约个时间吵。'],
    forgives: '年轻人，有前途。',
    doesNot: '写份检讨，两千字。',
    blamed: '推责？这是我的专长。',
    good: '后座那只熊，你没看见。它也没看见你。',
    bad: '我记住你的工号了。……你们没有工号？那你叫什么？算了，我记不住。',
  },
  {
    who: 'cakegirl',
    car: 'carCake',
    pace: 0.7,
    fights: ['别晃！蛋糕在车上！', '八十根蜡烛，都倒了！'],
    stopped: '停！奶油还有救！',
    goesOn: '它塌了！塌了一个角！',
    eggedOn: '你笑？你来切！',
    hurt: '好吧，现在脸上也有奶油了。',
    argues: ['我开这么慢，你也撞？', '请你，平着道歉。'],
    forgives: '好，给你留个角。',
    doesNot: '你跟奶奶说去，她耳朵背。',
    blamed: '你冲蛋糕喊，它会塌的！',
    good: '塌的那边转到后头去了，正面看，还是八十岁。',
    bad: '奶奶问我怎么晚了，我说，有个叔叔在路边跳操。',
  },
  {
    who: 'lidwoman',
    car: 'carLids',
    pace: 1,
    fights: ['咣！听见没有？咣！', '我有十四面盾牌！'],
    stopped: '不打了，锅盖不经磕。',
    goesOn: '买一送一，再送一下！',
    eggedOn: '鼓掌的，帮我敲两下！',
    hurt: '谁把我扣锅盖底下了？',
    argues: ['少一个盖，你赔我一口锅。', '响的不是车，是我的货。'],
    forgives: '行，送你一个，挡脸。',
    doesNot: '道歉几块钱一斤？',
    blamed: '怪我？你头上缺个盖。',
    good: '数了三遍，十四个，一个没少。还多了一个，是他车上的。',
    bad: '下回我把锅盖都挂在车外头。看谁还敢挨着我。',
  },
  {
    who: 'slowman',
    car: 'carShell',
    pace: 0.55,
    fights: ['你等……等我……下车。', '我打你……一……下。'],
    stopped: '啊？已经……开始了吗？',
    goesOn: '我这一拳，还在路上。',
    eggedOn: '你说什么？……慢点说。',
    hurt: '哎……（过了一会儿）……哟。',
    argues: ['我看见你了。上个月。', '不是我慢，是你们急。'],
    forgives: '没事。早忘了。',
    doesNot: '我还没……听完……呢。',
    blamed: '快？谁？……我？谢谢你。',
    good: '年轻人，刚才是哪辆车碰的我？……是哪天的事来着？',
    bad: '我生气了。明天，你就看出来了。',
  },
];

const role = ({ who }: Driver): string => passengerFigure(who);
export const cars: readonly SecurityCarRow[] = drivers.map((driver, i) => ({
  id: i + 1,
  prefabName: driver.car,
  npcId: role(driver),
  maxForwardSpeed: Math.round(92 * driver.pace),
  maxBackwardSpeed: Math.round(74 * driver.pace),
  upAcceleration: Math.round(50 * driver.pace),
  downAcceleration: 200,
  parkAcceleration: 200,
}));

const lines = <T>(of: (driver: Driver) => readonly (readonly [type: T, dialogue: string])[], first: number) =>
  drivers.flatMap((driver, i) => of(driver).map(([type, dialogue], n) => ({ id: first + 20 * i + n, roleId: role(driver), type, dialogue })));

export const fightLines = lines<number>(
  ({ fights, stopped, goesOn, eggedOn, hurt }) => [
    ...fights.map((line) => [fight.JOIN_PRE, line] as const),
    [fight.TRY_STOP_SUCCESS, stopped],
    [fight.TRY_STOP_FAILED, goesOn],
    [fight.TRY_CONTINUE_NOTHING, eggedOn],
    [fight.TRY_CONTINUE_INJURED, hurt],
  ],
  1,
);
export const quarrelLines = lines<number>(
  ({ argues, forgives, doesNot, blamed }) => [
    ...argues.map((line) => [quarrel.JOIN_PRE, line] as const),
    [quarrel.SORRY_SUCCESS, forgives],
    [quarrel.SORRY_FAIL, doesNot],
    [quarrel.IMPUTATION, blamed],
  ],
  1,
);

const STORIES = 321_006_000;
/** Words of the drivers when the fight or quarrel is over. */
export const driverStories: readonly StoryRow[] = drivers.flatMap((driver, i) =>
  (['good', 'bad'] as const).map((how, n) => ({
    id: STORIES + 10 * i + n,
    talker: passengerWords[driver.who].name,
    iconHead: `portrait/${role(driver)}/${how === 'good' ? 'talk' : 'angry'}`,
    conversation: driver[how],
  })),
);
export const conversations: readonly SecurityConversionRow[] = drivers.flatMap((driver, i) =>
  [ended.FIGHT_GOOD, ended.FIGHT_BAD, ended.QUARREL_GOOD, ended.QUARREL_BAD].map((type, n) => ({
    id: 1 + 4 * i + n,
    roleId: role(driver),
    type,
    storyId: STORIES + 10 * i + (n % 2),
  })),
);

/** Dialogs before two drivers fight. The left one begins. */
const openings: readonly (readonly string[])[] = [
  ['你会不会开车？', '我会！是车不会！', '那你下来！', '下来就下来！'],
  ['你看，一道印子。', '那是本来就有的。', '本来有，现在更有了！'],
  ['我打灯了！', '你打的是雨刷！', '雨刷也是灯！不是，也是信号！'],
  ['这个车位，写着我的号。', '我的号比你大！', '比谁大是吧？行！'],
  ['你先退。', '你先退。', '一、二、三，谁也没退。', '好！那谁也别走！'],
  ['我刚洗的车！', '我刚买的车！', '我刚学会的！', '……看出来了。'],
];
export const fightOpenings: readonly SecurityFightPreDialogueRow[] = openings.flatMap((says, t) =>
  says.map((dialogue, n) => ({
    id: 10 * (t + 1) + n,
    templateId: t + 1,
    ...(n === 0 && { bFirst: true }),
    delay: n === 0 ? 0.6 : 1.5,
    playerPos: (n % 2) + 1,
    dialogue,
    ...(n + 1 < says.length && { nextId: 10 * (t + 1) + n + 1 }),
  })),
);
