import { places } from '#content/city/plan';

/** A line, with a condition if it isn't always true. */
type Line = string | readonly [says: string, when: string];
const BOWL = '窗台上晾着一只碗。';
/** Lines at houses in which there is nothing to do, by the sign of the house, so that the player doesn't stand there and wait. */
const bySign: Record<string, readonly Line[]> = {
  钟楼站: ['早七点、晚八点，送新人来。', '出城坐班车，在火车站。'],
  // Tells the player where 七月 is
  七月的家: [
    ['没人应。七月在鉴宝阁。', 'MISSING(4)==0&&LEFT(4)==0'],
    [BOWL, 'MISSING(4)==1'],
    [BOWL, 'LEFT(4)==1'],
  ],
  有福杂货: ['老板在门口，喊他就行。'],
  打印店: ['打印机夹着纸，手勿近。', '复印一毛，错字照印。'],
  早点铺: ['豆浆卖完了，明天赶早。'],
  泳具店: ['泳圈漏气，老板在吹。'],
  海景民宿: ['客满。海在外面，随便看。'],
  冰饮店: ['冰化了，正在往回冻。'],
  农机站: ['拖拉机下地了，没说几点回。'],
  种子仓: ['都睡着呢，开春再叫。'],
  粮油店: ['只卖整袋。你扛得动？'],
  农家乐: ['今天只招待鸡。'],
  豆腐坊: ['还没成形，急不来。'],
  茶水铺: ['水在烧，人在隔壁聊。'],
  工人宿舍: ['轻点，夜班的刚躺下。'],
  快餐: ['快卖完了。……完了。'],
  站前旅社: ['客满。昨天满，明天也满。'],
  湖畔茶室: ['茶没了，风景管够。'],
  老街面馆: ['面没了，汤还想再熬熬。'],
  茶楼: ['楼上正说到你，别上去。'],
  布庄: ['整匹才卖。你穿不了一匹。'],
  药铺: ['没方子不抓药，问陆医生去。'],
  酒坊: ['酒还小，过三年再来。'],
  裁缝铺: ['排到下个月了，先别长胖。'],
  饲料铺: ['人不能吃。问过三回了。'],
  山货店: ['蘑菇还在山上，没下班。'],
  护林站: ['巡山去了。烟，掐了。'],
  海员之家: ['只住出海的。床也会晃。'],
  村委会: ['村长不在，喇叭在。'],
  小卖部: ['糖卖完了，盐不好意思说。'],
  糖葫芦: ['糖还没挂住，别催。'],
  剪纸: ['别说话，最后一剪了。'],
  年糕: ['还在捶。捶的人也想歇。'],
  汤圆: ['没露馅的，都端走了。'],
  年画: ['门神串门去了。'],
  炒货: ['锅还热，人去看灯了。'],
};
/** Lines of things that stand in many places, by their name on the map. */
const things: Record<string, readonly Line[]> = { Bench: ['只够歇口气。久坐去公园。', '这头凉，那头有人焐过。'] };

const nameOf = (sign: string): string => {
  const place = Object.values(places)
    .flat()
    .find((one) => one.sign === sign);
  if (!place) throw new Error(`no house in town has the sign ${sign}`);
  return place.name;
};
export const quietDoors: Readonly<Record<string, readonly Line[]>> = {
  ...things,
  ...Object.fromEntries(Object.entries(bySign).map(([sign, words]) => [nameOf(sign), words])),
};
