import { PIG_STAGE, type PigStage } from './codes';

export const stageNames: Record<PigStage, string> = { 0: '幼猪', 1: '青年猪', 2: '成猪', 3: '老猪', 4: '死猪' };
/** Unit of the price: grown pigs are sold by weight, others by number. */
export const perUnit = (stage: PigStage): string => (stage >= PIG_STAGE.adult ? '/斤' : '/头');
/** Size on screens by stage, compared with a grown pig. */
export const SIZES = [0.62, 0.82, 1, 1, 1] as const;
/** Size on the way to the van, by stage. */
export const sizeOf = (stage: number): number => [0.5, 0.62, 0.7, 0.7, 0.7][stage]!;
