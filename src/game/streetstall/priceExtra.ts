/** Against what the thing usually costs. */
export const tellExtra = (extra: number): string => (extra === 0 ? '持平' : `${extra > 0 ? '高' : '低'}${Math.abs(extra)}%`);
