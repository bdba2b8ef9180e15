/*
 * Imports the module that an order names, stores what it makes under the key, and answers null, or
 * the error's text on failure.
 */
import { store } from './store';
import type { Answer, Order } from './workshop';

type Craft = (...args: unknown[]) => Promise<unknown>;

process.on('message', async ({ craft, given, key }: Order) => {
  let answer: Answer = null;
  try {
    const { default: work } = (await import(craft)) as { default: Craft };
    store.write(key, await work(...(JSON.parse(given) as unknown[])));
  } catch (error) {
    answer = (error as Error).stack ?? String(error);
  }
  process.send!(answer);
});
