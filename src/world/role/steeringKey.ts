const arrows: Record<string, string> = { arrowleft: 'a', arrowright: 'd', arrowup: 'w', arrowdown: 's' };

/** Arrows steer as the letters do. */
export const steeringKey = (key: string): string => arrows[key] ?? key;
