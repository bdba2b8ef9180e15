/*
 * Lists the items that have to do with vehicles: things to ride and their fragments, cars,
 * coupons, car parts and what is left of a car taken apart. Each group goes through `goods` with a
 * kind and the words for where its items come from, and all of them end up in one flat table. An
 * entry holds id, name, icon, price and description, and then extra columns if the item needs
 * them.
 */
import { CAR, COUPON, carParts, LEGEND } from '#content/goods/cars';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Marks an item that the player can ride. */
const ridden = { wearingType: 1 };
/**
 * Tells cars from the other items of the kind `vehicle`. The legendary one carries the flag too,
 * although it stands in a group of its own.
 */
const car = { flag: Item.ITEM_FLAG_CAR };
/**
 * For the five materials of the legendary car. Car parts of level 3 get the same quality further
 * down.
 */
const rare = { quality: 1 };

/**
 * Names and prices of the cars stand here and in car_db, as the 36000 of the sedan, so both must
 * be changed together. Icons are bare names here, which is why the car parts at the end lose their
 * prefix: icon/x becomes x. For parts below level 3 the spread gets false and adds nothing, so
 * they have no quality column from here. The ids 118007001 to 118007003 are also named in the
 * drops of a car taken apart, and a new id there needs its item here.
 */
export default rows('item_template_db', 'common', [
  ...goods('vehicle', '老板来修', [
    [Item.ITEM_ID_BICYCLE, '自行车', 'bicycle', 180, '在背包里点“骑上”，三条街当两条。铃不响，别的都响。', ridden],
    [Item.ITEM_ID_DPC, '电瓶车', 'motor-scooter', 1600, '电量还剩一格，路还剩一半。', ridden],
    [VEHICLE_ID.YGBC, '载货三轮', 'cargo-tricycle', 520, '起步比人慢，刹车看缘分。', ridden],
    [VEHICLE_ID.XIGUA_HUABAN, '西瓜滑板', 'melon-skateboard', 980, '保熟，也保摔。', ridden],
    [VEHICLE_ID.WUSHI_HUABAN, '醒狮滑板', 'lion-skateboard', 1280, '狮子点头，路人让道。', ridden],
  ]),
  ...goods('vehicle', '永兴转盘', [
    [Item.ITEM_ID_PHC, '平衡车', 'kick-scooter', 0, '身子往前倾，日子往前走。', ridden],
    [Item.ITEM_ID_SKATE, '滑板', 'skateboard', 0, '下坡是它带你，上坡是你带它。', ridden],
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
    [CAR.sedan, '星火小轿', 'car-sedan', 36000, '程哥说有马力，你只听见了价钱。', car],
    [CAR.jeep, '星火越野', 'car-jeep', 58000, '能翻山，主要用来买菜。', car],
    [CAR.racer, '星火跑车', 'car-racer', 98000, '一脚油门，锅盔摊已经在身后。', car],
    [COUPON.seven, '七折购车券', 'red-admission-tickets', 0, '程哥签的字，签的时候手在抖。'],
    [COUPON.eight, '八折购车券', 'violet-admission-tickets', 0, '程哥签的字，签得有点慢。'],
    [COUPON.nine, '九折购车券', 'blue-admission-tickets', 0, '程哥签的字，签得很爽快。'],
  ]),
  ...goods('vehicle', '传说', [[CAR.legend, '星火零号', 'car-legend', 0, '图纸丢了，故事没丢。现在车也没丢。', car]]),
  ...goods('part', '拆车台', [
    [LEGEND.badge, '零号车标', 'star-badge', 0, '别的车上怎么会有这个？谢师傅也没说。', rare],
    [LEGEND.piston, '零号活塞', 'star-piston', 0, '比别的活塞多走半步。', rare],
    [LEGEND.seat, '零号座椅', 'star-seat', 0, '坐上去，背就直了。', rare],
    [LEGEND.dial, '零号仪表', 'star-dial', 0, '指针停在一个没去过的速度上。', rare],
    [LEGEND.key, '零号钥匙', 'star-key', 0, '先有钥匙，再找车。', rare],
    [118007001, '拆下的发动机', 'car-engine', 9000, '马都还在里头，只是累了。'],
    [118007002, '拆下的轮胎', 'four-tyres', 2400, '三个看得见，一个在下面。'],
    [118007003, '拆下的车门', 'car-door', 1600, '关上它的时候，还是那一声。'],
  ]),
  // One drawing for the item and its page in the handbook.
  ...goods(
    'vehicle',
    '合成或拆车',
    carParts.map(({ id, name, icon, bagDesc, level }) => [
      id,
      name,
      icon.replace('icon/', ''),
      0,
      bagDesc,
      { flag: Item.ITEM_FLAG_CAR_PART, ...(level === 3 && { quality: 1 }) },
    ]),
  ),
]);
