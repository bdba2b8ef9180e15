/*
 * Lists what can happen while the player sleeps, as rows of house_buy_event_db. Each entry is
 * written once with the homes it suits, and night() copies it into one row for each of them,
 * adding the home's own recovery to the entry's bonus or penalty. Type 0 is a quiet night, 1 a
 * small event and 2 a big one. The copies form one flat list, and the export numbers them by
 * position.
 */
import { MORNING } from '#content/goods/morning';
import { rows } from '@/cfg';
import type { HouseBuyEventRow } from '@/world/home/rows';
import { live_type } from '@/zvframework/Const';

/**
 * These constants serve both as the keys of `rest` and as the homes in the lists below. A new home
 * needs its numbers in `rest` before any night can name it.
 */
const { rent_house_new, QiYueHouse, small_house, medium_house, villa, manor } = live_type;
/**
 * The family's own houses in town. The manor is not among them, so events with neighbours, burst
 * pipes or a lottery of the housing estate don't reach it.
 */
const own = [small_house, medium_house, villa];

/** Mood, fullness and health that a night gives in each home. */
const rest: Record<number, [number, number, number]> = {
  [rent_house_new]: [14, 18, 20],
  [QiYueHouse]: [22, 14, 30],
  [small_house]: [22, 14, 30],
  [medium_house]: [28, 18, 36],
  [villa]: [36, 22, 44],
  [manor]: [30, 18, 38],
};
/**
 * What an entry below may contain. The fields that night() works out are taken away, so an entry
 * can't set feelNum or healthNum directly and bypass the numbers of the home. Everything else,
 * such as dialogs, desc or goldNum, goes into the row as written.
 */
type Night = Omit<HouseBuyEventRow, 'id' | 'type' | 'liveTypes' | 'Condition' | 'feelNum' | 'fullNum' | 'healthNum'> & {
  /**
   * An expression kept as text, for example 'RAIN==1' or 'TEMP<=8'. It is optional here because
   * night() fills in an empty string.
   */
  Condition?: string;
  /** Mood, and health, on top of what the home gives; below 0 for a bad night. */
  feel?: number;
  /**
   * For example, the draughty window has -6: in the medium house the night then gives 36 - 6 = 30.
   * Fullness has no such field, so it depends on the home alone.
   */
  health?: number;
};

/** Returns one row for each home, because homes differ in the mood, fullness and health that a night gives. */
const night = (
  type: 0 | 1 | 2,
  liveTypes: readonly number[],
  { feel = 0, health = 0, Condition = '', ...told }: Night,
): Omit<HouseBuyEventRow, 'id'>[] =>
  liveTypes.map((live) => {
    // The `!` only quiets the compiler. A home without an entry in `rest` makes this line throw
    // while the table is being built.
    const [feelNum, fullNum, healthNum] = rest[live]!;
    // With feel -4, the noisy move upstairs gives 14 - 4 = 10 mood in the rented flat and 36 - 4 =
    // 32 in the villa. `told` no longer holds feel, health or Condition, so those helper fields
    // don't leak into the row. The copies for different homes share the same dialogs array, so a
    // change made to it in one row would show in the others.
    return { type, liveTypes: [live], Condition, feelNum: feelNum + feel, fullNum, healthNum: healthNum + health, ...told };
  });

/**
 * Homes in town where the family may live: the rented flat and the three own houses. QiYueHouse is
 * in neither this list nor the next, so its nights name it explicitly, and none of them has a
 * `with`.
 */
const homes = [rent_house_new, ...own];
/**
 * Own houses including the manor. It is used for nights that fit both town and country; nights
 * that mention neighbours or a balcony use `own`.
 */
const theirs = [...own, manor];
/**
 * Some nights depend on `with` or on a Condition, so each home in `homes`, and QiYueHouse too,
 * also has at least one night of each type with neither. Keep that when removing entries. The
 * manor has nights of type 0 only. Where the text names a sum, goldNum is the same sum, negative
 * when the player pays: the dripping tap costs 3 for the washer and 32 for the visit, so -35.
 */
const nights = [
  // Quiet nights
  ...night(0, [rent_house_new], {
    with: 'sister',
    dialogs: ['幸福公寓三楼，灯还亮着。', '楼道的灯又坏了，数着台阶上。'],
    desc: '四个人的呼噜声，有高有低，合起来像一首歌。',
  }),
  ...night(0, [rent_house_new], {
    with: 'family',
    dialogs: ['三楼，左手，门口有葱的那家。', '还没上楼，就听见妈妈在切菜。'],
    desc: '爸爸半夜说梦话，报的是砖价。隔壁回了一句：贵了。',
  }),
  ...night(0, [rent_house_new], {
    with: 'sister',
    dialogs: ['跺一脚，楼道灯亮。再跺一脚，三楼骂人。'],
    desc: '一翻身，四张床一起响。后来大家商量好，一起翻。',
  }),
  ...night(0, [rent_house_new], {
    with: 'family',
    dialogs: ['今晚谁先洗脚来着？轮到我了。'],
    desc: '窗外有人唱歌回家。唱到你们楼下，声音放轻了。',
    chatIds: [MORNING.soup, MORNING.sock],
  }),
  ...night(0, [rent_house_new], {
    with: 'sister',
    dialogs: ['小禾肯定又给我留了半个苹果。'],
    desc: '小禾打着手电背课文。背到第三遍，爸爸先会了。',
    chatIds: [MORNING.sister],
  }),
  ...night(0, [rent_house_new], {
    with: 'sister',
    Condition: 'PLOTTASK(20550)>2',
    dialogs: ['门口那道坎，今天我先抬脚。'],
    desc: '小禾说梦话，报了一串数。妈妈说是菜价，爸爸说是你的生日。',
  }),
  ...night(0, [rent_house_new], {
    with: 'sister',
    dialogs: ['三十二级，数错一级就少一级。'],
    desc: '爸爸起来关了三次窗。第三次发现，窗一直关着，风是小禾吹的，她梦见过生日。',
  }),
  ...night(0, [rent_house_new], {
    with: 'sister',
    dialogs: ['楼下的猫又在等谁。'],
    desc: '妈妈把四双鞋摆成一排。早上起来，鞋尖全朝着门，像要出去春游。',
  }),
  ...night(0, [rent_house_new], {
    with: 'sister',
    Condition: 'RAIN==1',
    dialogs: ['伞先放楼道里，让它自己哭会儿。'],
    desc: '雨下了一夜。四个人都醒着，都以为另外三个睡着了，谁也没说话。',
  }),
  ...night(0, theirs, { with: 'family', dialogs: ['门轴不响了，爸又上过油。'], desc: '爸爸半夜起来摸了摸墙。墙没事，他也没事，两个都放心了。' }),
  ...night(0, own, {
    with: 'family',
    dialogs: ['一、二、三……七步，到了。'],
    desc: '房间多了，妈妈喊吃饭要喊三遍。她说亏了，第二天改敲锅盖。',
  }),
  ...night(0, theirs, {
    with: 'sister',
    dialogs: ['小禾那屋的灯，又是最后一个。'],
    desc: '小禾有了自己的门，关上，打开，又关上。练了十遍，说顺手了。',
  }),
  ...night(0, own, {
    with: 'family',
    dialogs: ['阳台上那排是葱，不是花。'],
    desc: '葱在窗台上长了一截。妈妈听见了，她说葱长的时候会小声打个嗝。',
  }),
  ...night(0, own, { dialogs: ['邻居说晚安，我说您也早点睡。'], desc: '夜里醒了一次，以为还得赶明天的房租。想了想，翻个身，接着睡。' }),
  ...night(0, own, {
    with: 'family',
    dialogs: ['钥匙在哪个兜里来着……', '灯还亮着，肯定是妈妈没睡。'],
    desc: '一觉睡到天亮。醒来第一眼，是自己家的天花板。',
  }),
  ...night(0, own, { with: 'family', dialogs: ['闻着味儿了，今晚有汤。', '这条路，闭着眼也能走回去。'], desc: '夜里有人给你掖了被角，没说是谁。' }),
  ...night(0, own, { dialogs: ['今天走了一天，脚先到家了。'], desc: '钟敲了十二下，你一下也没听见。' }),
  ...night(0, homes, {
    Condition: 'FAMILY==3',
    dialogs: ['窗户黑着，是我还没到家。', '山上这会儿，也该熄灯了。'],
    desc: '屋里太静。你把水龙头拧开一会儿，听着像有人在洗碗。',
  }),
  ...night(0, [manor], { dialogs: ['田里有青蛙，替我数着步子。', '新房子，旧钥匙扣。'], desc: '窗外是自己的地。夜里下了点小雨，听着像在数钱。' }),
  // Quiet nights at 七月's, for a player with her key
  ...night(0, [QiYueHouse], {
    dialogs: ['钥匙在兜里。敲门，也行。'],
    desc: '桌上留了半壶茶，压着张条子：温的，今晚。你喝完，在背面写了两个字：真的。',
  }),
  ...night(0, [QiYueHouse], {
    dialogs: ['招牌亮着一点边，右边高。'],
    desc: '里屋在敲铜钉，很轻，三下一停。后来七月不敲了，说你睡着了，她听得出来。',
  }),
  ...night(0, [QiYueHouse], { dialogs: ['窗台上那只碗，今晚朝里。'], desc: '七月的父亲半夜起来，把你的鞋摆正了。他话少，鞋也不说。' }),
  ...night(1, [QiYueHouse], {
    dialogs: ['好像有什么在滴水……'],
    goldNum: -3,
    desc: '水龙头滴了半夜。七月听了听，说：垫圈，六年。换一个三块，收据写你的名字。',
  }),
  ...night(2, [QiYueHouse], {
    dialogs: ['这么晚了，还在对账？'],
    feel: 6,
    desc: '账上少一毛。你们趴在地上找到半夜，找到了，还找到一张她六岁开的收据：糖，一颗，欠。',
  }),

  ...night(0, [...homes, manor], { dialogs: ['到家了，先洗脚。'], desc: '什么也没发生。这样的晚上，以前花钱也买不到。' }),

  // Small events
  ...night(1, homes, {
    dialogs: ['楼上今晚怎么这么安静？'],
    bNoise: true,
    feel: -4,
    goldNum: -20,
    desc: '楼上半夜搬家具。你送去二十块钱的棉脚套，世界安静了。',
  }),
  ...night(1, [rent_house_new], {
    dialogs: ['隔壁今晚怎么搬了架手风琴？'],
    bNoise: true,
    feel: -3,
    desc: '隔壁练手风琴，同一句拉了四十遍。第四十一遍，全楼替他唱完了。',
  }),
  ...night(1, [rent_house_new], {
    with: 'family',
    dialogs: ['楼道里好香。'],
    feel: 4,
    health: 3,
    desc: '二楼熬多了绿豆汤，挨家敲门。你家人多，得了一锅。',
  }),
  ...night(1, [rent_house_new], {
    dialogs: ['二楼的灯怎么也灭了？'],
    goldNum: -15,
    desc: '保险丝断了，整栋楼黑着。你家离电表最近，保险丝十五块你垫的。',
  }),
  ...night(1, homes, { dialogs: ['好像有什么在滴水……'], goldNum: -35, desc: '水龙头滴了半夜。换个垫圈三块，师傅上门三十二。' }),
  ...night(1, homes, { with: 'family', dialogs: ['兜里怎么鼓鼓的？'], feel: 3, goldNum: 30, desc: '妈妈洗裤子，洗出三十块钱。她晾干了才还你。' }),
  ...night(1, own, {
    with: 'family',
    dialogs: ['门口有双不认识的鞋。'],
    feel: 4,
    goldNum: 40,
    desc: '马村长路过住了一晚，走的时候在枕头下压了四十块。',
  }),
  ...night(1, homes, { with: 'family', dialogs: ['窗户好像没关。'], health: -6, desc: '窗户漏风。早上起来，一家人打喷嚏排成了队。' }),
  ...night(1, own, { with: 'sister', dialogs: ['厨房怎么还亮着？'], feel: 2, goldNum: -24, desc: '小禾半夜煮面，糊了一口锅。她说锅的边长算错了。' }),

  // Big events: every fourth one is big
  ...night(2, own, {
    with: 'family',
    dialogs: ['墙角那块水印，是不是变大了？'],
    feel: -6,
    goldNum: -160,
    desc: '水管爆了。全家拿盆接水到天亮，修管一百六。',
  }),
  ...night(2, homes, {
    with: 'family',
    dialogs: ['爸爸今天说腰不太对。'],
    feel: -4,
    goldNum: -90,
    fallType: 1,
    desc: '爸爸修灯泡，从凳子上下来得快了点。膏药和拍片九十块。',
  }),
  ...night(2, homes, {
    with: 'family',
    dialogs: ['妈妈今天走路有点慢。'],
    feel: -4,
    goldNum: -80,
    fallType: 2,
    desc: '妈妈在厨房滑了一下，先护住了汤。看医生八十块。',
  }),
  ...night(2, [rent_house_new], {
    with: 'family',
    dialogs: ['天花板上那块，昨天没这么大吧？'],
    feel: -5,
    goldNum: -60,
    desc: '楼上洗衣机漏了，漏在锅里、碗里、爸爸的鞋里。买桶和拖把六十块。',
  }),
  ...night(2, own, {
    with: 'sister',
    dialogs: ['楼下怎么围了那么多人？'],
    feel: 8,
    goldNum: 200,
    desc: '小区抽奖抽到你家门牌。两百块，小禾当场算出人均五十。',
  }),
  // Big events for every home, whoever else sleeps there
  ...night(2, homes, {
    dialogs: ['灯泡今天眨了三次眼。'],
    feel: -4,
    goldNum: -60,
    desc: '半夜灯坏了，你摸黑起来，脚趾头先找到了桌腿。纱布、药水和灯泡，六十块。',
  }),
  ...night(2, homes, {
    dialogs: ['对门怎么坐在楼梯上？'],
    feel: 6,
    goldNum: 80,
    desc: '对门丢了钥匙，人在外面，猫在里面。你陪着等到锁匠来，他硬塞给你八十块。',
  }),

  // Quiet nights in the country, where nobody lives upstairs.
  ...night(0, [manor], { dialogs: ['这条土路，脚认得。'], desc: '鞋底的泥跟着你进了屋，在门口睡了一夜。早上扫出去，它一点没生气。' }),
  ...night(0, [manor], { dialogs: ['屋梁响了一声，它也下工了。'], desc: '房子夜里伸了个懒腰，咯吱一下，又咯吱一下。伸完了，你们一起睡着。' }),
  ...night(0, [manor], { dialogs: ['四下都黑了，就我家门口认得出来。'], desc: '梦见自己是棵白菜，有人每天来看你一眼，什么也不催。' }),
  ...night(0, [manor], { dialogs: ['今天的地，明天还在。'], desc: '夜里起了风，把院门推开，又带上，像有人来串门，想想太晚了。' }),
  ...night(0, [manor], { dialogs: ['风里有柴火味，是我家的。'], desc: '镇上的钟敲了十二下。隔着一片林子，到这儿只剩三下，刚好不吵人。' }),
  ...night(0, [manor], {
    Condition: 'RAIN==0',
    dialogs: ['月亮走在前面，它也住这头。'],
    desc: '月亮在水缸里睡了一夜。早上舀水，它先往旁边让了让。',
  }),
  ...night(0, [manor], {
    Condition: 'RAIN==1',
    dialogs: ['土路软了，鞋想留在半路。'],
    desc: '雨把瓦一片一片敲过去，像在点名。点到天亮，一片不少。',
  }),
  ...night(0, [manor], {
    Condition: 'TEMP>=20',
    dialogs: ['萤火虫比路灯认得路。'],
    desc: '一只萤火虫飞进屋，绕了一圈，把自己关了，睡在你枕头边上。',
  }),
  ...night(0, [manor], { Condition: 'TEMP<=8', dialogs: ['霜比我先到家。'], desc: '窗上开了一夜的冰花。太阳来看了一眼，它们就不好意思了。' }),
  ...night(0, [manor], {
    with: 'family',
    dialogs: ['窗户亮着一格，是留给我的。'],
    desc: '妈妈梦见水又来了，起来摸了摸地板。干的。她把灯多留了一会儿。',
  }),
  ...night(0, [manor], {
    with: 'family',
    dialogs: ['爸把门口那块石头又扶正了。'],
    desc: '屋后的树半夜挪了挪脚。爸爸听见了，也翻了个身，算是让了让。',
  }),
  ...night(0, [manor], { with: 'family', dialogs: ['听，连狗都不叫了。'], desc: '夜里醒了一回，太静了。你数了数呼吸声，一个不少，接着睡。' }),
  ...night(0, [manor], {
    with: 'sister',
    dialogs: ['门框上又多了一道铅笔印。'],
    desc: '小禾说梦话，还在量地。报到第九步，爸爸在那头接了一句：十。',
  }),
  // More nights at 七月's: a player with her key can sleep there for weeks
  ...night(0, [QiYueHouse], {
    dialogs: ['门卡在兜里，焐热了。'],
    desc: '七月睡前给今天估了个价，写在纸条上，折好塞进你鞋里。早上你打开：非卖品。',
  }),
  ...night(0, [QiYueHouse], {
    dialogs: ['红围巾挂在门后，人在家。'],
    desc: '你说梦话，喊了个价。七月在隔壁还了一句，成交了。什么东西，早上谁也想不起来。',
  }),
  ...night(0, [QiYueHouse], {
    dialogs: ['架子上的碗，今晚都睡了。'],
    desc: '补过的碗都不吵。有一只没补过的，半夜叮了一声，大概是羡慕。',
  }),
  ...night(0, [QiYueHouse], {
    dialogs: ['门口多了双拖鞋，朝外摆着。'],
    desc: '拖鞋底下贴着一行小字：专用，不外借。你穿着它，睡前多走了两圈。',
  }),
  ...night(0, [QiYueHouse], {
    dialogs: ['茶壶在窗台上晾着，九块，一块不少。'],
    desc: '茶壶夜里漏了一滴。七月的父亲听见了，早上它多了一个钉子，谁也没提。',
  }),
  ...night(0, [QiYueHouse], {
    dialogs: ['巷口的猫看了我一眼，像看回头客。'],
    desc: '一觉睡到天亮。床头压着张收据：打呼噜，三声，听着像真的。',
  }),
  ...night(0, [QiYueHouse], {
    Condition: 'RAIN==1',
    dialogs: ['招牌右上角那个坑，存了一口水。'],
    desc: '雨下了一夜。七月的父亲起来看了两回招牌，第二回，给它打了把伞。',
  }),
  ...night(0, [QiYueHouse], {
    Condition: 'TEMP<=8',
    dialogs: ['哈口气，门卡上起了雾。'],
    desc: '半夜被子上多了条红围巾。早上你要还，七月说：借的，一晚，利息是一句早安。',
  }),
  ...night(1, [QiYueHouse], {
    dialogs: ['这么晚了，谁抱着个碗在敲门？'],
    feel: 3,
    desc: '有人把传家的碗摔成了两半。你递钉子，七月端灯，她父亲锔碗。天亮前，它又能盛汤了。',
  }),
  ...night(1, [QiYueHouse], {
    dialogs: ['桌上怎么有只摔破的存钱罐？'],
    goldNum: 6,
    desc: '存钱罐补好了，多出六块。失主说归守夜的。那晚守夜的是你，守着枕头。',
  }),
  ...night(2, [QiYueHouse], {
    dialogs: ['今晚的灯，怎么一盏都没关？'],
    feel: 6,
    desc: '七月翻出一箱她小时候补坏的杯子。你们一人挑一只，喝茶喝到半夜，漏了半张桌子。',
  }),
  // More quiet nights in town: they come most often, and a player shouldn't know them by heart after a month
  ...night(0, homes, {
    with: 'family',
    dialogs: ['门缝底下有光，妈还没睡。'],
    desc: '妈妈睡前把明天的菜报了一遍。半夜爸爸说梦话，点了两个。',
  }),
  ...night(0, homes, {
    with: 'family',
    dialogs: ['爸的鞋在门口，鞋尖朝里。'],
    desc: '爸爸半夜起来关灯，灯早关了。他站了一会儿，说：嗯，会过日子。',
  }),
  ...night(0, homes, {
    with: 'family',
    dialogs: ['有葱花味，跟着走就到家了。'],
    desc: '锅里留着半碗汤。你半夜喝了，早上碗洗好了，谁都说是自己洗的。',
  }),
  ...night(0, homes, {
    with: 'sister',
    dialogs: ['小禾的书包挂在门把手上，替她站岗。'],
    desc: '小禾在日历上画了个圈。问她是什么日子，她说：没什么日子，这天还空着。',
  }),
  ...night(0, homes, {
    with: 'sister',
    dialogs: ['小禾在窗口数我的步子，数得比我走得快。'],
    desc: '小禾给牙刷排了队，按谁先起床。你排最后，还没来得及不服，就睡着了。',
  }),
  ...night(0, homes, { Condition: 'RAIN==1', dialogs: ['雨比我先到门口。'], desc: '雨敲了一夜窗户。没什么事，就是想进来坐坐。' }),
  ...night(0, homes, {
    Condition: 'RAIN==0',
    dialogs: ['月亮在楼顶上等着，比我早到。'],
    desc: '月亮从这头的窗户走到那头，走了一夜，没碰响一样东西。',
  }),
  ...night(0, homes, { Condition: 'TEMP<=8', dialogs: ['钥匙冰手，屋里不冰。'], desc: '被窝里睡出一个暖和的坑。早上你起来了，它还给你留了十分钟。' }),
  ...night(0, homes, {
    Condition: 'TEMP>=20',
    dialogs: ['窗户开着，风先睡了。'],
    desc: '楼下的蛐蛐唱到半夜，忘了词，从头又来一遍。你没等到第二段。',
  }),
];

/**
 * Ids count rows and not entries. The first nine entries name one home each and take ids 1 to 9;
 * the tenth is for the four homes in `theirs` and takes 10 to 13; the next, for `own`, takes 14 to
 * 16. A new entry in the middle, or one more home in a list, therefore renumbers everything after
 * it, while an entry at the end leaves the existing ids alone.
 */
export default rows(
  'house_buy_event_db',
  'later',
  nights.map((row, i) => ({ id: i + 1, ...row })),
);
