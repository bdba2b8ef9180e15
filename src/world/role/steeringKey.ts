const arrows: Record<string, string> = { arrowleft: 'a', arrowright: 'd', arrowup: 'w', arrowdown: 's' };

/** The key without shift, because a player may hold shift to run. */
export const plainKey = (pressed: string): string => pressed.replace('shift_', '');

/** The letter of a direction. Arrows steer as letters do, both also with shift held to run. */
export function steeringKey(pressed: string): string {
  const key = plainKey(pressed);
  return arrows[key] ?? key;
}
