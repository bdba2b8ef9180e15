import type { TestProject } from 'vitest/node';
import { makeAssets } from '../../tools/makeAssets';
import { servePage } from '../../tools/page/servePage';

declare module 'vitest' {
  interface ProvidedContext {
    address: string;
  }
}

/** Builds the page once and serves it for all tests of a run. */
export default async function serve(project: TestProject): Promise<() => void> {
  const [{ address, close }] = await Promise.all([servePage(), makeAssets()]);
  project.provide('address', address);
  return close;
}
