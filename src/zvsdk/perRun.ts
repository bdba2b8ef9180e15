const endings = new Set<() => void>();

/** What has to happen when the SDK's run ends; once is enough for all runs. */
export const atEndOfRun = (end: () => void): void => {
  endings.add(end);
};

/** One object for each run, made at its first use. */
export function perRun<T>(make: () => T): () => T {
  let one: { is: T } | null = null;
  atEndOfRun(() => {
    one = null;
  });
  return () => (one ??= { is: make() }).is;
}

/** Pages end by themselves; the headless game plays several lives in one process. */
export function endRun(): void {
  for (const end of endings) end();
}
