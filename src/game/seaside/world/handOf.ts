import type { Role } from '@/world/role/Role';

/** How far before its feet the role reaches. */
const ARM = 36;

/** Where its hand is, from west to east. */
export const handOf = (role: Role): number => role.x - role.getForward() * ARM;
