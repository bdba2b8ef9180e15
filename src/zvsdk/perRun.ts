const endings = new Set<() => void>();

/** Calls a function whenever a run of the SDK ends. Register it once for all runs. */
export const atEndOfRun = (end: () => void): void => {
  endings.add(end);
};

/** Returns a function for an object that each run makes anew, at its first use. */
export function perRun<T>(make: () => T): () => T {
  let one: { is: T } | null = null;
  atEndOfRun(() => {
    one = null;
  });
  return () => (one ??= { is: make() }).is;
}

/** Ends a run, because the headless game plays several lives in one process. Pages simply close. */
export function endRun(): void {
  for (const end of endings) end();
}
