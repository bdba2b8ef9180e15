/** Some browsers refuse even a look at what they keep for a page, and fail at the first touch. */
function kept(): Storage | null {
  try {
    return localStorage;
  } catch {
    return null;
  }
}

/** The texts that the browser keeps for this page. Where it keeps none, there are none to read, and `set` throws as in a full one. */
export const localTexts = {
  get: (key: string): string | null => kept()?.getItem(key) ?? null,
  set(key: string, text: string): void {
    const there = kept();
    if (!there) throw new Error('this browser keeps nothing for the page');
    there.setItem(key, text);
  },
  remove: (key: string): void => kept()?.removeItem(key),
  keys: (): string[] => Object.keys(kept() ?? {}),
};
