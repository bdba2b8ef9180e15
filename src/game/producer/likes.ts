import { cfg } from '@/cfg';

const words = ['画面', '流畅', '点子'] as const;
const MUCH = 1.1;

/** What the players of a kind of game want most, in their words. */
export const likesOf = (typeId: number): string =>
  (cfg.get_producer_game_type_db(typeId)?.taste ?? []).flatMap((much, i) => (much >= MUCH ? [words[i]!] : [])).join('、');
