// Hands out the work of the workshop, in a thread of its own, so that no process has to wait while the build plans the next pictures. Plain Node,
// because threads can't read types.
import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import { parentPort, workerData } from 'node:worker_threads';

/** @type {import('./workshop').Order[]} */
const waiting = [];
/** @type {import('node:child_process').ChildProcess[]} */
const idle = [];
const hands = new Set();

/**
 * Each process has one core, and keeps the memory of one picture for the next, because asking for it anew takes as long as drawing. The libraries
 * that draw and pack have different settings for that.
 */
const oneCore = {
  VIPS_CONCURRENCY: '1',
  MALLOC_ARENA_MAX: '1',
  MALLOC_MMAP_THRESHOLD_: `${2 ** 32}`,
  MALLOC_TRIM_THRESHOLD_: `${2 ** 32}`,
  MIMALLOC_PURGE_DELAY: '-1',
};

function hire() {
  const hand = fork(fileURLToPath(new URL('./hand.ts', import.meta.url)), {
    execArgv: workerData.execArgv,
    env: { ...process.env, ...oneCore },
    // Drawings are long texts. As JSON, each character would be looked at twice.
    serialization: 'advanced',
  });
  hands.add(hand);
  return hand;
}

function handOut() {
  while (waiting.length > 0) {
    const hand = idle.pop() ?? (hands.size < availableParallelism() ? hire() : null);
    if (!hand) return;
    // Long jobs first, because everybody would have to wait for one that begins last.
    const longest = waiting.reduce((best, { weight }, i) => (weight > waiting[best].weight ? i : best), 0);
    const [order] = waiting.splice(longest, 1);
    const say = (answer) => parentPort.postMessage({ key: order.key, answer });
    const ended = () => say('the process that made it has ended');
    hand.once('exit', ended);
    hand.once('message', (answer) => {
      hand.off('exit', ended);
      idle.push(hand);
      say(answer);
      handOut();
    });
    hand.send(order);
  }
}

if (workerData.atOnce) while (hands.size < availableParallelism()) idle.push(hire());

parentPort.on('message', (order) => {
  if (order) {
    waiting.push(order);
    handOut();
    return;
  }
  for (const hand of hands) hand.disconnect();
  parentPort.close();
});
