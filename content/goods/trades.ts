/*
 * Turns two hand-written lists of businesses into three flat tables: the industries, the news
 * about them, and the plans that answer each piece of news. `all` joins the lists and gives each
 * trade its id, and the three exports are then built from it. Ids come from places in the lists,
 * so a piece of news finds its plans only because `news` and `strategies` both number them with
 * `planId`. Everything runs once, while the module loads, so the constants and id helpers must
 * stand above the exports that use them.
 */
import type { IndustryNewRow, InvestmentIndustryRow, InvestmentStrategyRow } from '@/game/invest/rows';

/** Quality of a plan for the news of the day. `wild` plans seldom work, but then bring as much as a week of others. */
type Fit = 'good' | 'fair' | 'wild';
/**
 * `icon` is the bare name, because `strategies` puts `icon/` in front; the icon of a trade is
 * written with that prefix already. `cost` may be 0, as for the letter that goes back into its
 * book. A plan has no odds of its own: `fit` chooses them from `odds`.
 */
type Plan = readonly [fit: Fit, icon: string, desc: string, cost: number, winDesc: string, loseDesc: string];
/**
 * The tuple makes the compiler refuse two or four plans, and `news` relies on that when it takes
 * the second one as the default. The types don't check the order good, fair, wild, which all
 * entries keep. A plan written out of this order still compiles, but another fit may become the
 * default.
 */
type News = readonly [text: string, plans: readonly [Plan, Plan, Plan]];
/**
 * `id` and `bSetUp` are left out because `all` derives them from the list and the place in it.
 * `contractId` comes back as optional: the shares carry one, while the player's own shops have
 * none and get 0 in `industries`.
 */
interface Trade extends Omit<InvestmentIndustryRow, 'id' | 'bSetUp' | 'contractId'> {
  contractId?: number;
  news: readonly News[];
}

/**
 * The fields are named as in the strategy row, so they pass into it under the same names. Weighing
 * both ratios by the chance shows how the fits compare: good 0.72 × 0.024 − 0.28 × 0.016 ≈ 0.0128,
 * fair 0.009 − 0.007 = 0.002, wild 0.0135 − 0.0154 ≈ −0.0019. Fair and wild lie close to zero, so
 * a small change to one number can turn the sign. Ratios for losses are positive here; the minus
 * is in `loseMoneyRange`.
 */
const odds: Record<Fit, Pick<InvestmentStrategyRow, 'winRatio' | 'winMoneyRatio' | 'loseMoneyRatio'>> = {
  good: { winRatio: 0.72, winMoneyRatio: 0.024, loseMoneyRatio: 0.016 },
  fair: { winRatio: 0.5, winMoneyRatio: 0.018, loseMoneyRatio: 0.014 },
  wild: { winRatio: 0.3, winMoneyRatio: 0.045, loseMoneyRatio: 0.022 },
};
/** Factor on gains and losses in the player's own shop. */
const OWN_SHOP_FACTOR = 2;

/** Businesses in which the player can invest money. */
const shares: readonly Trade[] = [
  {
    name: '早点铺',
    icon: 'icon/baozi',
    desc: '一条街的早饭，从四点开始冒气。',
    contractId: 112_012_001,
    news: [
      [
        '面粉厂说，下周起面粉涨两成。厂长是在早点铺吃着油条说的。',
        [
          ['good', 'sheaf-of-rice', '今天就囤三十袋', 8, '涨价那天，你的面粉坐在仓库里笑。', '老鼠也看了新闻。'],
          ['fair', 'pinching-hand', '包子做小一圈', 2, '没人看出来，只觉得自己胃口变好了。', '袁嫂拿尺子来量了。'],
          ['wild', 'rice-ball', '改卖不用面粉的包子', 5, '糯米包子火了，队伍排到桥头。', '客人说：这叫粽子。'],
        ],
      ],
      [
        '学校门口修路，孩子们得从后街绕。',
        [
          ['good', 'umbrella-on-ground', '在后街支个小摊', 6, '后街第一次知道什么叫早高峰。', '下雨了，修路的没来，孩子也没来。'],
          ['fair', 'placard', '门口挂个“还开着”', 1, '有人专门绕回来，说怕你难过。', '牌子被修路的借走，写了“禁止通行”。'],
          ['wild', 'children-crossing', '雇人背孩子过马路', 9, '家长感动，一人买了十个。', '背的人先饿了，吃掉了利润。'],
        ],
      ],
      [
        '报上说豆浆能让人变聪明。没说是谁说的。',
        [
          ['good', 'office-building', '豆浆送到写字楼', 7, '一栋楼都觉得自己开窍了。', '电梯坏了，聪明人都在一楼。'],
          ['fair', 'abacus', '杯子上印道算术题', 3, '答对的又来一杯，答错的来两杯。', '题印错了，全城都没答对。'],
          ['wild', 'graduation-cap', '推出“状元豆浆”，贵五倍', 4, '考试季，卖断了。', '买的人一算，没喝就聪明了。'],
        ],
      ],
      [
        '连着三天大雾。路上的人先闻到早点，后看见早点铺。',
        [
          ['good', 'steaming-bowl', '蒸笼盖子全掀开', 2, '香味成了路标，公交司机都拐进来了。', '雾太浓，客人进了隔壁，也吃得挺好。'],
          ['fair', 'light-bulb', '点一盏大灯', 4, '像灯塔一样，捞上来一船人。', '飞来的全是蛾子。'],
          ['wild', 'backhand-index-pointing-left', '派人上街一个个领回来', 8, '领回来四十个，还有两个不认识的亲戚。', '派出去的人也没回来。'],
        ],
      ],
      [
        '对面开了家新早点铺，老板长得跟你们老板一模一样。',
        [
          ['good', 'handshake', '两家合着卖双人套餐', 5, '左边油条，右边豆浆，谁也离不开谁。', '他们谈到一半，开始认亲。'],
          ['fair', 'cooking', '给老客人多放一个蛋', 6, '老客人带来了新客人。', '新客人问：我呢？'],
          ['wild', 'man-cook', '请他们老板来当伙计', 9, '他来了，客人也来了。', '他来了，然后涨了自己的工资。'],
        ],
      ],
    ],
  },
  {
    name: '服装街',
    icon: 'icon/dress',
    desc: '二十家店，卖的是同一件衣服的二十种脾气。',
    contractId: 112_012_002,
    news: [
      [
        '气象站说，冷空气周四到，可能带亲戚。',
        [
          ['good', 'coat', '把大衣挪到门口', 4, '周四早上，门口只剩衣架。', '冷空气在邻县玩得忘了来。'],
          ['fair', 'jeans', '买裤子送秋裤', 6, '妈妈们排队，儿子们躲着。', '秋裤的尺码只有一个：阿姨。'],
          ['wild', 'thong-sandal', '进一千双棉拖鞋', 10, '全城的脚都是你的。', '冷空气穿着自己的鞋来的。'],
        ],
      ],
      [
        '电视里的主持人葱葱穿了件绿毛衣，全城都在打听。',
        [
          ['good', 'yarn', '连夜织，挂上“葱葱同款”', 8, '街上绿得像春天。', '织成了葱，没织成毛衣。'],
          ['fair', 'artist-palette', '把蓝的说成湖绿', 1, '灯光一打，真挺绿。', '客人带着一根葱来对颜色。'],
          ['wild', 'ribbon', '请葱葱来剪彩', 12, '她来了，还自己买了一件。', '来的是卖葱的。'],
        ],
      ],
      [
        '学校要订校服，文老师说：耐脏，别太丑。',
        [
          ['good', 't-shirt', '做三件样衣，让孩子们打滚试', 7, '滚了一节课，还能看。订！', '孩子们滚得不肯还。'],
          ['fair', 'label', '报个最低价', 2, '便宜就是好看。', '还有人比你更低，他用的是窗帘布。'],
          ['wild', 'books', '口袋做成能装两本书的', 5, '文老师眼圈红了，全校一起订。', '装进去的是弹珠、蜗牛和半个馒头。'],
        ],
      ],
      [
        '仓库漏雨，一批白衬衫变成了花的。',
        [
          ['good', 'cloud-with-rain', '叫它“雨花衬衫”，限量', 3, '每件都不一样，抢疯了。', '又下雨了，花又没了。'],
          ['fair', 'soap', '洗干净，打八折', 5, '干净的人喜欢干净的价。', '洗完小了两号，只好卖给孩子。'],
          ['wild', 'framed-picture', '拿去美术馆展出', 9, '有人出十倍价，买走了水渍。', '保洁阿姨又给洗白了。'],
        ],
      ],
      [
        '裁缝们要涨工钱。他们写了封信，针脚很整齐。',
        [
          ['good', 'curry-rice', '涨，再加一顿热午饭', 9, '那个月没有一颗扣子掉下来。', '午饭太好吃，下午都睡着了。'],
          ['fair', 'tear-off-calendar', '涨一半，说明年再涨', 4, '他们点点头，把“明年”绣在了墙上。', '裤子开始少一条腿。'],
          ['wild', 'sewing-needle', '自己学裁缝', 2, '你缝歪的那件，成了流行款。', '你把自己缝在了窗帘上。'],
        ],
      ],
    ],
  },
  {
    name: '养殖社',
    icon: 'icon/chicken',
    desc: '城外的鸡鸭猪羊，开的是股东大会。',
    contractId: 112_012_003,
    news: [
      [
        '鸡最近不爱下蛋。兽医说它们有心事。',
        [
          ['good', 'nest-with-eggs', '换大一点的窝', 7, '心事没了，蛋有两个黄。', '窝太舒服，鸡也睡懒觉。'],
          ['fair', 'stethoscope', '请兽医陪它们聊聊', 5, '聊完下了十二个。', '兽医也有了心事。'],
          ['wild', 'radio', '给它们听广播剧', 3, '听到大结局，集体下蛋。', '听到悲剧，集体绝食。'],
        ],
      ],
      [
        '饭店都在找土鸭。一锅永兴说，有多少要多少。',
        [
          ['good', 'page-with-curl', '签个三个月的单子', 4, '鸭子还没长大，钱先到了。', '鸭子听说了，连夜游走六只。'],
          ['fair', 'shopping-bags', '拉到市场零卖', 2, '大妈们懂鸭，不还价。', '大妈们懂鸭，也懂还价。'],
          ['wild', 'duck', '自己开家鸭子馆', 12, '招牌就一个字：鸭。天天满座。', '厨师跟鸭子处出感情了。'],
        ],
      ],
      [
        '下个月有集市，最胖的猪能得奖，还能上报纸。',
        [
          ['good', 'pig', '挑那只叫“沉着”的，加餐', 6, '冠军！它上台时台子矮了三寸。', '它真沉着，一口没多吃。'],
          ['fair', 'ear-of-corn', '全体加一点', 8, '没得冠军，得了“整体不错奖”。', '全体都胖了一点点，谁也看不出来。'],
          ['wild', 'scarf', '给猪穿件大衣', 2, '评委说：有气质。', '大衣掉了，全场安静。'],
        ],
      ],
      [
        '草料车翻在半路，司机没事，草料被羊捡了。别人家的羊。',
        [
          ['good', 'pickup-truck', '跟那家羊主人合买下一车', 5, '两家一起买，便宜两成。', '他的羊已经不饿了。'],
          ['fair', 'carrot', '先喂几天萝卜', 4, '羊毛有点发橙，卖得更好。', '羊挑食，只吃你手里那根。'],
          ['wild', 'ewe', '带羊去公园吃草', 1, '园长省了割草钱，还倒贴你。', '羊吃了花坛，也吃了告示牌。'],
        ],
      ],
      [
        '有位客人要一千个鸡蛋，明早六点，送到码头。',
        [
          ['good', 'snail', '垫着稻草，慢慢开', 4, '一个没碎，客人抱了抱你。', '太慢了，到的时候孵出来两只。'],
          ['fair', 'keycap-3', '分三趟送', 6, '稳当。司机记住了路上每个坑。', '第三趟，客人已经开船了。'],
          ['wild', 'motorway', '抄近路', 1, '五点就到，加钱！', '近路上有台阶。蛋羹一千份。'],
        ],
      ],
    ],
  },
  {
    name: '家具坊',
    icon: 'icon/chair',
    desc: '木头在这儿学会了坐着、站着和关上门。',
    contractId: 112_012_004,
    news: [
      [
        '清水园要交房了，一百多户人家，家里还只有回声。',
        [
          ['good', 'fork-and-knife-with-plate', '在小区门口摆张餐桌', 6, '坐下试试的人，都没舍得站起来。', '大家坐下吃了顿饭，就走了。'],
          ['fair', 'postbox', '往信箱里塞目录', 4, '有人把目录贴墙上，照着买。', '目录垫了桌脚。别人家的桌脚。'],
          ['wild', 'chair', '一户送一把椅子', 12, '有了一把，就想要一套。', '有一把，也够坐了。'],
        ],
      ],
      [
        '林场来信：今年的松木有点弯。',
        [
          ['good', 'old-man', '全做成摇椅', 5, '弯得正好，老人们排队来摇。', '摇到一半，它自己想直了。'],
          ['fair', 'straight-ruler', '压直了再用', 7, '直了。木匠的腰弯了。', '半夜里，柜子又弯了回去。'],
          ['wild', 'performing-arts', '说是艺术', 1, '白先生看了半天，买走一根。', '白先生看了半天，没说完那句话。'],
        ],
      ],
      [
        '雨烟姑娘在街上发传单，背面空着。',
        [
          ['good', 'bed', '请她在背面印上你们的床', 3, '淋了雨的人看见床，走不动路。', '传单折成了船，漂走了。'],
          ['fair', 'printer', '自己也印一份', 6, '两份传单，有人挑了你的。', '街上的人现在躲着所有纸。'],
          ['wild', 'footprints', '做一张会走路的广告床', 10, '全城追着床跑。', '床跑赢了。'],
        ],
      ],
      [
        '一位老人来修一把旧椅子，说坐过四代人。',
        [
          ['good', 'hammer', '认真修，少收钱', 2, '他儿子、孙子、重孙，一人订了一套。', '修得太好，他又能坐四代。'],
          ['fair', 'seat', '劝他买把新的', 1, '他买了，旧的也留着。', '他抱着椅子，慢慢走回去了。'],
          ['wild', 'money-with-wings', '高价收来当招牌', 11, '全城都来坐第五代。', '当晚有人坐塌了历史。'],
        ],
      ],
      [
        '客人投诉：衣柜半夜自己开门。',
        [
          ['good', 'screwdriver', '上门换合页，送两个衣架', 3, '她说这家靠谱，又订了一张床。', '合页好了，是猫。'],
          ['fair', 'coin', '退钱', 8, '名声比衣柜值钱。', '她收了钱，柜子也没还。'],
          ['wild', 'robot', '改卖“自动衣柜”', 2, '科技感！加价三成！', '它自动开门，也自动关门，夹了一条围巾。'],
        ],
      ],
    ],
  },
];

/** Businesses for the player's own shop, 永兴妙妙屋. */
const own: readonly Trade[] = [
  {
    name: '修修补补',
    icon: 'icon/hammer-and-wrench',
    desc: '坏了的东西，在别处是垃圾，在这儿是客人。',
    news: [
      [
        '停电了半天，来电以后，全城的收音机都有点哑。',
        [
          ['good', 'radio', '挂牌：收音机，今天修今天响', 6, '晚上七点，一条街同时响起片头曲。', '修好了，又停电了。'],
          ['fair', 'hourglass-not-done', '慢慢排队修', 2, '大家边等边聊，又想起家里坏的三样。', '排到最后一位时，他的自己好了。'],
          ['wild', 'door', '挨家敲门问', 9, '没坏的也被你问坏了。', '开门的说：门铃坏了。'],
        ],
      ],
      [
        '来了一口会漏的锅，主人说有感情。',
        [
          ['good', 'red-heart', '补上，再打个小爱心', 3, '她端着锅逛了一天街，全是广告。', '爱心也漏。'],
          ['fair', 'balance-scale', '按斤补', 4, '公道。', '锅重，心疼的是她。'],
          ['wild', 'potted-plant', '改成花盆', 2, '比锅还贵。', '她问：那我拿什么煮面？'],
        ],
      ],
      [
        '雨季快到了，伞都在柜子里装没坏。',
        [
          ['good', 'closed-umbrella', '提前检查伞，一把两块', 4, '下雨那天，你是全城的恩人。', '一滴雨没下，伞也觉得被骗了。'],
          ['fair', 'package', '进一批伞骨', 7, '刚好用完。', '全是左边的骨头。'],
          ['wild', 'umbrella-with-rain-drops', '下雨当天再涨价', 1, '湿了的人不还价。', '湿了的人记性好。'],
        ],
      ],
      [
        '谢师傅说，最近零件便宜，问你要不要一起进。',
        [
          ['good', 'nut-and-bolt', '一起进，分着用', 8, '你们俩笑得像两颗螺丝。', '他分到的都是能用的。'],
          ['fair', 'wrench', '只挑常用的', 4, '稳稳当当。', '这周坏的全是不常用的。'],
          ['wild', 'articulated-lorry', '整车包下', 14, '三个月没缺过货。', '三个月没找到过货。'],
        ],
      ],
    ],
  },
  {
    name: '甜品小屋',
    icon: 'icon/shortcake',
    desc: '一勺糖管半天，一块蛋糕管一天。',
    news: [
      [
        '小学放学早了半小时，孩子们兜里都有一块钱。',
        [
          ['good', 'custard', '做一块钱的小布丁', 4, '卖了两百个，地上捡到七颗牙。', '他们合起来买了一个，分着吃。'],
          ['fair', 'cookie', '门口放一盘试吃', 5, '吃完的都拉着妈妈回来了。', '吃完的都吃饱了。'],
          ['wild', 'straight-ruler', '做一米长的蛋糕卷', 10, '全班合买，拍了照。', '卷不动。'],
        ],
      ],
      [
        '糖涨价了。蜜姨说，甜不一定要靠糖。',
        [
          ['good', 'strawberry', '改用当季水果', 5, '客人说：像小时候。', '水果还没到季，客人先老了。'],
          ['fair', 'pinching-hand', '少放一点', 1, '“不腻！”好评。', '“这是面包吧？”'],
          ['wild', 'hot-beverage', '推出“苦尽甘来”', 3, '前半口苦，后半口哭。爆了。', '没人吃到后半口。'],
        ],
      ],
      [
        '今天有三对新人登记，苏姐让你准备点什么。',
        [
          ['good', 'camera', '送三块小蛋糕去拍照', 6, '三对都订了喜饼。', '照片里蛋糕比人好看，他们有点不高兴。'],
          ['fair', 'lollipop', '橱窗里摆两个糖人', 3, '路过的情侣都进来了。', '糖人化了，粘在一起，倒也应景。'],
          ['wild', 'birthday-cake', '做三层大蛋糕碰运气', 13, '有第四对，临时决定的。', '你吃了一星期大蛋糕。'],
        ],
      ],
      [
        '天热得连猫都在找冰箱。',
        [
          ['good', 'shaved-ice', '冰粉两块一碗', 4, '碗不够，用了花盆。洗过的。', '冰先化了，粉后悔了。'],
          ['fair', 'snowflake', '把空调开大', 7, '进来乘凉的都买了点。', '进来乘凉的带了西瓜。'],
          ['wild', 'polar-bear', '卖冰块雕的小熊', 9, '一只熊撑到了家，她哭着来订第二只。', '熊走到路口就成了水。'],
        ],
      ],
    ],
  },
  {
    name: '租书角',
    icon: 'icon/books',
    desc: '一天两毛，看完记得告诉我结局。',
    news: [
      [
        '连载小说《桥头往事》断更了，读者在街上唉声叹气。',
        [
          ['good', 'books', '把前十二本摆到门口', 3, '大家从头看起，假装不知道会断。', '他们看完，一起坐在你门口叹气。'],
          ['fair', 'red-question-mark', '贴张纸：猜结局，免一天租', 2, '猜了三百个结局，租了三百天书。', '作者来看了，说都比他写得好，不写了。'],
          ['wild', 'fountain-pen', '自己写个结局', 4, '比原作好看。作者来租。', '主角被你写死了，有人来退钱。'],
        ],
      ],
      [
        '停水通知：明天全天。没水洗碗，大家都闲着。',
        [
          ['good', 'open-book', '今晚多进一批漫画', 6, '停水那天，一条街安静得像考场。', '他们都出门找水去了。'],
          ['fair', 'crescent-moon', '延长营业到十点', 3, '来了几个不想回家看碗的人。', '来了几个想借水的人。'],
          ['wild', 'bucket', '租书送一桶水', 8, '为了水来的，留下为了书。', '为了水来的，拎着水走了。'],
        ],
      ],
      [
        '巷口有个孩子列了张单子，写着“一个书角应该有什么”，共四十条。',
        [
          ['good', 'clipboard', '照着前十条改', 5, '第七条“椅子要能转”，真管用。', '第九条是“要有一只狗”。狗吃了第八条。'],
          ['fair', 'child', '请他来当一天店长', 2, '孩子们都来看孩子管店。', '他按规矩，罚了你两毛。'],
          ['wild', 'hundred-points', '四十条全做', 15, '成了全城最好的书角。', '第四十条：以上都免费。'],
        ],
      ],
      [
        '一箱旧书里掉出一封没寄出的信。',
        [
          ['good', 'magnifying-glass-tilted-left', '登个小告示，找写信的人', 2, '人找到了，全城都来听后来呢。', '来了六个人，都说是自己写的。'],
          ['fair', 'bookmark', '夹回去，装作没看见', 0, '借到那本书的人，安静了一下午，又续了一周。', '没人借那本书。'],
          ['wild', 'studio-microphone', '改成广播剧', 7, '片尾念了你的店名。', '神秘人念得太神秘，没人听懂地址。'],
        ],
      ],
    ],
  },
  {
    name: '花花草草',
    icon: 'icon/potted-plant',
    desc: '卖的是花，送的是“哎呀你怎么来了”。',
    news: [
      [
        '婷儿说，城东十四位老人都爱花，就是腿脚不方便。',
        [
          ['good', 'bouquet', '每周送一次上门', 5, '十四扇门，十四杯茶，十四个回头客。', '茶喝太多，送到第九家就回来了。'],
          ['fair', 'old-woman', '打个老人价', 3, '他们的儿女替他们来了。', '来了个四十岁的，说自己心老。'],
          ['wild', 'musical-notes', '开辆花车唱着去', 9, '窗户一扇扇打开，花一盆盆下去。', '他们以为是收废品的。'],
        ],
      ],
      [
        '春天来早了，花都开了，连不该开的也开了。',
        [
          ['good', 'tulip', '趁早全摆出来', 3, '整条街像你开的。', '蜜蜂先来占了座。'],
          ['fair', 'locked', '挑一半留着', 2, '后半个月，只有你有花。', '留着的那半，也没忍住。'],
          ['wild', 'graduation-cap', '包下学校的毕业典礼', 10, '每人一朵，每人一张合影，每张都有你。', '典礼改到秋天。'],
        ],
      ],
      [
        '有人来问：有没有养不死的？',
        [
          ['good', 'cactus', '配一盆仙人掌，附说明：别管它', 2, '他回来买了第二盆，说第一盆很独立。', '他还是管了。'],
          ['fair', 'shower', '卖他绿萝，教他浇水', 3, '绿萝爬上了他家天花板。', '他浇的是啤酒。'],
          ['wild', 'rose', '卖他塑料的', 1, '三个月后他来夸：真好养！', '三个月后他来问：怎么不长？'],
        ],
      ],
      [
        '夜里有人偷了门口一盆花，留下两块钱和一张“对不起”。',
        [
          ['good', 'hibiscus', '门口放个自助花架', 4, '早上箱子里多了三十块，少了六盆花。', '多了三十张“对不起”。'],
          ['fair', 'house', '把花搬进来', 1, '安心。', '安心得没人看见你有花。'],
          ['wild', 'wrapped-gift', '贴张纸：送给你了', 2, '那人来了，带着整个车间。', '第二天，人人都说是他。'],
        ],
      ],
    ],
  },
];

/**
 * Keeps 1 to 100 for the shares, so that a new share doesn't move the ids of the player's own
 * shops. Only a 101st share would clash with them.
 */
const FIRST_OWN = 101;
/**
 * The place in the list decides the id: 早点铺 is 1, 家具坊 4, 修修补补 101 and 花花草草 104. New trades belong
 * at the end of their list, because one put in earlier shifts the ids of those after it, together
 * with the ids of their news and plans.
 */
const all = [
  ...shares.map((trade, i) => ({ id: i + 1, bSetUp: false, trade })),
  ...own.map((trade, i) => ({ id: FIRST_OWN + i, bSetUp: true, trade })),
];
/**
 * `i` counts from 0, the ids from 1: industry 1 has news 101 to 105, industry 101 has 10101 to
 * 10104. There is room for 100 pieces in a trade; the next one in industry 1 would get 201, the
 * first id of industry 2.
 */
const newsId = (industry: number, i: number): number => 100 * industry + i + 1;
/**
 * `news` is the place of the piece within its trade, not its id, and hides the exported table of
 * that name here. `i` is the place of the plan as written, before any turning of the order. The
 * third plan for the second piece of industry 1 gets 10 × 102 + 3 = 1023.
 */
const planId = (industry: number, news: number, i: number): number => 10 * newsId(industry, news) + i + 1;

/**
 * Picks the fields one by one, so that the nested `news` of a trade doesn't end up in its row. The
 * default of 0 applies where `contractId` is undefined, as in the player's own shops.
 */
export const industries: InvestmentIndustryRow[] = all.map(({ id, bSetUp, trade: { name, icon, desc, contractId = 0 } }) => ({
  id,
  name,
  icon,
  desc,
  contractId,
  bSetUp,
}));
/**
 * Adding the same shift to each place before taking the remainder turns the list round without
 * losing or doubling a plan. For industry 1 the first piece has shift 1 and lists 1012, 1013,
 * 1011; the second has shift 2 and lists 1023, 1021, 1022; the third is back in the written order.
 * Since the industry counts too, the first pieces of neighbouring trades start with different
 * fits. Nothing is random: the order is the same at each start.
 */
export const news: IndustryNewRow[] = all.flatMap(({ id: industryId, trade }) =>
  trade.news.map(([desc, plans], i) => {
    // Changes the order, so that the best plan isn't always on top
    const strategyIds = plans.map((_, k) => planId(industryId, i, (k + i + industryId) % plans.length));
    // The default goes by the written place, not by the turned list, so it is the fair plan
    // wherever that one is shown. For the first piece of industry 1 it is 1012, which happens to
    // stand on top there.
    return { id: newsId(industryId, i), industryId, desc, strategyIds, defaultStrategyId: planId(industryId, i, 1) };
  }),
);
/**
 * Makes one row for each plan; the two `flatMap` calls remove the levels of trades and of news.
 * `k` is the written place here, without the turning done in `news`. That only reorders ids, so
 * each still leads to its own text and odds.
 */
export const strategies: InvestmentStrategyRow[] = all.flatMap(({ id, bSetUp, trade }) =>
  trade.news.flatMap(([, plans], i) =>
    plans.map(([fit, icon, desc, cost, winDesc, loseDesc], k) => {
      // Only the two money ratios grow with `size`; chance, cost and ranges are the same for both
      // kinds of trade. A good plan in the player's own shop still has 0.72, but 0.048 and 0.032
      // in place of 0.024 and 0.016. Both sides double, so the balance between them keeps its sign
      // and just swings wider.
      const { winRatio, winMoneyRatio, loseMoneyRatio } = odds[fit];
      const size = bSetUp ? OWN_SHOP_FACTOR : 1;
      return {
        id: planId(id, i, k),
        icon: `icon/${icon}`,
        desc,
        cost,
        winRatio,
        winMoneyRange: [0, 4],
        winMoneyRatio: size * winMoneyRatio,
        loseMoneyRange: [-4, 0],
        loseMoneyRatio: size * loseMoneyRatio,
        winDesc,
        loseDesc,
      };
    }),
  ),
);
