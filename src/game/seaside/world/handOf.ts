import type { Role } from '@/world/role/Role';

/** Distance of the player's hand in front of the feet. */
const ARM = 36;

/** x of the player's hand. */
export const handOf = (role: Role): number => role.x - role.getForward() * ARM;
