import { color } from '@/kit/style';

/** Text colours of an amount in the player's bag: too small for the price, and large enough. */
export const [SHORT, ENOUGH] = [0xc03910, 0x096018];
/** Colours of the rarity levels 1 to 4. */
export const levels = [0x66769c, color.leaf, color.plate, 0xe07a2a] as const;
