/** Tasks of a day, as screens number them. */
export const TASKS = [1, 2, 3] as const;
