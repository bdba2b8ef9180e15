/** Returns how a price compares with the usual one. `extra`: percent on top of it. */
export const tellExtra = (extra: number): string => (extra === 0 ? '持平' : `${extra > 0 ? '高' : '低'}${Math.abs(extra)}%`);
