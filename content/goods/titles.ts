/** Experience from each title of a trade to the next: each needs what one work week longer brings. */
export const titleNeeds = [100, 280, 520, 800, 1120, 1470, 1850, 2260, 2700, 3200] as const;
