import { store } from './store';
import type { Answer, Job } from './workshop';

type Craft = (...args: unknown[]) => Promise<unknown>;

process.on('message', async ({ craft, args, key }: Job) => {
  let answer: Answer = null;
  try {
    const { default: work } = (await import(craft)) as { default: Craft };
    store.write(key, await work(...args));
  } catch (error) {
    answer = (error as Error).stack ?? String(error);
  }
  process.send!(answer);
});
