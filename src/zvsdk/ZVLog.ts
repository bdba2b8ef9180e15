type Output = (...values: unknown[]) => void;
const gated = (kind: 'info' | 'log' | 'warn' | 'error'): Output => {
  return (...values) => {
    if (ZVLog.console.allowConsole) console[kind](...values);
  };
};

/** The SDK's log, which is printed only while the gate is open. Log what happened, never its content: codes, saves and keys must not appear. */
export const ZVLog = {
  console: { allowConsole: false, info: gated('info'), log: gated('log'), warn: gated('warn'), error: gated('error') },
  /** On from debug level 3. */
  B_INNER_DEBUG: false,
  /** Details for finding faults in the SDK itself. */
  inner(...values: unknown[]): void {
    if (ZVLog.B_INNER_DEBUG) ZVLog.console.log(...values);
  },
};
