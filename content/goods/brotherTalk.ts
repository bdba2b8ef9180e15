import { SHARES } from '@/game/story/rows';
import type { Moment, Offers, Talk } from '../wayIn';
import { answers } from './answering';
import { NEW_THING, ROOM_THINGS, SHOES } from './savedFor';
import { story } from './talk';

const STREET = 188;
const PUPIL = 'PLOTTASK(30000351)>2';
const NO_PUPIL = 'PLOTTASK(30000351)<3';

/** 小满, the sister's little brother, when he is in the street. At home he has other lines, about the room. */
export const brotherOutdoors = answers(STREET, 'BrotherOutdoors', '小满', { dialogueOffsetY: 110 });

export const brotherTalk: Talk = [
  STREET,
  'NPCBrother',
  [
    '姐，你走你的。我负责看后面。',
    '/smile 我在学你走路。你左脚比较高兴。',
    '这块砖松了，踩上去会“咯”。我给它踩回去了。',
    '/shy 你忙。我就看看你忙不忙。',
    '/smile 刚才有人问我家在哪儿。我指了指你。',
    '街口那只黄狗认识我了。我还没想好叫它什么，它先应了。',
    '/wow 姐，那边有人卖气球。他一松手，就得换个工作。',
  ],
  ['shareFood', 'race'],
];
export const brotherOffers: Offers = {
  shareFood: { id: 506_001_040, name: '分他一口', Condition: 'BITES>0', effects: [{ do: 'act', verb: 'brother.share' }] },
  race: {
    id: 506_001_050,
    name: '跟他跑一段',
    Condition: `SEEN(${SHOES})==1`,
    once: 'day',
    feelNum: NEW_THING,
    needMins: 10,
    effects: [
      { do: 'say', who: 'npc', texts: ['我赢了！……你让我的，我看见了。', '跑到那棵树！……树赢了，它早就到了。', '再来！鞋说它不累，我也信它。'] },
    ],
  },
};
/** Scenes in which the sister shares food with 小满. */
export const brotherStories = [
  ...story(SHARES.street, [['brother/shy', '分什么？先别说，我闻闻。']]),
  ...story(SHARES.stairs, [['brother/shy', '姐，你包里有个东西在香。我没看，是鼻子看的。']]),
  ...story(SHARES.eaten, [['brother/happy', '（你们坐在楼梯上，一人一半。他嚼了三十下。）']]),
];

/**
 * Plot task in which 小满 loses a tooth. From then on his list of promises has 29 entries, so lines about a shorter list may come only before this
 * task.
 */
const TOOTH = 30_000_450;
const moments: readonly (readonly [when: string, line: string])[] = [
  ['DAY==1', '/wow 姐，这儿的路灯比我们村的人还多。'],
  ['DAY==1', '单子第一页写满了。你答应得快，我写得慢。'],
  ['DAY==1&&HOUR>=19', '/tired 我不困。是眼皮先到站了。'],
  [`DAY>1&&PLOTTASK(${TOOTH})<3`, '单子记到第二十一条了。第二十一条是：别忘了前面二十条。'],
  ['HOUR<8', '/happy 路灯刚下班。我跟它说了声辛苦。'],
  ['HOUR>=8&&HOUR<11&&RAIN==0', '早上的影子长。我走在你影子的肚子里。'],
  // Lines about food that neighbours give him.
  ['HOUR>=12&&HOUR<15&&SHARED==0', '/smile 袁嫂给了我一个破的。破的馅多，她不知道。'],
  ['DAY>1&&HOUR>=17&&HOUR<19&&SHARED==0', '/smile 汤婶让我尝咸淡。我尝了一整碗，正好。'],
  ['HOUR>=19&&SHARED==0&&BITES>0', '/shy 你包里有个东西在香。我没看，是鼻子看的。'],
  ['HOUR>=19&&SHARED==0&&BITES==0', '/shy 我不饿。是暖叔的红薯在喊人，喊的好像是我。'],
  [`SEEN(${SHOES})==1`, '/happy 我走路不响了。你回头看看，我还在。'],
  [`SEEN(${SHOES})==1`, '/smile 婶婶说鞋不送。你送了，我记在她那条底下。'],
  [`SEEN(${ROOM_THINGS.rug})==1&&ROOM>0`, '/smile 出门前我把地毯摸平了。它睡相不好。'],
  [`SEEN(${ROOM_THINGS.lamp})==1&&ROOM>0`, '/smile 从街口能看见我们的灯。第三扇，最黄的那个。'],
  [`SEEN(${ROOM_THINGS.fishTank})==1&&ROOM>0`, '/happy 鱼今天转了四十圈。我替它数的，它没空。'],
  ['SHARED==1', '/smile 刚才那口，我嚼了三十下。现在还有味。'],
  ['DARK==1&&HOUR<20', '天黑得好快。是不是有人在后面推它？'],
  ['HOUR>=19&&BED==0', '/sad 今晚睡哪儿？我不挑。……有墙就行。'],
  ['HOUR>=19&&BED==1', '/smile 有床的晚上，天黑得慢一点。'],
  ['RAIN==1', '雨点掉我帽子上，掉了七个，弹走五个。'],
  ['RAIN==1', '/happy 踩水坑要挑小的。大的留给车。'],
  ['SNOW==1', '/wow 姐，雪把这条街重新写了一遍，一个错字都没有！'],
  ['TEMP<=5', '手给我。……你的比我的凉，那我吹你的。'],
  ['TEMP>=28&&RAIN==0&&HOUR<18&&ROOM==0&&PLOTTASK(30000540)<3', '/tired 太阳一路跟着我们。它是不是也没地方住？'],
  ['TEMP>=28&&RAIN==0&&HOUR<18&&ROOM>0', '/tired 太阳一路跟着我们。到家我把它关在门外，它明天还来。'],
  // Lines about the work that the sister has done today.
  ['WORKEDTODAY(2)==1', '/wow 你袖子上有砖灰。雷叔说，那是工钱的颜色。'],
  ['WORKEDTODAY(2)==1', '你今天搬了一面墙。就是它还没站起来。'],
  ['WORKEDTODAY(4)==1', '你身上有澡堂的味儿。暖的，像谁家过年。'],
  ['WORKEDTODAY(5)==1', '网吧的人都不眨眼。我在门口，替他们眨了几下。'],
  ['WORKEDTODAY(6)==1', '/happy 你发的单子，我在桥头捡回来一张。给，明天接着发。'],
  ['WORKEDTODAY(7)==1', '/smile 你今天请了半条街喝水。老板出的钱，你出的笑。'],
  ['WORKEDTODAY(11)==1', '/happy 你端盘子的时候，汤一点没动。我在窗外数的。'],
  ['WORKEDTODAY==0&&WEEKDAY!=0&&HOUR>=15', '今天没干活？那今天就是礼拜天。我说是就是。'],
  ['GOLD<20', '口袋不响了？没事，我会学它响：叮，当。'],
  ['GOLD>=300&&DAY<10', '/wow 你走路有声音了。左边口袋，对吧？我不说。'],
  ['DEBTDAYS<=2', '/sad 快来电话了吧。我把“喂”都练好了。'],
  ['FULL<25', '/sad 你走路变轻了。是饿的。先吃，我看着你吃。'],
  ['FEEL<35', '/>sad 你今天叹了四回气。我接住了三回。'],
  // Lines about the place where 小满 and his sister are.
  [`NEAR(BuildingSchool)==1&&${NO_PUPIL}`, '/shy 我没看学校。是它一直看我。'],
  [`NEAR(BuildingSchool)==1&&${PUPIL}`, '/happy 靠窗那个座是我的。我不在的时候，太阳坐。'],
  ['NEAR(BuildingPark)==1', '/happy 鸽子走一步点一下头。我也点，怕它们白点。'],
  ['NEAR(NPCBaozi)==1', '/shy 袁嫂的蒸笼冒烟了。我站在下风口，不花钱。'],
  ['NEAR(BuildingHotel)==1&&ROOM==0', '宋姐那儿有个小枕头。上面有个名字，是我写的。'],
  ['NEAR(BuildingConstrabutionSite)==1', '/wow 雷叔的嗓子比吊车高。我量过，用耳朵。'],
  ['NEAR(BuildingTalentMarket)==1', '招聘板我都看了。没有招弟弟的。'],
  ['NEAR(BuildingRentedhouse)==1&&ROOM==0', '/wow 这儿每个窗户都有人。我们先挑一个，记下来。'],
  ['NEAR(BuildingNightMarket)==1&&HOUR>=17', '/happy 麦麦提的肉真的在唱。歌词只有一个字：滋。'],
  [`${PUPIL}&&WEEKDAY>=1&&WEEKDAY<=5&&HOUR>=16`, '/happy 放学了。书包里一半是作业，一半是跑回来的风。'],
];
export const brotherMoments: readonly Moment[] = moments.map(([when, line]) => [STREET, when, line]);

/**
 * Words of 小满 when he gets half of a food for the first time, by food id. The ids up to 10 are for all other foods, and for those that he knows
 * already.
 */
export const shared: readonly (readonly [foodId: number, says: string])[] = [
  [1, '一人一半。我这半，比较会等人。'],
  [2, '分着吃，一样东西就有两个味儿。'],
  [3, '我嚼慢点，这样能跟你吃得一样久。'],
  [4, '我记下来：今天姐姐吃了半个。'],
  [5, '你先咬。我看看从哪边开始，比较好吃。'],
  [6, '边上的先吃，中间留着想。……想完了。'],
  [7, '姐，你那半，看着比我这半高兴。'],
  [8, '这口算今天的，下一口算明天的。……明天的也吃了。'],
  [9, '先别说话，嘴里还有一点。……好了，没了。'],
  [10, '一半也能饱。另一半在你肚子里，我替它放心。'],
  [104001001, '大的那半给你。我说的是看起来大的。'],
  [104001002, '馅在我这半！……姐，你咬这边，这边还有。'],
  [104001003, '我先吃绿的，再吃包。'],
  [104001004, '花卷要一圈一圈吃。吃到中间，它就没了。'],
  [104001005, '掰开是两根。它本来就是两个人吃的。'],
  [104001006, '芝麻掉了九粒，捡回来七粒。两粒请蚂蚁。'],
  [104001007, '这个饼会响。你听，咔。……你那半也响了。'],
  [104001008, '先焐手，再焐嘴。肚子排第三。'],
  [104001009, '你吃左边那排，我吃右边那排，中间见。'],
  [104001010, '蛋黄给你。……好吧，蛋黄也一人一半。'],
  [104001011, '葱我替你挑出来了。……挑到我嘴里了。'],
  [104001012, '脆的那片在说话。我先让它说完。'],
  [104001013, '馍抱着肉，我们俩抱着馍。'],
  [104001014, '你喝汤，我吃面。下一口换过来。'],
  [104001015, '有蛋的那边给你。我这边是它路过的。'],
  [104001016, '两荤两素，一人一荤一素。正好！'],
  [104001017, '盖子合不上。我们帮帮它。'],
  [104001018, '多出来那个给妈妈。……我们替她吃。'],
  [104001103, '要等三分钟。我数到一百八，你别看我。'],
  [104001201, '这是一匹马。先吃尾巴，它就跑不了。'],
  [104001202, '一人一粒，轮着吃。谁也不许快。'],
  [104001203, '最上面那颗给你。你高。'],
  [104001204, '竹签也有味儿。竹签归我。'],
  [104001205, '它有好多腿，一人一半，不用抢。'],
  [104001206, '你一口，我一口。骨头送街口那只黄狗。'],
  [104001207, '你剥一个，我吃一个。……那我剥，你吃。'],
  [104001208, '这个不用嚼。牙今天放假。'],
  [104001302, '一共八块，一人四块。你那四块，我替你看着。'],
  [104001303, '你先含一百下，再换我。不许咬。'],
  [104001307, '今天谁过生日？……那就我们俩。'],
];
