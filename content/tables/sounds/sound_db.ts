import { birdTones, coalSong, plateTones, trolleyTones } from '#content/sounds/effects';
import { rows } from '@/cfg';

const music = (id: number, name: string, file: string) => ({ id, type: 1 as const, name, fileName: `sound/${file}` });
const effect = (id: number, name: string, file: string) => ({ id, type: 2 as const, name, fileName: `sound/${file}` });

export default rows('sound_db', 'common', [
  music(1, '标题', 'title'),
  music(4, '永兴街头', 'town'),
  music(8, '公园', 'park'),
  music(726_001_000, '退潮', 'tide'),
  music(114, '家里', 'home'),
  music(729_001_000, '新年街', 'newYear'),

  // The interface
  effect(101, '按钮', 'button'),
  effect(113, '电话铃', 'phoneRing'),
  effect(121, '天亮了', 'morning'),
  effect(122, '天黑了', 'night'),
  effect(208, '买到了', 'coins'),
  effect(209, '快递到了', 'tip'),
  effect(704004001, '吃东西', 'munch'),

  // Work
  effect(211, '上班铃', 'shiftBell'),
  effect(212, '分对了', 'right'),
  effect(213, '分错了', 'wrong'),
  effect(214, '撞坏了', 'crash'),
  effect(215, '称号提升', 'levelUp'),
  effect(216, '开工', 'shiftBell'),
  effect(217, '放下一块砖', 'brick'),
  effect(346, '警报灯', 'tip'),
  effect(362, '一锤子', 'hammer'),

  effect(734_001_001, '抢答铃', 'deskBell'),

  // The last seconds of a shift; plates on the hands, each a tone higher, until nothing more can be held
  effect(710_001_000, '读秒', 'tick'),
  ...plateTones.map((_, i) => effect(710_001_001 + i, '端盘子', `plate${i + 1}`)),
  effect(710_001_020, '端不下了', 'platesFull'),

  // Into the trolley
  ...trolleyTones.map((_, i) => effect(716_108_001 + i, '扔进购物车', `trolley${i + 1}`)),
  effect(716_108_010, '购物车吱呀', 'trolleySqueak'),
  effect(716_108_011, '敲锣', 'gong'),

  // Out at sea by night
  effect(716_222_001, '声波', 'seaPing'),
  effect(716_222_003, '咬钩', 'seaBite'),
  effect(716_222_004, '上船', 'seaLanded'),
  effect(716_222_005, '溜走了', 'seaAway'),

  // The grill
  effect(710_004_001, '放上烤架', 'grillLay'),
  effect(710_004_002, '刷油', 'grillOil'),
  effect(710_004_003, '撒料', 'grillSpice'),
  effect(710_004_004, '烤好了', 'grillDone'),
  effect(710_004_005, '烤焦了', 'grillBurnt'),
  ...coalSong.map((_, i) => effect(710_004_011 + i, '麦麦提唱歌', `coalSong${i + 1}`)),
  ...coalSong.map((_, i) => effect(710_004_021 + i, '麦麦提唱歌', `coalChoir${i + 1}`)),

  // Parcels in the air, in the order in which the station knows them
  ...'Carton Small Red Blue Cool Bag Pan Fish Guitar Lamp Melon Vase Quilt'
    .split(' ')
    .map((kind, i) => effect(709_008_001 + i, '递包裹', `parcel${kind}`)),

  // The fields: a root that holds on, and lets go; earth, seeds, water
  effect(711_005_001, '使劲拔', 'rootTug'),
  effect(711_005_002, '拔出来了', 'rootPlop'),
  effect(711_005_003, '翻土', 'earth'),
  effect(711_005_004, '撒种子', 'seeds'),
  effect(711_005_005, '浇水', 'pour'),

  // Breakfast: batter on iron, an egg, what is strewn over it, and how it ends
  effect(710_014_001, '面糊下锅', 'sizzle'),
  effect(710_014_002, '磕鸡蛋', 'eggCrack'),
  effect(710_014_003, '撒一把', 'sprinkle'),
  effect(710_014_004, '卷饼', 'rollUp'),
  effect(710_014_005, '金黄', 'golden'),
  effect(710_014_006, '糊了', 'burnt'),
  effect(710_014_007, '揭蒸笼', 'steamerLid'),

  // The pan: what goes in first, second, third and fourth, and how it ends
  ...[1, 2, 3, 4].map((n) => effect(710_002_000 + n, '下锅', `pan${n}`)),
  effect(710_002_005, '碰到锅边', 'ladleMiss'),
  effect(710_002_006, '灭了一朵火', 'fireOut'),
  effect(710_002_007, '开火', 'fireUp'),
  effect(710_002_008, '装盘', 'plateSlap'),
  effect(710_002_009, '火候到了', 'heatTick'),

  // At the wheel
  effect(718_001_001, '发动机', 'engine'),
  effect(718_001_002, '方向盘', 'wheelTick'),
  effect(718_001_003, '安全带', 'belt'),
  effect(718_001_004, '关车门', 'carDoor'),
  effect(718_001_005, '压线', 'lineHum'),
  effect(718_001_006, '茶洒了', 'spill'),
  effect(718_001_007, '嘀嘀', 'carHorn'),
  effect(718_001_008, '装上了', 'wrenchClang'),
  effect(718_001_009, '换下来了', 'partFlies'),

  // At the stall: each price somebody names is a tone higher
  ...[1, 2, 3].map((round) => effect(712_002_000 + round, '出价', `offer${round}`)),
  // Furniture: a step with it, down it comes, and there is no room for it
  effect(713_007_001, '挪一格', 'furnitureStep'),
  effect(713_007_002, '放下家具', 'furnitureDown'),
  effect(713_007_003, '摆不下', 'furnitureNo'),

  // A shop in the hand; neighbours who are glad, each a tone higher, and one who is not
  effect(715_001_001, '端起来了', 'houseLift'),
  effect(715_001_002, '放下了', 'houseDown'),
  ...[1, 2, 3].map((n) => effect(715_001_010 + n, '彩旗拉紧', `flags${n}`)),
  effect(715_001_014, '彩旗掉了', 'flagsDrop'),
  effect(715_005_001, '发财树怕痒', 'treeGiggle'),
  effect(715_005_002, '掉下来了', 'fruitLands'),

  effect(727_090_001, '屋里有只苍蝇', 'flyHums'),

  // Low tide: what comes, what comes next, and what falls into the bucket
  effect(726_001_001, '小浪', 'surf'),
  effect(726_001_002, '大浪', 'bigSurf'),
  effect(726_001_003, '进桶了', 'intoBucket'),

  // Massage: the hands, the jars, the oil
  effect(218, '按摩头部', 'rub'),
  effect(219, '温和', 'rub'),
  effect(220, '舒缓', 'rub'),
  effect(221, '猛虎', 'rub'),
  effect(222, '点火', 'hammer'),
  effect(223, '拔罐', 'piece'),
  effect(224, '起罐', 'right'),
  effect(227, '精油', 'splash'),

  // Games
  effect(225, '吃子', 'capture'),
  effect(226, '落子', 'piece'),
  effect(360, '唱错了', 'wrong'),
  ...birdTones.map((_, i) => effect(732_123_001 + i, '电线上的鸟', `bird${i + 1}`)),
  effect(717_013_001, '抽一张牌', 'cardRise'),
  effect(717_013_002, '出牌', 'cardSlap'),
  effect(717_013_003, '不要', 'cardPass'),
  effect(717_013_004, '顺子', 'cardMarch'),
  effect(717_013_005, '飞机', 'cardPlane'),
  effect(717_013_006, '炸弹', 'cardBomb'),
  effect(717_013_007, '火箭', 'cardRocket'),

  // The works
  effect(720_001_001, '转轮子', 'wheelClack'),
  effect(720_001_002, '倒钢', 'steelPour'),
  effect(720_001_003, '双炉合流', 'furnacesJoin'),
  effect(720_001_004, '浇满了', 'mouldFull'),
  effect(720_001_011, '锯空了', 'sawAir'),
  effect(720_001_012, '锯木头', 'sawWood'),
  effect(720_001_013, '结疤飞了', 'knotFlies'),
  effect(720_001_014, '一刀见好', 'fineCut'),
  effect(720_001_021, '优等', 'stampBest'),
  effect(720_001_022, '良好', 'stampGood'),
  effect(720_001_023, '次品', 'stampBad'),
  effect(720_001_024, '砸瓷砖', 'tileSmash'),
  effect(720_001_025, '拉杆', 'lever'),

  // Raw stones under the saw
  effect(727_104_001, '切石头', 'stoneSaw'),
  effect(727_104_002, '见绿了', 'stoneJade'),
  effect(727_104_003, '还是石头', 'stoneEmpty'),
  effect(727_104_004, '盖章', 'stoneBadge'),

  // Meadows and the pig village
  effect(719_001_001, '哞', 'moo'),
  effect(719_001_002, '咩', 'baa'),
  effect(719_001_003, '咯咯哒', 'cluck'),
  effect(719_001_004, '挤奶', 'milking'),
  effect(719_001_005, '剪毛', 'shearing'),
  effect(719_001_006, '放牧铃', 'herdBell'),
  effect(719_040_001, '哼', 'oink1'),
  effect(719_040_002, '哼哼', 'oink2'),
  effect(719_040_003, '呼噜', 'oink3'),
  effect(719_040_004, '尖叫', 'squeal'),
  effect(719_040_005, '开饭锣', 'dinnerGong'),
  effect(719_040_006, '一群蹄子', 'stampede'),
  effect(719_040_007, '倒食', 'slopPours'),
  effect(719_040_008, '闸门', 'gateClacks'),
  effect(719_040_009, '上车', 'boards'),
  effect(719_040_010, '拍一下', 'thump'),
  effect(719_040_011, '哨子', 'pigWhistle'),
  effect(719_040_012, '货车喇叭', 'horn'),

  // The goods train
  effect(722_110_001, '发车', 'trainWhistle'),
  effect(722_110_002, '过接缝', 'railJoint'),
  effect(722_110_003, '过得快', 'railJoints'),
  effect(722_110_004, '到站', 'trainStops'),
  effect(722_110_005, '雾号', 'foghorn'),

  // Before the stage of the New Year
  effect(729_111_001, '擂鼓', 'galaDrum'),
  effect(729_111_002, '鼓掌', 'galaClap'),
  effect(729_111_003, '大家笑', 'galaLaugh'),
  effect(729_111_004, '哇', 'galaWow'),

  // The town
  effect(210, '刮风', 'rain'),
  effect(334, '收旧货的铃', 'cartBell'),
  effect(335, '上钩', 'splash'),
  effect(336, '狗叫', 'bark'),
  effect(337, '猫叫', 'meow'),
  effect(338, '乌鸦', 'crow'),
  effect(361, '烟花', 'firework'),
]);
