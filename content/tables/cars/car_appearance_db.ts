import { PAINTS, type Paint, SHAPES, type Shape } from '#art/vehicles/ownCars';
import { paintPart, shapePart } from '#content/goods/cars';
import { rows } from '@/cfg';

const paints: Record<Paint, string> = { pepper: '辣椒', custard: '奶黄', matcha: '青团', sea: '海蓝', peach: '蜜桃', night: '夜航' };
const shapes: Record<Shape, string> = { sedan: '小轿', jeep: '越野', racer: '跑车', bun: '包子', legend: '零号' };

/** A row for each body in each colour, because a car without a row would be invisible. */
export default rows(
  'car_appearance_db',
  'common',
  SHAPES.flatMap((shape, i) =>
    (Object.keys(PAINTS) as Paint[]).map((paint, j) => ({
      id: 10 * (i + 1) + j + 1,
      appearancePartId: shapePart[shape],
      colorPartId: paintPart[paint],
      carIcon: `game/garage/${shape}-${paint}`,
      mapIcon: `game/cars/${shape}-${paint}`,
      keyName: `${paints[paint]}${shapes[shape]}`,
    })),
  ),
);
