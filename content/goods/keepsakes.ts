/*
 * Turns a table of neighbours' wishes into the pieces that the rest of the game uses: items,
 * options, talk rows and complaints. Each wish has a number, and the ids of its item and options
 * are computed from it, as are the keys by which talk rows refer to options. Before the purchase,
 * a neighbour complains and the talk can offer to pay. The bought item closes that offer and, for
 * wishes with a `daily`, opens a favour once a day. Everything is built when the module loads;
 * what changes during play is decided by the condition strings.
 */
import type { Effect, OptionRow } from '@/game/options/rows';
import { E_BUFF_TYPE as Buff } from '@/zvframework/E_BUFF_TYPE';
import type { Moment, Offers, Talk } from '../wayIn';
import type { Thing } from './goods';
import type { Turn } from './talk';

/** Bricks, steel and wood for rebuilding the town. */
const MATERIAL: [itemId: number, amount: number][] = [
  [10_002_115, 8],
  [10_002_118, 1],
  [10_002_121, 3],
];
/** Step in which the player looks for 经理, the cat. While the step is open, the cat is missing. */
const SEARCH = 'PLOTTASK(206003130)';
/**
 * True for states 2 and 3 of the step.
 */
export const CAT_MISSING = `${SEARCH}>1&&${SEARCH}<4`;
/**
 * The opposite of CAT_MISSING for whole-number states: up to 1, or from 4. The square brackets
 * keep the two alternatives together, because `offersOf` joins this string to another condition
 * with &&.
 */
const CAT_AT_HOME = `[${SEARCH}<2||${SEARCH}>3]`;
/** Returns a buff of `buff_db` that lasts one day. */
const gift = (type: number): Effect => ({ do: 'buff', id: 704_002_100 + type });
/**
 * These two ids lie below 704002100, the base to which `gift` adds a type, so they can't be made
 * with `gift`. Wishes 43 and 45 put them straight into their daily effects.
 */
export const [PUMPED, ADVISED] = [704_002_031, 704_002_032];

/**
 * Something that a neighbour's trade lacks. If the player pays for it, usually with the wages of two to five days, they get a keepsake, and each day
 * a small favour such as a meal.
 */
export interface Keepsake {
  /** Number of the wish, from which the ids of item and offers follow. Never changes, because saves remember it. */
  number: number;
  /**
   * What the buying option costs, not the value of the item, which is listed at 0. The amount is
   * also written out in `deal`, so change both together.
   */
  price: number;
  /**
   * Condition under which the wish comes up. It is appended to an ownership check with &&, and it
   * governs both the buying option and the complaint. Alternatives joined by || therefore belong
   * in square brackets, as in number 89; without them, the ownership check might apply to the
   * first alternative only.
   */
  when: string;
  /** `who`: the neighbour's name on the map. `talks`: their rows in `fix_NPC_feedback_db`. */
  who: string;
  /**
   * Each id here gets its own talk row and its own complaint. The list [24, 114] of number 42
   * gives two of each, with the same options and the same line. An empty list would leave the
   * options in `keepsakeOffers`, but no row of `keepsakeTalk` would lead to them.
   */
  talks: readonly number[];
  /**
   * What the player receives. `keepsakeThings` puts the id in front and a price of 0 before the
   * description.
   */
  thing: readonly [name: string, icon: string, desc: string];
  /** `buy`: text of the option that pays for it. `deal`: what the player is told before paying. `lacks`: the neighbour's line until then. */
  buy: string;
  /**
   * Plain text that repeats numbers held elsewhere in the row. For number 41 it promises 饱腹+45 and
   * 心态+5, which are `fullNum: 45` and `feelNum: 5` in `daily`. Nothing compares them, so an edit
   * to one side must be copied to the other.
   */
  deal: string;
  /**
   * Heard only while the item isn't owned and `when` holds. It may open with a tag such as /tired
   * or /angry, followed by a space; without a tag it begins with the words themselves.
   */
  lacks: string;
  /** Texts on the task card. */
  title: string;
  shortDesc: string;
  desc: string;
  /** Tip on the task card: `gift` is what the player does, `brings` what follows from it. */
  gift: string;
  brings: string;
  /** The talk once the neighbour has got the thing. `asks`: the player's question. `says`: its turns. */
  asks: string;
  says: readonly Turn[];
  /** The neighbour's daily favour from then on. `told`: their words. `shows`: picture of what they hold out. */
  told?: readonly string[];
  /**
   * Takes effect only together with `told` and `daily`, because it travels inside the effect that
   * speaks those words.
   */
  shows?: string;
  /**
   * Leaves out `id`, which `offersOf` computes, and makes `effects` optional, since many favours
   * only change numbers such as `fullNum`. A `Condition` given here is added to the check for the
   * keepsake and doesn't replace it. Without `daily`, the wish has a buying option and nothing
   * more, as with number 48.
   */
  daily?: Omit<OptionRow, 'id' | 'effects'> & Partial<Pick<OptionRow, 'effects'>>;
}
/**
 * Returns the id of the keepsake item: number 41 gives 106004410, number 42 gives 106004420. Two
 * wishes with the same number would share one item, and buying either would close both offers.
 */
export const thingOf = (number: number): number => 106_004_000 + 10 * number;
/** Returns a condition: at least this day after the flood. */
const afterFlood = (day: number): string => `SINCEFLOOD>=${day}`;
/**
 * Item 106004480. This wish has no `daily`, so owning the item is the only mark that its purchase
 * leaves in the offers below.
 */
export const STOVE = thingOf(48);

/**
 * The order of rows is free: number 46 stands before 43, and ids come from `number`, not from the
 * position. A new wish can go anywhere, provided its number isn't used in another row.
 */
export const keepsakes: readonly Keepsake[] = [
  {
    number: 41,
    price: 1900,
    when: 'DAY>=24',
    who: 'NPCNoodles',
    talks: [17],
    thing: ['写名字的碗', 'bowl-with-spoon', '碗底写着你的名字，汤喝完才看得见。'],
    buy: '换口大锅',
    deal: '一口新铁锅，1900块。锅换了，汤婶天天给你留一碗面：饱腹+45，心态+5。',
    lacks: '/tired 锅底又薄了一层。再薄，就能从里头看见外头了。',
    title: '汤婶天天留碗面',
    shortDesc: '给汤婶换口锅',
    desc: '汤婶的锅用了二十年，底薄得能照见火。她说还能用，就是面得捞快一点。',
    gift: '给汤婶换口锅',
    brings: '往后她天天给你留一碗面，不收钱',
    asks: '新锅顺手吗',
    says: [
      ['tang/happy', '你听。水一开，它唱的是低音！'],
      ['role/smile', '旧的那口呢？'],
      ['tang', '洗干净，搁门口养花了。它端了二十年，也该有人端端它。'],
      ['tang/smile', '碗底写了你的名字。天天有一碗，不收钱。辣椒照样，已经加了。'],
    ],
    told: ['你的碗。烫，端底下。', '喝完看碗底，名字还在。'],
    daily: { name: '端我的碗', fullNum: 45, feelNum: 5, needMins: 15 },
  },
  {
    number: 42,
    price: 2600,
    when: 'DAY>=34',
    who: 'NPCYiSheng',
    talks: [24, 114],
    thing: ['旧病历', 'pale-clipboard', '第一页：腰，响。后面都空着，留着不用。'],
    buy: '给诊所添血压计',
    deal: '一台血压计，2600块。往后陆医生每天给你量一回，顺手按两下：健康+20。',
    lacks: '/tired 血压计坏了，我先用手量。你别紧张，你一紧张，我也紧张。',
    title: '陆医生天天量一量',
    shortDesc: '给诊所添血压计',
    desc: '诊所的血压计停在一百二，量谁都是一百二。整条街都说自己很健康。',
    gift: '给陆医生添台血压计',
    brings: '往后每天能去量一回，身体好得快',
    asks: '现在准了吧',
    says: [
      ['lu', '准了。……准得我有点不习惯。'],
      ['role/smile', '大家还是一百二吗？'],
      ['lu/smile', '只有花爷是。他没听清，把旁边那位的手递给我了。'],
      ['lu', '你每天来量一回。不收钱，收十分钟，坐着别动的那种。'],
    ],
    told: ['手给我……今天比昨天准。', '别说话。说话，它就高。'],
    daily: { name: '量一量', healthNum: 20, needMins: 10 },
  },
  {
    number: 46,
    price: 4900,
    when: 'DAY>=41',
    who: 'NPCBaomihua',
    talks: [22],
    thing: ['助听器的盒子', 'ear-with-hearing-aid', '盒子空了。说明书第一句：请对准耳朵。'],
    buy: '配副助听器',
    deal: '一副助听器，4900块。往后每天能坐下听花爷讲一段：心态+14，健康+10。',
    lacks: '/wow 助听器？不住，不住！我家就在前头！',
    title: '花爷天天讲一段',
    shortDesc: '配副助听器',
    desc: '跟花爷说悄悄话，半条街都得听着。大家商量了一下，悄悄话还是想要的。',
    gift: '给花爷配副助听器',
    brings: '往后每天能坐下听他讲一段，心里身上都松快',
    asks: '听得见吗',
    says: [
      ['hua', '听得见。你小声点。'],
      ['role/wow', '……您听见了！'],
      ['hua/smile', '原来爆米花这么响。我炸了三十年，今天头一回吓着自己。'],
      ['hua/happy', '坐，我给你讲。以前听错的那些，比听对的好玩，我一句都没舍得改。'],
    ],
    told: ['坐。昨天说到哪儿了？', '小点声，我听得见！'],
    daily: { name: '坐下听一段', feelNum: 14, healthNum: 10, needMins: 20 },
  },
  {
    number: 43,
    price: 3400,
    when: 'DAY>=44&&RUINED(32)==0',
    who: 'BuildingRepair',
    talks: [72, 160],
    thing: ['打气的暗号', 'box-gear', '三长一短。敲对了，气管自己伸出来。'],
    buy: '买台气泵',
    deal: '一台电气泵，3400块。往后谢师傅每天给你打足气：走路骑车快一截，管一整天。',
    lacks: '打气筒哑了。……我的胳膊也是。',
    title: '谢师傅天天打足气',
    shortDesc: '添台电气泵',
    desc: '老板来修门口排着七辆瘪了的车，和一个瘪了的谢师傅。打到第三辆，他自己先没了气。',
    gift: '给谢师傅买台气泵',
    brings: '往后每天去打一回气，走路骑车都快一截',
    asks: '打足一点',
    says: [
      ['xie', '（咚咚）满的。……我说的是轮子。'],
      ['role/smile', '您的胳膊呢？'],
      ['xie/smile', '歇了两天，它不知道该干什么，自己又去敲了三下桌子。'],
      ['xie/happy', '鞋底也给你打上。别笑，走两步试试！'],
    ],
    daily: { name: '打打气', needMins: 5, effects: [{ do: 'buff', id: PUMPED }] },
  },
  {
    number: 44,
    price: 4200,
    when: 'DAY>=60',
    who: 'NPCTangRen',
    talks: [21],
    thing: ['你的糖模子', 'box-lollipop', '铜的，侧脸。左边高，右边低，他说这样才像。'],
    buy: '打副铜模子',
    deal: '一副铜模子，4200块。往后唐老爹每天捏一个你，看着就高兴：心态+20。',
    lacks: '/sad 手抖。昨天捏的凤凰，人家当茶壶买走了。',
    title: '唐老爹天天捏个你',
    shortDesc: '打副铜模子',
    desc: '唐老爹的手开始抖了。他捏，买的人猜。猜中的少，可是没人舍得说。',
    gift: '给唐老爹打副铜模子',
    brings: '往后每天有一个刚捏好的你，心态好得快',
    asks: '今天像不像',
    says: [
      ['tangdie/happy', '来，先看这个！'],
      ['role/wow', '……是我。'],
      ['tangdie/smile', '模子管样子，手管抖。抖出来的那一点，正好是你在笑。'],
      ['tangdie', '天天来看一个。'],
    ],
    shows: 'icon/sugar-face',
    told: ['喏，今天的你。左边笑得高一点。', '昨天那个皱着眉，我没舍得卖。'],
    daily: { name: '看今天的我', feelNum: 20, needMins: 5 },
  },
  {
    number: 45,
    price: 3600,
    when: 'DAY>=68',
    who: 'NPCBeggar',
    talks: [33],
    thing: ['缺一颗的算盘', 'gold-abacus', '缺的那颗，他说是利息。'],
    buy: '赎回算盘',
    deal: '当铺里那把算盘，3600块。往后老七每天替你拨一遍：这一天挣的钱多一成。',
    lacks: '/sad 我那把算盘在当铺。上个月去看它，它已经会算当铺的账了。',
    title: '老七替你拨算盘',
    shortDesc: '赎回老七的算盘',
    desc: '老七说，店没了以后，他的手半夜还在打算盘。被子上没有珠子，他打了三年。',
    gift: '把老七的算盘赎回来',
    brings: '往后每天听他一句，这一天的工钱多一成',
    asks: '给我算一句',
    says: [
      ['laoqi', '（噼啪，噼啪。）……它还认得我。'],
      ['role/smile', '算出什么了？'],
      ['laoqi/smile', '算出我当年错在哪一天了。是个星期三。'],
      ['laoqi/happy', '你每天来，我替你拨一遍。哪份活划算，哪份活白跑，我拿一家店学来的。'],
    ],
    daily: { name: '听他算一句', needMins: 5, effects: [{ do: 'buff', id: ADVISED }] },
  },
  {
    number: 47,
    price: 6400,
    when: 'DAY>=92',
    who: 'NPCFishMan',
    talks: [31],
    thing: ['船上的位子', 'motor-boat', '一块木板，刻着你的名字和一条八斤的鱼。'],
    buy: '换台马达',
    deal: '一台船用马达，6400块。往后鲁伯每天替你把鱼往岸边赶：这一天鱼多一成，价也好一点。',
    lacks: '这台马达，出去靠它，回来靠我。',
    title: '鲁伯替你赶鱼',
    shortDesc: '给鲁伯换台马达',
    desc: '鲁伯的船有一台马达，只肯去，不肯回。他每天划回来，说海不远，就是宽。',
    gift: '给鲁伯换台马达',
    brings: '往后每天去招呼一声，这一天鱼多，价也好',
    asks: '今天回得来吗',
    says: [
      ['lubo/happy', '回来了！早得我不知道干什么，又出去了一趟！'],
      ['role/smile', '那条八斤的呢？'],
      ['lubo', '九斤。……它看见马达，吓瘦了，上来七斤。'],
      ['lubo/smile', '你的位子刻在船帮上了。天天来招呼一声，我替你把鱼往岸边赶赶。'],
    ],
    daily: { name: '请他赶赶鱼', needMins: 5, effects: [gift(Buff.LOVE_EAT_FISH), gift(Buff.INCOME_FISH)] },
  },
  {
    number: 48,
    price: 3200,
    when: afterFlood(2),
    who: 'NPCSweetPotate',
    talks: [20],
    thing: ['大炉子的火钳', 'box-fire', '整条帐篷街的脚，都朝着那个炉子睡。'],
    buy: '添个大炉子',
    deal: '一个大铁炉，3200块。从今晚起，整条帐篷街都暖和：睡醒多出一截力气。',
    lacks: '/tired 炉子小，帐篷多。我推着它走，走到天亮。',
    title: '暖叔暖一条街',
    shortDesc: '添个大铁炉',
    desc: '帐篷街夜里凉。暖叔推着红薯炉，一家门口停一刻钟，停到你这儿，天亮了。',
    gift: '给暖叔添个大炉子',
    brings: '睡帐篷的人都暖和，醒来多一截力气',
    asks: '您昨晚睡了吗',
    says: [
      ['nuan/happy', '伸手！……不用伸了，站这儿就行！'],
      ['role/smile', '您昨晚睡了？'],
      ['nuan/smile', '睡了。半夜醒了一回，听见整条街在打呼噜，齐的。'],
      ['nuan', '旧炉子我没扔，搁在它旁边。它也冷了一辈子。'],
    ],
  },
  {
    number: 49,
    price: 4800,
    when: afterFlood(5),
    who: 'NPCGongtou',
    talks: [8],
    thing: ['卷扬机的摇把', 'building-construction', '摇一圈，省十个人的腰。'],
    buy: '买台卷扬机',
    deal: '一台卷扬机，4800块。往后工地每天分你一份料：八块砖，一根钢，三根木头，修房子用得上。',
    lacks: '/angry 料在沟底！人在坡上！中间就我一个嗓子！',
    title: '雷叔天天分你料',
    shortDesc: '买台卷扬机',
    desc: '水把砖头和木料冲进了沟里。雷叔喊了三天，它们一块也没自己上来。',
    gift: '给雷叔买台卷扬机',
    brings: '往后每天分你一份料，房子修得快一步',
    asks: '捞上来多少',
    says: [
      ['lei/happy', '半条沟！都是整砖！一块没碎！……碎了两块！'],
      ['role/smile', '您怎么不喊了？'],
      ['lei', '它有开关！……我老忘，人没有。'],
      ['lei/happy', '每天给你留一份！自己来拿！不来我喊了啊！'],
    ],
    daily: { name: '领今天的料', needMins: 5, effects: [{ do: 'items', list: MATERIAL }] },
  },
  {
    number: 50,
    price: 6200,
    when: 'DAY>=110',
    who: 'NPCStore',
    talks: [30],
    thing: ['贵客的牌子', 'gold-placard', '全城都是贵客，牌子就这一块。'],
    buy: '补满货架',
    deal: '一车新货，6200块，把小贾的货架补满。往后他每天替你吆喝：这一天废品、旧货、宝物多卖半成。',
    lacks: '/sad 哎哟，贵客……架子上就剩一把伞了，还是你上回没买的那把。',
    title: '小贾替你吆喝',
    shortDesc: '给小贾补满货架',
    desc: '小贾的货架空了一大半。他把剩下的三样东西摆开，中间留得很宽，说这叫大气。',
    gift: '给小贾补满货架',
    brings: '往后每天请他喊一声，废品、旧货、宝物多卖一点',
    asks: '生意怎么样',
    says: [
      ['jia/happy', '哎哟！贵客！这回是真的！'],
      ['role/smile', '以前呢？'],
      ['jia/shy', '以前是……提前叫的。'],
      ['jia/happy', '你卖旧货，我替你喊！我这嗓子，破锅能喊成古董！'],
    ],
    daily: { name: '请他喊一声', needMins: 5, effects: [gift(Buff.BUSINESSMAN)] },
  },
  {
    number: 51,
    price: 6800,
    when: 'DAY>=122&&RUINED(6)==0',
    who: 'BuildingHotel',
    talks: [13, 105],
    thing: ['屋顶的躺椅票', 'gold-chair', '背面写着：这张不叫。'],
    buy: '修好屋顶',
    deal: '补好宾馆的屋顶，6800块。往后每天能上去躺一会儿：心态+15，健康+15。',
    lacks: '/tired 屋顶能看见河。就是漏，你看河的时候，河也看你。',
    title: '宋姐屋顶的躺椅',
    shortDesc: '帮宋姐修好屋顶',
    desc: '宋姐在楼顶数过羊，数过灯，也数过漏。她说那七处补上，能摆一排躺椅。',
    gift: '帮宋姐修好屋顶',
    brings: '往后每天能上去躺一会儿，心里身上都歇过来',
    asks: '我上去躺躺',
    says: [
      ['song/smile', '坐。……不对，躺。'],
      ['role/happy', '这张椅子不叫！'],
      ['song', '我试了七把，挑了最不爱说话的。'],
      ['song/smile', '每天给你留一会儿。想睡就睡，房钱记在屋顶账上。'],
    ],
    daily: { name: '上屋顶躺躺', feelNum: 15, healthNum: 15, needMins: 30 },
  },
  {
    number: 53,
    price: 2400,
    when: 'DAY>=100',
    who: 'NPCxiaoye',
    talks: [37, 153],
    thing: ['经理的铃铛', 'box-bell', '摇一下，猫会看你一眼。摇两下，它会装没听见。'],
    buy: '添台暖炉',
    deal: '一台暖炉，2400块。往后小叶每天让你抱一会儿经理：心态+16，宠物也长得快。',
    lacks: '/tired 夜里漏风。经理们排了班，轮流给小的当被子。',
    title: '小叶借你抱经理',
    shortDesc: '给猫舍添台暖炉',
    desc: '猫舍夜里漏风。小猫睡里圈，大猫睡外圈，小叶睡在最外面那一圈。',
    gift: '给猫舍添台暖炉',
    brings: '往后每天能抱一会儿经理，心态好得快',
    asks: '暖和了吗',
    says: [
      ['xiaoye/smile', '小声点。都睡了，头一回睡成一排。'],
      ['role/smile', '不用挤着了？'],
      ['xiaoye', '还挤着。……原来不是怕冷。'],
      ['xiaoye/happy', '经理给你留了个位子，在它肚子上。天天来。别穿黑的，掉毛。'],
    ],
    daily: { name: '抱抱经理', Condition: CAT_AT_HOME, feelNum: 16, needMins: 10, effects: [gift(Buff.PET_FRIENDLY)] },
  },
  {
    number: 54,
    price: 2900,
    when: 'DAY>=86',
    who: 'NPCGuokui',
    talks: [19],
    thing: ['有手印的锅盔', 'box-cooking', '手印是你的。他说这张不卖，也不吃。'],
    buy: '换个炉膛',
    deal: '一个新炉膛，2900块。往后邱师傅每天头一张锅盔归你：饱腹+30，健康+8。',
    lacks: '（啪！）炉膛裂了。（啪！）我摔轻了，它还是裂。',
    title: '邱师傅头一张饼',
    shortDesc: '给邱师傅换炉膛',
    desc: '邱师傅摔了三十年饼，饼没裂，炉膛裂了。这两天的锅盔，一面熟了，另一面还在想。',
    gift: '给邱师傅换个炉膛',
    brings: '往后每天头一张锅盔归你，肚子里有，腿上就有',
    asks: '两面都熟了？',
    says: [
      ['qiu', '（啪！）熟了。（啪！）响得也匀了。'],
      ['role/talk', '您怎么不摔轻点？'],
      ['qiu/smile', '（啪！）轻了，街那头的人不知道饭好了。'],
      ['qiu/happy', '（啪！）头一张，印了你的手印。天天有，趁响吃！'],
    ],
    told: ['（啪！）头一张，趁响！', '手印在这儿，先咬边上。'],
    daily: { name: '拿头一张', fullNum: 30, healthNum: 8, needMins: 5 },
  },
  {
    number: 55,
    price: 3100,
    when: 'DAY>=126',
    who: 'NPCSinger',
    talks: [50],
    thing: ['头一排的票', 'gold-ticket', '座位：站着。时间：到太阳下山。'],
    buy: '买只音箱',
    deal: '一只音箱，3100块。往后每天能跟阿澈点一首歌：心态+18，走路也快一点。',
    lacks: '/shy 后排听不见，前排没人站。……又押上了。',
    title: '阿澈天天唱一首',
    shortDesc: '给阿澈买只音箱',
    desc: '阿澈唱歌，三步以内听得清，三步以外靠猜。有人猜了一个月，猜出来一首新的。',
    gift: '给阿澈买只音箱',
    brings: '往后每天能点一首歌，心态好，脚步也轻',
    asks: '后排听见了吗',
    says: [
      ['che/happy', '听见了！隔着两条街，有人喊再来一遍！'],
      ['role/smile', '唱的什么？'],
      ['che/shy', '唱你。就一句：有个人来的时候，鞋底很薄，口袋很旧。'],
      ['role/talk', '“薄”和“旧”，不押韵。'],
      ['che/smile', '我知道。改了三天，没舍得改。'],
    ],
    daily: { name: '点一首歌', feelNum: 18, needMins: 10, effects: [gift(Buff.GLOBAL_SPEED_BUFF)] },
  },
  {
    number: 56,
    price: 4600,
    when: afterFlood(14),
    who: 'NPCBaozi',
    talks: [16],
    thing: ['最高的那一屉', 'box-dumpling', '盖子上写着你。破皮的，也写着你。'],
    buy: '添套蒸笼',
    deal: '一套竹蒸笼，4600块。往后袁嫂每天给你留一屉：饱腹+40，健康+6。',
    lacks: '/sad 蒸笼让水端走了，就剩一层。包子排着队进去。',
    title: '袁嫂天天留一屉',
    shortDesc: '给袁嫂添套蒸笼',
    desc: '水把蒸笼一层一层端走了，剩下最底下那层。袁嫂一回蒸七个，等着的有七十个。',
    gift: '给袁嫂添套蒸笼',
    brings: '往后每天有你的一屉，一上午的力气都在里头',
    asks: '够高了吧',
    says: [
      ['yuan/happy', '九层！……我得踩凳子。'],
      ['role/smile', '最上面那层是谁的？'],
      ['yuan/smile', '你的。热气走到那儿，正好不急了。'],
      ['yuan/happy', '天天给你留着。要破皮的？……来，我替你捏破一个。'],
    ],
    told: ['最上面那屉，你的！', '破皮的在底下，我知道你爱吃。'],
    daily: { name: '端我那一屉', fullNum: 40, healthNum: 6, needMins: 10 },
  },
  {
    number: 57,
    price: 2700,
    when: 'DAY>=112',
    who: 'NPCRecycleWife',
    talks: [29],
    thing: ['柴婶的秤砣', 'box-balance-scale', '她说，压着它，好日子跑不了。'],
    buy: '换台新秤',
    deal: '一台新秤，2700块。往后柴婶每天给你盛碗粥：饱腹+20，心态+4，废品也多卖一成。',
    lacks: '秤老了，称什么都少二两。少的那二两，我拿自己的添。',
    title: '柴婶天天盛碗粥',
    shortDesc: '给柴婶换台秤',
    desc: '老柴废品站的秤老了，称什么都少二两。柴婶自己添上，添了半年，添出去一辆三轮。',
    gift: '给柴婶换台秤',
    brings: '往后每天有一碗粥，废品也多卖一成',
    asks: '现在准了吗',
    says: [
      ['chaishen', '准了。老头子站上去，多了六斤。'],
      ['role/smile', '他怎么说？'],
      ['chaishen/smile', '他说还是旧的好。旧的我没卖，留着专门称他。'],
      ['chaishen/happy', '粥给你盛着呢！这个不称，爱喝几碗喝几碗！'],
    ],
    daily: { name: '喝碗粥', fullNum: 20, feelNum: 4, needMins: 10, effects: [gift(Buff.INCOME_GARBAGE)] },
  },
  // Small wishes, which come between two expensive ones.
  {
    number: 88,
    price: 36,
    when: afterFlood(5),
    who: 'NPCGodizhulaotou',
    talks: [47],
    thing: ['第五十五张牌', 'joker', '一副五十四张，他说多出来的这张是你。'],
    buy: '买副新牌',
    deal: '一副新扑克，36块。往后每天能跟葛老爷子摸一张：心态+5。',
    lacks: '/angry 牌泡胖了！一副有三副厚！要不起，也拿不起！',
    title: '跟葛老爷子摸牌',
    shortDesc: '给葛老爷子买副牌',
    desc: '葛老爷子的牌在水里泡了一夜，晒干以后，每张都胖了一圈。顺子站不直，炸弹自己先弯了。',
    gift: '给葛老爷子买副新牌',
    brings: '往后每天能摸一张，图个彩头',
    asks: '新牌滑不滑',
    says: [
      ['ge/happy', '滑！滑得我抓了一手，掉了半手！'],
      ['role/smile', '旧的那副呢？'],
      ['ge', '垫桌脚了。四条腿，一条一种花。'],
      ['ge/smile', '多出来的这张归你。天天来摸一张，摸着大王，算我的。'],
    ],
    told: ['方块三！小是小，它先出门。', '大王！……放下，那张是我的。'],
    daily: { name: '摸一张牌', feelNum: 5, needMins: 5 },
  },
  {
    number: 89,
    price: 58,
    // The barber has a story in which he cuts the hair of a whole street without a mirror. So the player can buy him one only after this story, or
    // when it can't come any more.
    when: `${afterFlood(8)}&&[PLOTTASK(206107890)>2||PLOTTASK(19028500)>2]`,
    who: 'NPCTony',
    talks: [32, 122],
    thing: ['镜子的背面', 'box-mirror', '正面他要用。背面归你，也亮。'],
    buy: '买面镜子',
    deal: '一面圆镜子，58块。往后每天能在托尼老师那儿照一照：心态+6。',
    lacks: '镜子漂走了。你照我的脸，我尽量笑。',
    title: '托尼老师的镜子',
    shortDesc: '给托尼老师买面镜子',
    desc: '镜子让水端走了，客人只好看托尼老师的脸色。昨天他打了个喷嚏，椅子上那位当场哭了。',
    gift: '给托尼老师买面镜子',
    brings: '往后每天能照一照，心里亮一点',
    asks: '您先照照',
    says: [
      ['tony/wow', '……这位是？'],
      ['role/smile', '是您。'],
      ['tony/shy', '剪了二十年别人，头一回看见自己该剪了。'],
      ['tony/happy', '天天来照！不剪也来！照着照着就想剪了，相信我！'],
    ],
    daily: { name: '照一照', feelNum: 6, needMins: 5 },
  },
];

/**
 * The price is 0 because the money is taken by the buying option through `needCoin`. The item's id
 * comes from `thingOf`, the same function that the conditions use, so they test for exactly this
 * item.
 */
export const keepsakeThings: Thing[] = keepsakes.map(({ number, thing: [name, icon, desc] }) => [thingOf(number), name, icon, 0, desc]);

/**
 * Returns one or two options for a wish, under keys that `keepsakeTalk` spells in the same way.
 * For number 41, `buy41` has the condition OWNED(106004410)==0&&DAY>=24 and hands over that item.
 * `daily41` then waits for SEEN(106004410)==1.
 */
const offersOf = ({ number, price, when, buy, deal, told, shows, daily }: Keepsake): Offers => {
  const itemId = thingOf(number);
  // The buying option takes this id and the daily one the next: 506004410 and 506004411 for number
  // 41. Steps of ten keep them apart from those of number 42, which start at 506004420.
  const id = 506_004_000 + 10 * number;
  // A list of no or one effect, so that it can be spread after the others. `told` is copied
  // because it is read-only in the row. `shows` is added only when it is set, so the effect never
  // carries an undefined picture.
  const says: Effect[] = told ? [{ do: 'say', who: 'npc', texts: [...told], ...(shows && { shows }) }] : [];
  // Order matters in the daily option. `...daily` comes after `once`, so a row could override it,
  // but before `Condition` and `effects`, which rebuild the row's own values. Spread last, it
  // would drop the check for the keepsake in number 53, whose joined condition is
  // SEEN(106004530)==1&&[PLOTTASK(206003130)<2||PLOTTASK(206003130)>3]. `filter(Boolean)` removes
  // an absent condition, which would otherwise leave a trailing &&. Effects of the row come before
  // the spoken words, and with neither the list is empty.
  return {
    [`buy${number}`]: {
      id,
      name: buy,
      Condition: `OWNED(${itemId})==0&&${when}`,
      bLeadsOn: true,
      needCoin: price,
      deal,
      does: ['MSG_HAVE_ITEM'],
      effects: [{ do: 'items', list: [[itemId, 1]] }],
    },
    ...(daily && {
      [`daily${number}`]: {
        id: id + 1,
        once: 'day',
        ...daily,
        Condition: [`SEEN(${itemId})==1`, daily.Condition].filter(Boolean).join('&&'),
        effects: [...(daily.effects ?? []), ...says],
      },
    }),
  };
};
/**
 * Merges the small objects into one. A repeated key would silently replace the earlier option, so
 * this too relies on unique numbers.
 */
export const keepsakeOffers: Offers = Object.assign({}, ...keepsakes.map(offersOf));
/**
 * One row for each talk id, with the text and the list after it left empty: the row only adds
 * options. Their keys must match those made in `offersOf`. The daily key is named only if the wish
 * has a `daily`, so number 48 lists just `buy48` and never points to an option that doesn't exist.
 */
export const keepsakeTalk: readonly Talk[] = keepsakes.flatMap(({ number, talks, daily }) =>
  talks.map((id): Talk => [id, '', [], [`buy${number}`, ...(daily ? [`daily${number}`] : [])]]),
);
/**
 * The condition is the same string as that of the buying option, so the neighbour complains just
 * while the player can be offered the remedy, and stops once the item is owned. If one of the two
 * conditions changes, the other has to follow, or the line would be heard without an offer.
 */
export const keepsakeMoments: readonly Moment[] = keepsakes.flatMap(({ number, talks, when, lacks }) =>
  talks.map((id): Moment => [id, `OWNED(${thingOf(number)})==0&&${when}`, lacks]),
);
