import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { JadeThing } from './mgrGambleStones';

/** What a jade is worth, and what each thing about it has to do with that, in whole 元. */
export function billOf({ param }: JadeThing): { base: number; effects: { text: string; change: number }[]; price: number } {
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
