import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { VEHICLE_ID } from '@/game/town/VEHICLE_ID';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** `WEARING_TYPE.vehicle`: what is ridden. */
const ridden = { wearingType: 1 };
const car = { flag: Item.ITEM_FLAG_CAR };

export default rows('item_template_db', 'common', [
  ...goods('vehicle', '老板来修', [
    [Item.ITEM_ID_BICYCLE, '自行车', 'bicycle', 180, '除了铃不响，哪儿都响。', ridden],
    [Item.ITEM_ID_DPC, '电瓶车', 'motor-scooter', 1600, '电量还剩一格，路还剩一半。', ridden],
    [VEHICLE_ID.YGBC, '载货三轮', 'cargo-tricycle', 520, '起步比人慢，刹车看缘分。', ridden],
    [VEHICLE_ID.XIGUA_HUABAN, '西瓜滑板', 'melon-skateboard', 980, '保熟，也保摔。', ridden],
    [VEHICLE_ID.WUSHI_HUABAN, '醒狮滑板', 'lion-skateboard', 1280, '狮子点头，路人让道。', ridden],
    [Item.ITEM_ID_PHC, '平衡车', 'kick-scooter', 0, '身子往前倾，日子往前走。', ridden],
    [Item.ITEM_ID_SKATE, '滑板', 'skateboard', 0, '下坡是它带你，上坡是你带它。', ridden],
  ]),
  ...goods('vehicle', '永兴转盘', [
    [Item.ITEM_ID_PHC_FRAGMENT1, '平衡车轮子', 'blue-wheel', 0, '还差一个轮子，和另外三样东西。'],
    [Item.ITEM_ID_PHC_FRAGMENT2, '平衡车电机', 'gold-gear', 0, '嗡嗡的，很有上进心。'],
    [Item.ITEM_ID_PHC_FRAGMENT3, '平衡车踏板', 'thong-sandal', 0, '两只脚的位置，一个也不多。'],
    [Item.ITEM_ID_PHC_FRAGMENT4, '平衡车扶手', 'joystick', 0, '心里没底的时候，握紧它。'],
    [Item.ITEM_ID_SKATE_FRAGMENT1, '滑板板面', 'piece-skateboard', 0, '先有板，再有眼。'],
    [Item.ITEM_ID_SKATE_FRAGMENT2, '滑板轮子', 'red-wheel', 0, '四个里最圆的一个。'],
    [Item.ITEM_ID_SKATE_FRAGMENT3, '滑板支架', 'clamp', 0, '拐弯全靠它点头。'],
    [Item.ITEM_ID_SKATE_FRAGMENT4, '滑板砂纸', 'brown-scroll', 0, '站得稳，全靠有摩擦。'],
    [Item.ITEM_ID_DPC_FRAGMENT1, '电瓶车电瓶', 'low-battery', 0, '上楼充电，比人还重。'],
    [Item.ITEM_ID_DPC_FRAGMENT2, '电瓶车龙头', 'bell', 0, '往左往右，它先知道。'],
    [Item.ITEM_ID_DPC_FRAGMENT3, '电瓶车坐垫', 'red-seat', 0, '夏天烫，冬天凉，从不让人意外。'],
    [Item.ITEM_ID_DPC_FRAGMENT4, '电瓶车车灯', 'blue-flashlight', 0, '照亮前面三米，够用了。'],
  ]),
  ...goods('vehicle', '加油站', [[Item.ITEM_ID_CAR_TANK, '备用油箱', 'fuel-pump', 60, '一箱灌满，又能装作不缺钱。']]),
  ...goods('vehicle', '积分商店', [[Item.ITEM_ID_CAR_PART_SAFE_LOCK, '改装安全锁', 'gold-locked', 0, '锁住的那一格，怎么改都不会丢。']]),
  ...goods('vehicle', '星火汽车', [
    [10000851, '星火小轿', 'automobile', 36000, '程哥说有马力，你只听见了价钱。', car],
    [10000852, '星火越野', 'sport-utility-vehicle', 58000, '能翻山，主要用来买菜。', car],
    [10000853, '星火跑车', 'racing-car', 98000, '一脚油门，锅盔摊已经在身后。', car],
  ]),
]);
