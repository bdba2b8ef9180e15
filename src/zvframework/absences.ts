/** How a person is absent. `out`: with the player and not at work. `away`: out of town, and only a message reaches them. `lost`: missing. */
export type Absence = 'out' | 'away' | 'lost';
/** Absences by name on the map. The feature that knows where a person is adds them: `absences.NPCSister = () => …`. */
export const absences: Record<string, () => Absence | undefined> = {};
/** Returns how a person is absent, undefined if they are there. Ask before the person sells or writes something. */
export const absenceOf = (name: string): Absence | undefined => absences[name]?.();
/**
 * Whether a person is in town. Ask before they speak, sit beside the player, or become a goal.
 * @piece street
 */
export const isAround = (name: string): boolean => (absenceOf(name) ?? 'out') === 'out';
