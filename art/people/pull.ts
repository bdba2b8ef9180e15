/**
 * Seconds for each part of pulling a plant out of the ground: bending down to grip it, each tug, a breath before it comes out, and the pride
 * afterwards.
 */
export const PULL = { grip: 0.22, tug: 0.42, breath: 0.2, pride: 0.4 } as const;
export const plopAt = (tugs: number): number => PULL.grip + tugs * PULL.tug + PULL.breath;
/** Tugs in each motion. A plant that needs more than two is golden. */
export const TUGS = { bacai_atk: 2, bacai_jin_atk: 4 } as const;
