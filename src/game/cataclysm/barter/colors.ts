import { color } from '@/kit/style';

/** Of what the player has, beside what is asked for. */
export const [SHORT, ENOUGH] = [0xc03910, 0x096018];
/** How rare a thing is, from level 1 to 4. */
export const levels = [0x66769c, color.leaf, color.plate, 0xe07a2a] as const;
