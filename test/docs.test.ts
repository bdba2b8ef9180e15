/*
 * Reads the README and the pages in docs, and collects links and file paths that lead nowhere.
 * Links are checked with their headings, and paths in the running text are checked too. A page
 * passes if its list of lost targets stays empty.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';
import { expect, it } from 'vitest';

const pages = ['README.md', ...readdirSync('docs', { encoding: 'utf8' }).flatMap((file) => (file.endsWith('.md') ? [`docs/${file}`] : []))];
/** Files that pages may name although they don't exist: a reader or the game itself writes them. */
const MISSING_FILES = /carving|content\/(city\/editor|res_log)/;
/**
 * Turns headings into the anchors that links use: "What's new?" becomes "whats-new".
 */
const headings = (page: string): string[] =>
  [...readFileSync(page, 'utf8').matchAll(/^#+ (.*)$/gm)].map(([, title = '']) =>
    title
      .toLowerCase()
      .replace(/[^\p{L}\p{N} _-]/gu, '')
      .replaceAll(' ', '-'),
  );

it.each(pages)('%s links only to pages, headings and files that exist', (page) => {
  const text = readFileSync(page, 'utf8');
  const lost: string[] = [];
  for (const [, to = ''] of text.matchAll(/\]\((?!https?:)([^)\s]+)\)/g)) {
    // A link such as "#setup" has no file part, so its heading is looked up in the page itself.
    const [file, heading] = to.split('#') as [string, string?];
    const path = file ? posix.join(posix.dirname(page), file) : page;
    if (!existsSync(path) || (heading && !headings(path).includes(heading))) lost.push(to);
  }
  // The character before a path must not belong to a longer path or address. A path may omit its
  // ending, so test/days stands for test/days.test.ts.
  for (const [path] of text.matchAll(/(?<![\w/.#@])(?:src|content|art|tools|test|docs)\/[\w./-]*\w(?![\w*]|<|\/<)/g))
    if (!MISSING_FILES.test(path) && !['', '.ts', '.test.ts'].some((ending) => existsSync(path + ending))) lost.push(path);
  expect(lost).toEqual([]);
});
