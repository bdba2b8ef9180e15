/** Numbers of the day's tasks, as in the names of their nodes. */
export const TASKS = [1, 2, 3] as const;
