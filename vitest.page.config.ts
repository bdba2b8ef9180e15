import { defineConfig } from 'vitest/config';

/** Tests that drive the built page in a real browser. */
export default defineConfig({
  resolve: { alias: { '@': `${import.meta.dirname}/src`, '#art': `${import.meta.dirname}/art`, '#content': `${import.meta.dirname}/content` } },
  test: {
    include: ['test/page/**/*.test.ts'],
    globalSetup: ['./test/page/servePage.ts'],
    testTimeout: 300_000,
    hookTimeout: 120_000,
  },
});
