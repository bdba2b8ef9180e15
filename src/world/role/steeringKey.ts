const arrows: Record<string, string> = { arrowleft: 'a', arrowright: 'd', arrowup: 'w', arrowdown: 's' };

/** The key alone: a player who holds shift to run does the same with it. */
export const plainKey = (pressed: string): string => pressed.replace('shift_', '');

/** The direction of a key: arrows steer as the letters do, and both also with shift held to run. */
export function steeringKey(pressed: string): string {
  const key = plainKey(pressed);
  return arrows[key] ?? key;
}
