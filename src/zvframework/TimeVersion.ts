/** Build time of this version: year, month, day, hour, minute, second. */
export const TimeVersion = { time: import.meta.env?.VITE_BUILD_TIME ?? '2026年12月22日-00时00分00秒' } as const;
