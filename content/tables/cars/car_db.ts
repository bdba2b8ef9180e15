/*
 * Describes the cars that a player can own. `model` fills in what they share, such as coupons,
 * drops and picture names, and then lays the words and exceptions of the single car over it. The
 * legendary car differs most: its price is 0, it burns no fuel and it is put together from
 * materials.
 */
import type { Paint, Shape } from '#art/vehicles/ownCars';
import { questionsOf } from '#content/goods/carEvent';
import { CAR, COUPON, LEGEND, paintPart, shapePart } from '#content/goods/cars';
import { rows } from '@/cfg';
import type { CarRow } from '@/game/cars/own/carRows';

/**
 * Base of the drop ids for taking a car apart: 718002001 normally and 718002002 after an ad. The
 * chances in drop_db must agree with the ratios below: 50 and 60 for the first, and with the
 * additions 50 + 50 = 100 and 60 + 40 = 100 for the second.
 */
const ALL = 718002000;
/**
 * The pool of coupons for a right guess.
 */
const GUESSED = 718002003;

/**
 * `more` is spread last, so it wins over the defaults: the jeep's addSpeed 10 replaces 8. Shape
 * and paint choose both the part ids and the icon, as in game/garage/jeep-matcha, while the name
 * icon and the photos depend on the shape alone.
 */
const model = (
  id: number,
  name: string,
  [shape, paint]: readonly [Shape, Paint],
  price: number,
  maxSpeed: number,
  words: Pick<CarRow, 'desc' | 'characteristicDesc' | 'carProps' | 'keyWords'>,
  more?: Partial<CarRow>,
): CarRow => ({
  id,
  carId: id,
  name,
  icon: `game/garage/${shape}-${paint}`,
  price,
  maxSpeed,
  addSpeed: 8,
  useGas: 0.4,
  appearancePartId: shapePart[shape],
  colorPartId: paintPart[paint],
  couponDiscount7: COUPON.seven,
  couponDiscount8: COUPON.eight,
  couponDiscount9: COUPON.nine,
  nameIcon: `game/garage/name-${shape}`,
  publicizePic1: `game/garage/photo-${shape}-street`,
  publicizePic2: `game/garage/photo-${shape}-evening`,
  questions: questionsOf(id),
  guessDropId: GUESSED,
  disassembleDropId: ALL + 1,
  adDisassembleDropId: ALL + 2,
  disassembleRareRatio: 50,
  modifyPartRatio: 60,
  disassembleRareAddRatio: 50,
  adModifyPartAddRatio: 40,
  ...words,
  ...more,
});

/**
 * Each id must also be in OWN_CARS, and a desc may have 60 signs at most, or the checks complain.
 * The legend needs six materials in all, because the piston counts twice.
 */
export default rows('car_db', 'common', [
  model(CAR.sedan, '星火小轿', ['sedan', 'pepper'], 36000, 360, {
    desc: '程哥说它有一百二十匹马力。马厩在引擎盖底下，敲一敲，它们会应。',
    characteristicDesc: '四个门，一个比一个响',
    keyWords: ['布底下很方，很自信'],
    carProps: '省心，听话，什么零件都肯装',
  }),
  model(
    CAR.jeep,
    '星火越野',
    ['jeep', 'matcha'],
    58000,
    420,
    {
      desc: '能翻山，能过河，主要用来买菜。车顶的行李是样品，别问里面装的什么。',
      characteristicDesc: '底盘高，看谁都像在招手',
      keyWords: ['布不够长，轮子露在外面'],
      carProps: '起步最有劲，拖拉机皮带跟它是亲戚',
    },
    { addSpeed: 10 },
  ),
  model(
    CAR.racer,
    '星火跑车',
    ['racer', 'sea'],
    98000,
    480,
    {
      desc: '一脚油门，锅盔摊已经在身后。邱师傅的“啪”，你只听得见前半声。',
      characteristicDesc: '快得留下影子，影子自己会追上来',
      keyWords: ['布老是往后滑，像在追它'],
      carProps: '本来就快，装上螺旋桨更不像话',
    },
    { bePhantom: true },
  ),
  model(
    CAR.legend,
    '星火零号',
    ['legend', 'night'],
    0,
    560,
    {
      desc: '程哥的师傅造过一辆，开出去那天没有回来。有人说它拆散在别的车里，每辆一点点。',
      characteristicDesc: '不烧油，烧的是想去的心',
      keyWords: [],
      carProps: '叫它的时候，它从灰尘里站起来',
    },
    {
      useGas: 0,
      beNanometre: true,
      bePhantom: true,
      bHide: true,
      mergeNeedMaterials: [
        [LEGEND.badge, 1],
        [LEGEND.piston, 2],
        [LEGEND.seat, 1],
        [LEGEND.dial, 1],
        [LEGEND.key, 1],
      ],
    },
  ),
]);
