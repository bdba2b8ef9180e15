/**
 * Seconds for each part of pulling a plant out of the ground: `grip`: bending down. `tug`: each tug. `breath`: the pause before the plant comes out.
 * `pride`: showing it.
 */
export const PULL = { grip: 0.22, tug: 0.42, breath: 0.2, pride: 0.4 } as const;
export const plopAt = (tugs: number): number => PULL.grip + tugs * PULL.tug + PULL.breath;
/** Tugs in each motion of pulling a plant out. Golden plants need four, others two. */
export const TUGS = { bacai_atk: 2, bacai_jin_atk: 4 } as const;
