/** Who plays in the scene that goes on in the streets; nobody else is seen meanwhile. Whoever plays scenes says so here. */
export const scene: { cast: { has(name: string): boolean } | null } = { cast: null };
