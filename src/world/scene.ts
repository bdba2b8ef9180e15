/** The actors of the scene that goes on in the streets; nobody else is seen meanwhile. The feature that plays scenes sets it. */
export const scene: { cast: { has(name: string): boolean } | null } = { cast: null };
