/** `out`: with the player and not at work. `away`: out of town, and only a message reaches them. `lost`: missing. */
export type Absence = 'out' | 'away' | 'lost';
/** Absences by name on the map. The feature that knows where a person is adds them: `absences.NPCSister = () => …`. */
export const absences: Record<string, () => Absence | undefined> = {};
/** Returns whether and how a person is absent. Asked before they sell or write something. */
export const absenceOf = (name: string): Absence | undefined => absences[name]?.();
/**
 * Whether a person is in town. Ask before they speak, sit beside the player, or become a goal.
 * @piece street
 */
export const isAround = (name: string): boolean => (absenceOf(name) ?? 'out') === 'out';
