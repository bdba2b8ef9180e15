import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { HangingBasket } from '@/world/carrying/HangingBasket';
import type { ComBrickRoleV2 } from './ComBrickRoleV2';

/** Design units that the player may be too far away for the hint "再走近一步". */
const STEP = 50;

/** Returns what to do with bricks that no basket wants: keep them if the next basket is on its way or a hand is free, else throw them away. */
function tellUnwanted({ controller: { hangingBaskets, stageData }, brickAmount, maxAmount }: ComBrickRoleV2): string {
  const lacking = hangingBaskets.filter(({ orderItems }) => [...orderItems.values()].some(({ needAmount, haveAmount }) => haveAmount < needAmount));
  if (lacking.length < stageData.basketAmount) return '抱着别放，下一篮就来';
  return brickAmount < maxAmount ? '先留着，手里还能再拿别的' : '眼下没人要这种砖，坑边能扔';
}

/** Returns the hint for a player who carries only bricks that no basket wants, not even one that still swings in; else ''. */
export function warnOfLoad(carrier: ComBrickRoleV2): string {
  const { brickAmount, takers, controller } = carrier;
  return brickAmount > 0 && controller.hangingBaskets.length > 0 && takers.length === 0 ? tellUnwanted(carrier) : '';
}

/** Returns the names of the bricks that a basket still wants, such as "红砖和灰砖". */
const tellWants = ({ orderItems }: HangingBasket): string =>
  [...orderItems.values()]
    .filter(({ needAmount, haveAmount }) => haveAmount < needAmount)
    .map(({ brickId }) => cfg.get_move_brick_brick_db(brickId)!.name)
    .join('和');

/** Returns the hint for a player who stands still while their hands do nothing. */
export function whyNothing(carrier: ComBrickRoleV2): string {
  const { node, extendWidth, brickAmount, maxAmount, controller, wantedLines, takers } = carrier;
  const { x, y } = node;
  type Place = { isNear(point: Point, margin?: number): boolean };
  const reaches = (one: Place) => one.isNear({ x, y }, extendWidth);
  const nearly = (one: Place) => [-STEP, 0, STEP].some((up) => one.isNear({ x, y: y + up }, extendWidth + STEP));
  const { productionLines, hangingBaskets } = controller;

  const baskets = hangingBaskets.filter((one) => one.isRuning());
  const bFree = brickAmount < maxAmount;
  if (bFree && wantedLines.some(reaches)) return '下一块还在机器里';
  // A basket within reach counts before anything that is a step farther away.
  const here = baskets.find(reaches);
  if (here && brickAmount > 0 && !takers.includes(here)) return `这篮要${tellWants(here)}`;
  if (bFree && wantedLines.some(nearly)) return '再走近一步';
  if (brickAmount === 0) return productionLines.some(reaches) ? '眼下没人要这种砖' : '先去砖机那儿拿砖';
  if (hangingBaskets.some((one) => one.isComing() && reaches(one))) return '吊篮还没停稳，等一下';
  const wanting = takers.filter((one) => one.isRuning());
  if (wanting.some(nearly)) return '再走近一步';
  return baskets.length > 0 && wanting.length === 0 ? tellUnwanted(carrier) : '送到吊篮下面去';
}
