/** Numbers of the day's tasks on the screens. */
export const TASKS = [1, 2, 3] as const;
