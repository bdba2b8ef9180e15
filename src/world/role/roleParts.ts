import { lend, namesOf } from '@/zvframework/lend';
import type { Role } from './Role';

/**
 * What features let the player's figure do, each under its own name: `role.parts.fishing.tossRod()`. A feature adds its line to this interface where
 * it defines the part.
 */
export interface RoleParts {}

/** Abilities of the player's figure for one feature, with their state. Each figure has parts of its own. */
export abstract class RolePart {
  constructor(protected readonly role: Role) {}

  /** Called when all other people are there. What an earlier world left unfinished has ended with it. */
  begin(): void {}
  /** Called in each frame. */
  update(_dt: number): void {}
  /** `moves`: called in each frame in which the figure moves. `stands`: called in each frame in which it stands. */
  moves(_dt: number): void {}
  stands(): void {}
  /** Called when the player sends the figure somewhere. */
  leave(): void {}
  /** Whether a motion is under way that nothing may interrupt. */
  get bBusy(): boolean {
    return false;
  }
  /** Whether the figure keeps looking to one side, wherever it goes. */
  get bKeepsSide(): boolean {
    return false;
  }
  /** Whether the figure is gone, so that it gets no messages any more. */
  get destroyed(): boolean {
    return this.role.destroyed;
  }
}

const kinds = new Map<string, new (role: Role) => RolePart>();

/**
 * What the player's figure can do for one feature only, such as fishing. A `RolePart` has its own state, and is told when the figure moves, stands or
 * is sent elsewhere. Add it from a file of the feature's `world/` folder: `addRolePart('fishing', RoleFishing)`. All others find it as
 * `role.parts.fishing`.
 * @piece street
 */
export const addRolePart = <K extends keyof RoleParts & string>(name: K, Part: new (role: Role) => RoleParts[K] & RolePart): void => {
  kinds.set(name, Part);
};
export const partsOf = (role: Role): RoleParts =>
  Object.fromEntries([...kinds].map(([name, Part]) => [name, new Part(role)])) as unknown as RoleParts;
/** Gives the role the functions of all its parts, so that callers needn't know which part has a function. */
export function lendParts(role: Role, parts: readonly RolePart[]): void {
  const common = new Set(['role', ...Object.getOwnPropertyNames(RolePart.prototype)]);
  for (const part of parts) {
    const names = [...namesOf(part)].filter((name) => !common.has(name));
    lend(role, () => part, names);
  }
}
