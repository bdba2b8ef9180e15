type Output = (...values: unknown[]) => void;
const gated = (kind: 'info' | 'log' | 'warn' | 'error'): Output => {
  return (...values) => {
    if (ZVLog.console.allowConsole) console[kind](...values);
  };
};

/** The SDK's chatter, heard only while the gate is open. */
export const ZVLog = { console: { allowConsole: false, info: gated('info'), log: gated('log'), warn: gated('warn'), error: gated('error') } };
