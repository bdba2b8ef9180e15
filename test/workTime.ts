/** Returns the milliseconds of processor time used so far. Other work of the machine does not count. */
export function workTime(): number {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000;
}
