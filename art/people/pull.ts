/** How something is pulled out of the ground, in seconds: bend and take hold, tug, tug again, a breath, out it comes, and the pride afterwards. */
export const PULL = { grip: 0.22, tug: 0.42, breath: 0.2, pride: 0.4 } as const;
export const plopAt = (tugs: number): number => PULL.grip + tugs * PULL.tug + PULL.breath;
/** What does not come at the second tug is gold. */
export const TUGS = { bacai_atk: 2, bacai_jin_atk: 4 } as const;
