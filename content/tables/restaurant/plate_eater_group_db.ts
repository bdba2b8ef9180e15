/*
 * Supplies the groups of guests for the restaurant: what they order, how long they wait and what
 * they say. Orders point to dishes through ids that have to agree with plate_dish_db. `demand1` is
 * the order of the first guest and `demand2` that of the second, so it is empty where somebody
 * comes alone. Groups with `from` 1 carry `hurries` and no `asks`; those with a higher `from`
 * carry `asks` and no `hurries`.
 */
import { rows } from '@/cfg';

/**
 * These numbers repeat the ids that plate_dish_db derives from the order of its list. A dish
 * inserted there before the noodles would turn every noodle order here into another dish, and the
 * type check wouldn't notice, as both are plain numbers.
 */
const [greens, tofu, dumplings, noodles, fish, chicken] = [1, 2, 3, 4, 5, 6];

/**
 * An entry of an order is a dish id and two counts, the first never above the second. An entry of
 * `hurries` is three lines in a fixed order: the plea, the thanks if the food comes in time, and
 * the sigh if it doesn't. Type 1 is the guest who eats for six and has the lower prices in
 * plate_dish_db: fish at 1.9 becomes round(17.1) / 10 = 1.7.
 */
export default rows('plate_eater_group_db', 'screens', [
  // A single guest with a simple order
  {
    id: 1,
    type: 0,
    from: 1,
    weight: 10,
    waitTime: 30,
    demand1: [
      [noodles, 1, 1],
      [greens, 1, 1],
      [dumplings, 0, 1],
    ],
    demand2: [],
    waits: ['一位。对，就一位。', '我不急，面急。', '一个人吃饭，没人抢。'],
    full: ['汤都没剩，碗省得洗。', '饱了，回去的路短了。'],
    hungry: ['我回家煮面去。', '面没等着，坐了会儿也好。'],
    hurries: [
      ['赶车！三分钟！面先上！', '赶上了！零钱不用找，车不等！', '车走了。……那我慢慢吃。'],
      ['车在门口，没熄火！快！', '火还着！多的归你！', '没油了。……正好，不急了。'],
    ],
  },
  {
    id: 2,
    type: 0,
    from: 1,
    weight: 8,
    waitTime: 30,
    demand1: [
      [dumplings, 2, 3],
      [greens, 0, 1],
    ],
    demand2: [],
    waits: ['我闻见醋了。', '饺子认得我，快让我进去。', '先说好，蒜我自己带了。'],
    full: ['一口一个，没数。', '醋也喝完了。'],
    hungry: ['饺子下到哪条河里去了？', '蒜白剥了。'],
    hurries: [
      ['我妈快到了！她当我在减肥！', '嘴擦干净了！多的是封口费！', '妈来了。……妈，坐，刚给你叫的。'],
      ['电影要开场！饺子先上！', '赶上片头！多的请你看片尾！', '开场了。……结局我猜得到。'],
    ],
  },
  // Two guests, of whom only the first saves money
  {
    id: 3,
    type: 0,
    from: 1,
    weight: 10,
    waitTime: 32,
    demand1: [
      [greens, 1, 2],
      [tofu, 1, 1],
    ],
    demand2: [
      [fish, 1, 1],
      [tofu, 0, 1],
    ],
    waits: ['我请客，你少点。', '你点鱼，我吃味儿。', '菜单从右边看，右边是价钱。'],
    full: ['下回你请。下下回也是。', '刺我打包，喂猫。'],
    hungry: ['省下了。你高兴吗？', '鱼还没上岸吧。'],
    hurries: [
      ['停车按分钟收钱！先上！', '停车费省下了，分你一半！', '又多收一块。……收都收了，慢慢吃。'],
      ['隔壁打折剩三分钟！快！', '还打着呢！省的算你的！', '折打完了。……饭没涨价就行。'],
    ],
  },
  {
    id: 4,
    type: 0,
    from: 1,
    weight: 10,
    waitTime: 32,
    demand1: [
      [noodles, 1, 1],
      [greens, 0, 1],
    ],
    demand2: [
      [dumplings, 1, 2],
      [greens, 1, 1],
    ],
    waits: ['你吃你的，我夹你的。', '前面那桌怎么还在聊天？', '腿站细了，一会儿多吃点。'],
    full: ['他的比我的好吃。', '吃饱了，不跟你吵了。'],
    hungry: ['走，吵架去，吵架不用等。', '我俩把筷子都焐热了。'],
    hurries: [
      ['末班船！先上我们这桌！', '船等着呢！多的给你！', '船走了。……走回去，路上接着吵。'],
      ['民政局要关门了！快上！', '来得及！多的算喜糖！', '关门了。……先吃饱，明天再嫁。'],
    ],
  },
  {
    id: 5,
    type: 0,
    from: 1,
    weight: 8,
    waitTime: 36,
    demand1: [[chicken, 1, 2]],
    demand2: [[tofu, 2, 2]],
    waits: ['鸡腿归我，先说好。', '我吃素。他的鸡我看着。', '里边那只鸡，是我的吧？'],
    full: ['鸡很好，豆腐很懂事。', '两条腿，一人一条，没打起来。'],
    hungry: ['那只鸡准是跑了。', '豆腐都等老了。'],
    hurries: [
      ['头才剪一半！先上我们！', '另一半也有救了！多的归你！', '理发的下班了。……这样也凉快。'],
      ['家里灶上炖着汤！快！', '闻着没糊！多的归你！', '糊了，闻见了。……再坐会儿。'],
    ],
  },
  // Guests on payday, who want expensive dishes
  {
    id: 6,
    type: 0,
    from: 6,
    asks: '今天发工资，贵的先上！',
    weight: 10,
    waitTime: 36,
    demand1: [
      [fish, 1, 1],
      [greens, 1, 1],
    ],
    demand2: [[chicken, 1, 2]],
    waits: ['今天发工资，不看价钱。', '……就看一眼价钱。', '靠窗！今天要靠窗！'],
    full: ['明天开始吃馒头。值！', '结账！……我看看，结得起！'],
    hungry: ['工资没花出去，心里难受。', '钱在兜里，肚子在叫。'],
  },
  // Guests who wait only for a short time
  {
    id: 7,
    type: 0,
    from: 4,
    asks: '赶时间！点我们这桌，先上！',
    weight: 14,
    waitTime: 14,
    demand1: [
      [tofu, 1, 1],
      [noodles, 1, 1],
    ],
    demand2: [
      [noodles, 1, 1],
      [dumplings, 0, 1],
    ],
    waits: ['二十分钟后开会！', '快！车没锁！', '我跑着进去，你跑着端。'],
    full: ['嚼是嚼了，味道明天想。', '走走走！好吃！走走走！'],
    hungry: ['来不及了，开会吃纸吧。', '车还在！饭没了！'],
  },
  // A single guest who eats for six
  {
    id: 101,
    type: 1,
    from: 5,
    asks: '我一人吃六份，两手端满再来！',
    weight: 7,
    waitTime: 46,
    demand1: [
      [fish, 2, 3],
      [tofu, 2, 3],
    ],
    demand2: [],
    waits: ['我先站会儿，开开胃。', '一桌够不够？先坐下看看。'],
    full: ['垫了个底。下一家。', '好。牙缝有着落了。'],
    hungry: ['我去隔壁，隔壁锅大。'],
  },
  {
    id: 102,
    type: 1,
    from: 7,
    asks: '饺子按堆上，鸡按只上！',
    weight: 6,
    waitTime: 46,
    demand1: [
      [dumplings, 3, 4],
      [chicken, 1, 2],
    ],
    demand2: [],
    waits: ['菜单上有的，都别急，都有份。', '门是不是窄了？是我宽了。'],
    full: ['谢谢，开胃菜不错。', '七分饱。医生让的。'],
    hungry: ['饿着走，明天补上。'],
  },
]);
