/** On so many evenings nobody knows yet what to do with himself: somebody has a word for him at each hour, and not only once. */
export const FIRST_EVENINGS = 3;
