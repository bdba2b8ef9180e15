/** `out` with the player, and not at work; `away`, where only a message reaches him; `lost`, and nobody knows where. */
export type Absence = 'out' | 'away' | 'lost';
/** By his name on the map. Whoever knows where somebody is says so: `absences.NPCSister = () => …`. */
export const absences: Record<string, () => Absence | undefined> = {};
/** Whether and how somebody is absent: all who let him sell or write ask this. */
export const absenceOf = (name: string): Absence | undefined => absences[name]?.();
/**
 * Whether somebody is in town: all who let him speak, seat him beside the player, or lead there ask this.
 * @piece street
 */
export const isAround = (name: string): boolean => (absenceOf(name) ?? 'out') === 'out';
