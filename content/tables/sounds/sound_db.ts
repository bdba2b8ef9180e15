import { rows } from '@/cfg';
import { SOUND, type SoundId } from '@/zvframework/sounds';

const music = (id: SoundId, name: string, file: string) => ({ id, type: 1 as const, name, fileName: `sound/${file}` });
const effect = (id: SoundId, name: string, file: string) => ({ id, type: 2 as const, name, fileName: `sound/${file}` });
/** Rows of sounds that belong together, each with a file of its own. */
const effects = (ids: readonly SoundId[], name: string, file: string) => ids.map((id, i) => effect(id, name, `${file}${i + 1}`));

export default rows('sound_db', 'common', [
  music(SOUND.titleMusic, '标题', 'title'),
  music(SOUND.townMusic, '永兴街头', 'town'),
  music(SOUND.parkMusic, '公园', 'park'),
  music(SOUND.tideMusic, '退潮', 'tide'),
  music(SOUND.homeMusic, '家里', 'home'),
  music(SOUND.newYearMusic, '新年街', 'newYear'),

  // The interface
  effect(SOUND.button, '按钮', 'button'),
  effect(SOUND.phoneRing, '电话铃', 'phoneRing'),
  effect(SOUND.morning, '天亮了', 'morning'),
  effect(SOUND.night, '天黑了', 'night'),
  effect(SOUND.coins, '买到了', 'coins'),
  effect(SOUND.arrived, '快递到了', 'tip'),
  effect(SOUND.munch, '吃东西', 'munch'),

  // Work
  effect(SOUND.shiftBell, '上班铃', 'shiftBell'),
  effect(SOUND.right, '分对了', 'right'),
  effect(SOUND.wrong, '分错了', 'wrong'),
  effect(SOUND.crash, '撞坏了', 'crash'),
  effect(SOUND.levelUp, '称号提升', 'levelUp'),
  effect(SOUND.workBegins, '开工', 'shiftBell'),
  effect(SOUND.brick, '放下一块砖', 'brick'),
  effect(SOUND.alarm, '警报灯', 'tip'),
  effect(SOUND.hammer, '一锤子', 'hammer'),

  effect(SOUND.deskBell, '抢答铃', 'deskBell'),

  // The last seconds of a shift; plates taken on the hands, each a tone higher than the last; and hands that are full
  effect(SOUND.tick, '读秒', 'tick'),
  ...effects(SOUND.plates, '端盘子', 'plate'),
  effect(SOUND.platesFull, '端不下了', 'platesFull'),

  // Shopping trolley and sale
  ...effects(SOUND.trolley, '扔进购物车', 'trolley'),
  effect(SOUND.trolleySqueak, '购物车吱呀', 'trolleySqueak'),
  effect(SOUND.gong, '敲锣', 'gong'),

  // Out at sea by night
  effect(SOUND.seaPing, '声波', 'seaPing'),
  effect(SOUND.seaBite, '咬钩', 'seaBite'),
  effect(SOUND.seaLanded, '上船', 'seaLanded'),
  effect(SOUND.seaAway, '溜走了', 'seaAway'),

  // The grill
  effect(SOUND.grillLay, '放上烤架', 'grillLay'),
  effect(SOUND.grillOil, '刷油', 'grillOil'),
  effect(SOUND.grillSpice, '撒料', 'grillSpice'),
  effect(SOUND.grillDone, '烤好了', 'grillDone'),
  effect(SOUND.grillBurnt, '烤焦了', 'grillBurnt'),
  ...effects(SOUND.coalSong, '麦麦提唱歌', 'coalSong'),
  ...effects(SOUND.coalChoir, '麦麦提唱歌', 'coalChoir'),

  // Parcels in the air, in the order in which the station knows them
  ...'Carton Small Red Blue Cool Bag Pan Fish Guitar Lamp Melon Vase Quilt'
    .split(' ')
    .map((kind, i) => effect(SOUND.parcels[i]!, '递包裹', `parcel${kind}`)),

  // The fields: pulling at a root, pulling it out, digging, sowing, watering
  effect(SOUND.rootTug, '使劲拔', 'rootTug'),
  effect(SOUND.rootPlop, '拔出来了', 'rootPlop'),
  effect(SOUND.earth, '翻土', 'earth'),
  effect(SOUND.seeds, '撒种子', 'seeds'),
  effect(SOUND.pour, '浇水', 'pour'),

  // Breakfast: batter on the iron, an egg, the topping, the rolled pancake, and a golden or burnt result
  effect(SOUND.sizzle, '面糊下锅', 'sizzle'),
  effect(SOUND.eggCrack, '磕鸡蛋', 'eggCrack'),
  effect(SOUND.sprinkle, '撒一把', 'sprinkle'),
  effect(SOUND.rollUp, '卷饼', 'rollUp'),
  effect(SOUND.golden, '金黄', 'golden'),
  effect(SOUND.burnt, '糊了', 'burnt'),
  effect(SOUND.steamerLid, '揭蒸笼', 'steamerLid'),

  // Cooking: a sound for each of four ingredients, then mistakes, fire and plate
  ...effects(SOUND.pan, '下锅', 'pan'),
  effect(SOUND.ladleMiss, '碰到锅边', 'ladleMiss'),
  effect(SOUND.fireOut, '灭了一朵火', 'fireOut'),
  effect(SOUND.fireUp, '开火', 'fireUp'),
  effect(SOUND.plateSlap, '装盘', 'plateSlap'),
  effect(SOUND.heatTick, '火候到了', 'heatTick'),

  // At the wheel
  effect(SOUND.engine, '发动机', 'engine'),
  effect(SOUND.wheelTick, '方向盘', 'wheelTick'),
  effect(SOUND.belt, '安全带', 'belt'),
  effect(SOUND.carDoor, '关车门', 'carDoor'),
  effect(SOUND.lineHum, '压线', 'lineHum'),
  effect(SOUND.spill, '茶洒了', 'spill'),
  effect(SOUND.carHorn, '嘀嘀', 'carHorn'),
  effect(SOUND.wrenchClang, '装上了', 'wrenchClang'),
  effect(SOUND.partFlies, '换下来了', 'partFlies'),

  // At the stall: each offer is a tone higher
  ...effects(SOUND.offers, '出价', 'offer'),
  // Furniture: moved by one square, put down, and refused because there is no room
  effect(SOUND.furnitureStep, '挪一格', 'furnitureStep'),
  effect(SOUND.furnitureDown, '放下家具', 'furnitureDown'),
  effect(SOUND.furnitureNo, '摆不下', 'furnitureNo'),

  // The portable shop: lifted and put down; flags for glad neighbours, each a tone higher than the last; and the flags that fall for a cross
  // neighbour
  effect(SOUND.houseLift, '端起来了', 'houseLift'),
  effect(SOUND.houseDown, '放下了', 'houseDown'),
  ...effects(SOUND.flags, '彩旗拉紧', 'flags'),
  effect(SOUND.flagsDrop, '彩旗掉了', 'flagsDrop'),
  effect(SOUND.treeGiggle, '发财树怕痒', 'treeGiggle'),
  effect(SOUND.fruitLands, '掉下来了', 'fruitLands'),

  effect(SOUND.flyHums, '屋里有只苍蝇', 'flyHums'),

  // Low tide: small waves, large waves, and a find that falls into the bucket
  effect(SOUND.surf, '小浪', 'surf'),
  effect(SOUND.bigSurf, '大浪', 'bigSurf'),
  effect(SOUND.intoBucket, '进桶了', 'intoBucket'),

  // Massage: the hands, the jars, the oil
  effect(SOUND.rubHead, '按摩头部', 'rub'),
  effect(SOUND.rubNormal, '温和', 'rub'),
  effect(SOUND.rubSlight, '舒缓', 'rub'),
  effect(SOUND.rubHard, '猛虎', 'rub'),
  effect(SOUND.cuppingFire, '点火', 'hammer'),
  effect(SOUND.cuppingJar, '拔罐', 'piece'),
  effect(SOUND.cuppingOff, '起罐', 'right'),
  effect(SOUND.oil, '精油', 'splash'),
  effect(SOUND.welcome, '欢迎光临', 'deskBell'),
  effect(SOUND.comeIn, '里面请', 'cartBell'),
  effect(SOUND.layDown, '请躺下', 'right'),

  // Games
  effect(SOUND.capture, '吃子', 'capture'),
  effect(SOUND.piece, '落子', 'piece'),
  effect(SOUND.wrongNote, '唱错了', 'wrong'),
  ...effects(SOUND.birds, '电线上的鸟', 'bird'),
  effect(SOUND.cardRise, '抽一张牌', 'cardRise'),
  effect(SOUND.cardSlap, '出牌', 'cardSlap'),
  effect(SOUND.cardPass, '不要', 'cardPass'),
  effect(SOUND.cardMarch, '顺子', 'cardMarch'),
  effect(SOUND.cardPlane, '飞机', 'cardPlane'),
  effect(SOUND.cardBomb, '炸弹', 'cardBomb'),
  effect(SOUND.cardRocket, '火箭', 'cardRocket'),

  // The works
  effect(SOUND.wheelClack, '转轮子', 'wheelClack'),
  effect(SOUND.steelPour, '倒钢', 'steelPour'),
  effect(SOUND.furnacesJoin, '双炉合流', 'furnacesJoin'),
  effect(SOUND.mouldFull, '浇满了', 'mouldFull'),
  effect(SOUND.sawAir, '锯空了', 'sawAir'),
  effect(SOUND.sawWood, '锯木头', 'sawWood'),
  effect(SOUND.knotFlies, '结疤飞了', 'knotFlies'),
  effect(SOUND.fineCut, '一刀见好', 'fineCut'),
  effect(SOUND.stampBest, '优等', 'stampBest'),
  effect(SOUND.stampGood, '良好', 'stampGood'),
  effect(SOUND.stampBad, '次品', 'stampBad'),
  effect(SOUND.tileSmash, '砸瓷砖', 'tileSmash'),
  effect(SOUND.lever, '拉杆', 'lever'),

  // Raw stones under the saw
  effect(SOUND.stoneSaw, '切石头', 'stoneSaw'),
  effect(SOUND.stoneJade, '见绿了', 'stoneJade'),
  effect(SOUND.stoneEmpty, '还是石头', 'stoneEmpty'),
  effect(SOUND.stoneBadge, '盖章', 'stoneBadge'),

  // Meadows and the pig village
  effect(SOUND.moo, '哞', 'moo'),
  effect(SOUND.baa, '咩', 'baa'),
  effect(SOUND.cluck, '咯咯哒', 'cluck'),
  effect(SOUND.milking, '挤奶', 'milking'),
  effect(SOUND.shearing, '剪毛', 'shearing'),
  effect(SOUND.herdBell, '放牧铃', 'herdBell'),
  ...effects(SOUND.oinks, '哼', 'oink'),
  effect(SOUND.squeal, '尖叫', 'squeal'),
  effect(SOUND.dinnerGong, '开饭锣', 'dinnerGong'),
  effect(SOUND.stampede, '一群蹄子', 'stampede'),
  effect(SOUND.slopPours, '倒食', 'slopPours'),
  effect(SOUND.gateClacks, '闸门', 'gateClacks'),
  effect(SOUND.boards, '上车', 'boards'),
  effect(SOUND.thump, '拍一下', 'thump'),
  effect(SOUND.pigWhistle, '哨子', 'pigWhistle'),
  effect(SOUND.horn, '货车喇叭', 'horn'),

  // The goods train
  effect(SOUND.trainWhistle, '发车', 'trainWhistle'),
  effect(SOUND.railJoint, '过接缝', 'railJoint'),
  effect(SOUND.railJoints, '过得快', 'railJoints'),
  effect(SOUND.trainStops, '到站', 'trainStops'),
  effect(SOUND.foghorn, '雾号', 'foghorn'),

  // The New Year gala: its drum and its audience
  effect(SOUND.galaDrum, '擂鼓', 'galaDrum'),
  effect(SOUND.galaClap, '鼓掌', 'galaClap'),
  effect(SOUND.galaLaugh, '大家笑', 'galaLaugh'),
  effect(SOUND.galaWow, '哇', 'galaWow'),

  // The town
  effect(SOUND.wind, '刮风', 'rain'),
  effect(SOUND.cartBell, '收旧货的铃', 'cartBell'),
  effect(SOUND.splash, '上钩', 'splash'),
  effect(SOUND.bark, '狗叫', 'bark'),
  effect(SOUND.meow, '猫叫', 'meow'),
  effect(SOUND.crow, '乌鸦', 'crow'),
  effect(SOUND.firework, '烟花', 'firework'),
]);
