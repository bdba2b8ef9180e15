/** Returns the browser's storage; null if the browser refuses all access to it. */
function kept(): Storage | null {
  try {
    return localStorage;
  } catch {
    return null;
  }
}

/**
 * The texts that the browser keeps for this page. If the browser keeps nothing, there are no texts to read, and `set` throws as in a full storage.
 */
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
