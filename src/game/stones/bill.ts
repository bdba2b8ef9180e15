import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import type { JadeThing } from './mgrGambleStones';

interface Effect {
  text: string;
  change: number;
}
type Nth = 1 | 2 | 3;

/** Returns the price of a jade in whole 元, and by how much each of its effects changes it. */
export function billOf({ param }: JadeThing): { base: number; effects: Effect[]; price: number } {
  const { mgrGambleStones: stones } = game;
  const { weight, jadeite_typeId: typeId, jadeite_colorEffect: color, jadeite_crackEffect: crack } = param;
  const cotton = param.jadeite_bHaveCotton ? param.jadeite_cottonEffect : undefined;
  const steps = [
    stones.calcJadePriceByInfo(typeId, weight),
    stones.calcJadePriceByInfo(typeId, weight, color),
    stones.calcJadePriceByInfo(typeId, weight, color, crack),
    ...(cotton === undefined ? [] : [stones.calcJadePriceByInfo(typeId, weight, color, crack, cotton)]),
  ];
  const about = [param.jadeite_colorId, param.jadeite_crackId, stones.config.cottonEffectId];
  return {
    base: Math.round(steps[0]!),
    effects: steps.slice(1).map((price, i) => ({
      text: cfg.get_gamble_jade_effect_db(about[i]!)?.desc1 ?? '',
      change: Math.round(price - steps[i]!),
    })),
    price: stones.calcJadePriceByUid(param.uuid),
  };
}
export const signed = (change: number): string => (change >= 0 ? `+${change}` : String(change));

/** Shows a line for each effect: green if it adds to the price, else in the colour `loss`. */
export function showEffects(
  lines: Record<`nodeEffect${Nth}`, Node> & Record<`labelEffect${Nth}` | `labelChange${Nth}`, Label>,
  effects: readonly Effect[],
  loss: number,
): void {
  for (const n of [1, 2, 3] as const) {
    const effect = effects[n - 1];
    lines[`nodeEffect${n}`].active = effect !== undefined;
    if (!effect) continue;
    lines[`labelEffect${n}`].string = effect.text;
    lines[`labelChange${n}`].string = signed(effect.change);
    lines[`labelChange${n}`].node.color = effect.change >= 0 ? color.leafDark : loss;
  }
}
