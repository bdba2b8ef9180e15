/** Milliseconds that the processor has worked for this test so far. What else the machine is busy with does not count. */
export function workTime(): number {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000;
}
