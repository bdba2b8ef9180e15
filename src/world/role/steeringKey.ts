const arrows: Record<string, string> = { arrowleft: 'a', arrowright: 'd', arrowup: 'w', arrowdown: 's' };

/** Arrows steer as the letters do, and both also for a player who holds shift to run. */
export function steeringKey(pressed: string): string {
  const key = pressed.replace('shift_', '');
  return arrows[key] ?? key;
}
