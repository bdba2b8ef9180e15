import { readFileSync } from 'node:fs';
import { relative } from 'node:path';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** A usual file needs so many milliseconds for each of its signs. */
const PER_SIGN = 2;

/**
 * Begins with the files that take longest, so that no core waits for the last one. How long they took is known from the last run; in a
 * fresh copy those come first that ask for patience, then the large ones.
 */
export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const expected = new Map(files.map((file) => [file, this.expect(file)]));
    return [...files].sort((a, b) => expected.get(b)! - expected.get(a)!);
  }
  private expect({ project, moduleId }: TestSpecification): number {
    const last = this.ctx.cache.getFileTestResults(`${project.name}:${relative(this.ctx.config.root, moduleId)}`);
    if (last) return last.failed ? Number.MAX_SAFE_INTEGER : last.duration;
    const text = readFileSync(moduleId, 'utf8');
    const patience = [...text.matchAll(/(?:^ *|\}, |timeout: )(\d+_000)\b/gm)].map(([, limit]) => Number(limit!.replaceAll('_', '')));
    return Math.max(text.length * PER_SIGN, ...patience.map((limit) => limit / 2));
  }
}
