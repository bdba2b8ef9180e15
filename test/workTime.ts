/** Returns the milliseconds of processor time that this process has used so far. Other processes don't count. */
export function workTime(): number {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000;
}
