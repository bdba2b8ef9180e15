import { lend, namesOf } from '@/zvframework/lend';
import type { Role } from './Role';

/** What features let the role do, each under a name of its own: `role.parts.fishing.tossRod()`. A feature adds its line where it defines the part. */
export interface RoleParts {}

/** What the role can do for one feature, and what belongs to it meanwhile. Each role has its own. */
export abstract class RolePart {
  constructor(protected readonly role: Role) {}

  /** Once everybody is there: what an earlier world left under way has ended with it. */
  begin(): void {}
  /** In each frame. */
  update(_dt: number): void {}
  /** In each frame in which the role moves about, and in which it stands. */
  moves(_dt: number): void {}
  stands(): void {}
  /** The player sends it somewhere. */
  leave(): void {}
  /** In the middle of a motion that nothing may cut short. */
  get bBusy(): boolean {
    return false;
  }
  /** Looks where it has to look, wherever it goes. */
  get bKeepsSide(): boolean {
    return false;
  }
  /** Nobody tells it anything any more. */
  get destroyed(): boolean {
    return this.role.destroyed;
  }
}

const kinds = new Map<string, new (role: Role) => RolePart>();

/**
 * What the role can do for one feature only, such as fishing: a `RolePart` with its own state, which is told when the role moves, stands or is
 * sent elsewhere. From a file of the feature's `world/` folder: `addRolePart('fishing', RoleFishing)`; everybody else finds it as
 * `role.parts.fishing`.
 * @piece street
 */
export const addRolePart = <K extends keyof RoleParts & string>(name: K, Part: new (role: Role) => RoleParts[K] & RolePart): void => {
  kinds.set(name, Part);
};
export const partsOf = (role: Role): RoleParts =>
  Object.fromEntries([...kinds].map(([name, Part]) => [name, new Part(role)])) as unknown as RoleParts;
/** Lends the role what its parts can do: callers ask the role whether it can cast its rod, and need not know which part of it fishes. */
export function lendParts(role: Role, parts: readonly RolePart[]): void {
  const common = new Set(['role', ...Object.getOwnPropertyNames(RolePart.prototype)]);
  for (const part of parts) {
    const names = [...namesOf(part)].filter((name) => !common.has(name));
    lend(role, () => part, names);
  }
}
