import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { cConfig } from './cConfig';

it('has every setting that the code reads', () => {
  const code = readdirSync('src/zvsdk', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !/(\.test|cConfig)\.ts$/.test(file))
    .map((file) => readFileSync(`src/zvsdk/${file}`, 'utf8'));
  const read = new Set(code.flatMap((text) => [...text.matchAll(/['`]([ist]_(?:\w|\$\{.*?\})+)['`]/g)].map(([, name]) => name!)));
  const named = Object.keys(cConfig);
  const missing = [...read].filter((name) => !named.some((one) => new RegExp(`^${name.replace(/\$\{.*?\}/g, '.+')}$`).test(one)));
  expect([read.size > 50, missing]).toEqual([true, []]);
});
