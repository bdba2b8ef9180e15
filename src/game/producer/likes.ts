import { cfg } from '@/cfg';

const words = ['画面', '流畅', '点子'] as const;
const crafts = ['美术', '程序', '策划'] as const;
const MUCH = 1.1;

const most = (typeId: number, called: readonly string[]): string =>
  (cfg.get_producer_game_type_db(typeId)?.taste ?? []).flatMap((much, i) => (much >= MUCH ? [called[i]!] : [])).join('、');

/** Returns what the players of this kind of game want most. */
export const likesOf = (typeId: number): string => most(typeId, words);
export const craftsFor = (typeId: number): string => most(typeId, crafts);
