type Output = (...values: unknown[]) => void;
const gated = (kind: 'info' | 'log' | 'warn' | 'error'): Output => {
  return (...values) => {
    if (ZVLog.console.allowConsole) console[kind](...values);
  };
};

/** The SDK's chatter, heard only while the gate is open. Say what happened, never what was in it: codes, saves and keys stay out of every log. */
export const ZVLog = {
  console: { allowConsole: false, info: gated('info'), log: gated('log'), warn: gated('warn'), error: gated('error') },
  /** Set by the debug level 3. */
  B_INNER_DEBUG: false,
  /** Details for finding faults in the SDK itself. */
  inner(...values: unknown[]): void {
    if (ZVLog.B_INNER_DEBUG) ZVLog.console.log(...values);
  },
};
